#include "story/core/files/JsonDecoder.h"

#include <filesystem>

#include "story/core/MainStoryLog.h"

namespace Story {

void JsonDecoder::Start() {
  try {
    _resource->ReadLayout();
  } catch (...) {
    MainStoryLog::LogFatal("-->> rescue game failed to load object data", std::current_exception());
    std::error_code ignored;
    std::filesystem::remove(_resource->Input()->Json.Path, ignored);
    return FinishCallback(UiKit::ResultCode::AceError, _resource);
  }
  FinishCallback(UiKit::ResultCode::Ok, _resource);
}

}  // namespace Story
