#pragma once

namespace Foundation {

// A number of its own for the calling thread, from 1.
int CurrentThreadId();

}  // namespace Foundation
