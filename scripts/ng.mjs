// The Angular CLI as this project uses it: packing the code into fewer files makes the app start sooner.
process.env.NG_BUILD_OPTIMIZE_CHUNKS = '1';
await import('@angular/cli/bin/ng.js');
