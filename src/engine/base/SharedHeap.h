#pragma once

namespace Engine {

// Lets all threads take memory from one heap, which keeps what they give back until somebody trims it. So one thread
// can have memory ready for another: its first touch is slow, above all on virtual machines. Call it before any other
// thread starts.
void ShareHeap();

}  // namespace Engine
