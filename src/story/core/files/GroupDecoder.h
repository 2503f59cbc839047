#pragma once

#include <memory>
#include <vector>

#include "story/core/files/MainStoryResource.h"
#include "uikit/resource/Decoder.h"

namespace Story {

// Decodes a scene from its files and tells once how that ended. Then the resource belongs to those who were told:
// neither a late Cancel nor the decoder's end takes it away.
class GroupDecoder : public Engine::Tracked {
 public:
  using Finished = Engine::Delegate<void(UiKit::ResultCode code, const MainStoryResource::Ptr& resource)>;

  explicit GroupDecoder(SceneData::Ptr scene) : _scene(std::move(scene)) {}
  ~GroupDecoder() override { Cancel(); }

  Finished FinishCallback;  // the resource is null unless the code is Ok

  void Start();
  void Cancel();  // nothing more is heard
  const SceneData::Ptr& Scene() const { return _scene; }

 private:
  void Run(std::shared_ptr<UiKit::Decoder> decoder);
  void OnFinished(UiKit::ResultCode code, std::shared_ptr<UiKit::IResource>);

  SceneData::Ptr _scene;
  MainStoryResource::Ptr _resource;  // while it is being made
  std::vector<std::shared_ptr<UiKit::Decoder>> _decoders;
};

}  // namespace Story
