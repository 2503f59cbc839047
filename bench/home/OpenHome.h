#pragma once

// The whole game on its home page, without a window. Once in a process.
void OpenHome();
