#include "engine/device/WebPages.h"

#include "engine/base/Log.h"
#include "engine/device/DesktopHelper.h"

namespace Engine {

bool WebPages::Open(const std::string& url) {
  if (!url.starts_with("https://") && !url.starts_with("http://")) {
    Log::Warn("Not a web page: " + url);
    return false;
  }
  DesktopHelper::Open(url);
  return true;
}

}  // namespace Engine
