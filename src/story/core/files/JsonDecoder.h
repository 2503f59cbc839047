#pragma once

#include "story/core/files/MainStoryResource.h"
#include "uikit/resource/Decoder.h"

namespace Story {

// Reads the layout of a scene at once. One that is of no use is deleted, so that it is fetched anew.
class JsonDecoder : public UiKit::Decoder {
 public:
  explicit JsonDecoder(MainStoryResource::Ptr resource) : _resource(std::move(resource)) {}

  void Start() override;
  void Cancel() override {}

 private:
  MainStoryResource::Ptr _resource;
};

}  // namespace Story
