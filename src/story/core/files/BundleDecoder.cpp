/*
 * Runs the loader for one bundle and passes on the outcome: Ok when a bundle came and Take
 * accepted it, else AssetBundleError.
 */
#include "story/core/files/BundleDecoder.h"

#include <filesystem>

#include "story/core/MainStoryLog.h"

namespace Story {

using UiKit::ResultCode;

void BundleDecoder::Start() { _loader.Start(_path, _resource->Input()->Id(), Bind(this, &BundleDecoder::OnLoaded)); }

void BundleDecoder::OnLoaded(const Bundle::Ptr& bundle) {
  if (bundle && Take(bundle)) return FinishCallback(ResultCode::Ok, _resource);
  MainStoryLog::LogFatal("-->> rescue game failed to load ab");
  std::error_code ignored;
  // Deleted before the callback, so that a new attempt made from there does not meet the bad file.
  std::filesystem::remove(_path, ignored);
  FinishCallback(ResultCode::AssetBundleError, _resource);
}

}  // namespace Story
