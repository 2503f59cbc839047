#pragma once

#include <memory>

#include "engine/base/Delegate.h"
#include "uikit/resource/IResource.h"

namespace UiKit {

enum class ResultCode { Ok = 0, VersionLow = 1, AceError = 10, AssetBundleError = 20 };

// Makes a resource from files and says how that ended.
class Decoder {
 public:
  virtual ~Decoder() = default;
  virtual void Start() = 0;
  virtual void Cancel() = 0;

  Engine::Delegate<void(ResultCode code, std::shared_ptr<IResource> resource)> FinishCallback;
};

}  // namespace UiKit
