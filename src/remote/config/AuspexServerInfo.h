#pragma once

#include <string>

namespace Remote {

// The servers of tables and experiments, from the build settings.
class AuspexServerInfo {
 public:
  static std::string RemoteConfigUrl();  // {version_name} stands for the first three parts of the app's version
  static std::string RemoteCmsUrl();
  static std::string ABTestConfigUrl();
  static std::string ABTestActionUrl();
  static std::string ABTestSecret();
};

}  // namespace Remote
