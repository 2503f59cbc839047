#pragma once

// The time that the graphics driver has taken on the main thread so far, in milliseconds: for drawing where the
// processor does it, for taking over pictures, for making its programs and for showing what was drawn.
double DriverTime();
