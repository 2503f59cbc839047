/*
 * Turns an address into something the desktop can open, either the web address as it stands or the
 * full path of a shipped page, and otherwise logs a warning and calls the failure action.
 */
#include "engine/device/WebPages.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/device/DesktopHelper.h"
#include "engine/device/DeviceProfile.h"

namespace Engine {

namespace {

// Empty when none has that name.
std::string ShippedPage(const std::filesystem::path& name) {
  // Only a bare file name passes: "a/b.html" differs from its last part and is refused.
  if (!name.has_filename() || name != name.filename()) return {};
  for (const std::string_view language : {CodeOf(DeviceProfile::Current().Language), CodeOf(SystemLanguage::English)}) {
    const auto page = std::filesystem::absolute(Folders::Package()) / "pages" / language / name;
    // With an error code the test does not throw; a path that cannot be examined counts as absent
    // and the next language is tried.
    std::error_code ignored;
    if (std::filesystem::is_regular_file(page, ignored)) return page.string();
  }
  return {};
}

}  // namespace

void WebPages::Open(const std::string& address, Action failed) {
  const bool isWebAddress = address.starts_with("https://") || address.starts_with("http://");
  const std::string page = isWebAddress ? address : ShippedPage(address);
  if (!page.empty()) return DesktopHelper::Open(page, std::move(failed));
  Log::Warn("Not a web page: " + address);
  if (failed) failed();
}

}  // namespace Engine
