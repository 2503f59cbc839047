/*
 * Has the resource read its layout and reports the outcome before Start returns.
 */
#include "story/core/files/JsonDecoder.h"

#include <filesystem>

#include "story/core/MainStoryLog.h"

namespace Story {

void JsonDecoder::Start() {
  if (!MainStoryLog::Guard("-->> rescue game failed to load object data", [&] { _resource->ReadLayout(); })) {
    // With an error code, a file that cannot be removed does not throw.
    std::error_code ignored;
    std::filesystem::remove(_resource->Input()->Json.Path, ignored);
    return FinishCallback(UiKit::ResultCode::AceError, _resource);
  }
  FinishCallback(UiKit::ResultCode::Ok, _resource);
}

}  // namespace Story
