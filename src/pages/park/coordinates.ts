type Degrees = number | string | null | undefined;

/** Converts a point of Baidu's maps (BD-09) to one of the other Chinese maps (GCJ-02). */
export function bd_decrypt(longitude: Degrees, latitude: Degrees) {
  const turn = (3000 * Math.PI) / 180;
  const x = Number(longitude) - 0.0065;
  const y = Number(latitude) - 0.006;
  const z = Math.hypot(x, y) - 0.00002 * Math.sin(y * turn);
  const theta = Math.atan2(y, x) - 0.000003 * Math.cos(x * turn);
  return { lng: z * Math.cos(theta), lat: z * Math.sin(theta) };
}
