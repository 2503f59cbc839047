#pragma once

#include <cstdint>
#include <optional>

namespace Remote {

// The event that tells how long a request of the remote configuration took.
struct AuspexRequestEvent {
  bool IsFirstInstall = false;
  bool IsUpgradeUser = false;
  const char* Type = "";     // what was asked for
  std::optional<int> Files;  // how many files

  void Send(int64_t milliseconds) const;

  // To the nearest half second, at most 20 seconds.
  static int64_t RoundTime(int64_t milliseconds);
};

}  // namespace Remote
