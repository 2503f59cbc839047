/*
 * Runs three decoders that fill one shared resource, the layout first and then the two bundles.
 */
#include "story/core/files/GroupDecoder.h"

#include <utility>

#include "story/core/files/ImageAbDecoder.h"
#include "story/core/files/JsonDecoder.h"
#include "story/core/files/SceneAbDecoder.h"

namespace Story {

using UiKit::ResultCode;

void GroupDecoder::Start() {
  Cancel();
  const auto resource = _resource = std::make_shared<MainStoryResource>(_scene);
  Run(std::make_shared<JsonDecoder>(resource));
  // JsonDecoder reports within its Start, so a bad layout has already led to Cancel here.
  // Comparing with the local copy also notices a new Start made from the callback.
  if (_resource != resource) return;  // the layout is of no use
  Run(std::make_shared<ImageAbDecoder>(resource));
  Run(std::make_shared<SceneAbDecoder>(resource));
}

void GroupDecoder::Run(std::shared_ptr<UiKit::Decoder> decoder) {
  decoder->FinishCallback = Bind(this, &GroupDecoder::OnFinished);
  _decoders.push_back(decoder);
  decoder->Start();
}

void GroupDecoder::Cancel() {
  // They hold the resource as well.
  for (const auto& decoder : std::exchange(_decoders, {})) decoder->Cancel();
  _resource = nullptr;
}

void GroupDecoder::OnFinished(ResultCode code, std::shared_ptr<UiKit::IResource>) {
  // An Ok from one decoder is not enough: the last one to make the resource Ready ends the run.
  if (!_resource || (code == ResultCode::Ok && !_resource->Ready())) return;
  const MainStoryResource::Ptr made = _resource;
  Cancel();
  FinishCallback(code, code == ResultCode::Ok ? made : nullptr);
}

}  // namespace Story
