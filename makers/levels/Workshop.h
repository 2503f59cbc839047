#pragma once

#include <functional>
#include <string>

namespace LevelMaker {

// Does jobs in several processes, since a process plays one level at a time. Each job answers a line of text, and
// `done` takes it here as soon as it is there.
void DoInProcesses(int jobs, int processes, const std::function<std::string(int job)>& work,
                   const std::function<void(int job, const std::string& answer)>& done);

}  // namespace LevelMaker
