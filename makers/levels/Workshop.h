#pragma once

#include <functional>
#include <string>
#include <vector>

namespace LevelMaker {

// Does jobs in several processes, since a process plays one level at a time. Each job answers a text.
std::vector<std::string> DoInProcesses(int jobs, const std::function<std::string(int job)>& work);

}  // namespace LevelMaker
