/** One entry of a vocabulary. The code keeps its type from the list to the request: 5 and "5" differ. */
export interface CodeLabel<Code = string | number | boolean> {
  code: Code;
  label: string;
  constant?: string;
}
