#pragma once

#include <functional>
#include <string>

namespace Remote {

enum class TestUrlType { ConfigUrl = 0, CmsUrl = 1 };

// Keeps the test folder that a developer enters. No server address is changed by it.
class QVRemoteConfigDebugTool {
 public:
  // An empty suffix is refused.
  static void SetTestRemoteUrl(TestUrlType type, const std::string& suffix, const std::function<void(bool)>& callback);
  static std::string GetTestRemoteUrl(TestUrlType) { return ""; }
};

}  // namespace Remote
