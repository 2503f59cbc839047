#include "engine/device/WebPages.h"

#include "engine/base/Log.h"
#include "engine/device/DesktopHelper.h"

namespace Engine {

void WebPages::Open(const std::string& address, Action failed) {
  const bool isWebAddress = address.starts_with("https://") || address.starts_with("http://");
  if (isWebAddress) return DesktopHelper::Open(address, std::move(failed));
  Log::Warn("Not a web page: " + address);
  if (failed) failed();
}

}  // namespace Engine
