#pragma once

#include <string>

#include "engine/base/Describe.h"

namespace Services {

// The body of a request together with what it is.
struct HttpContent {
  std::string Body;
  std::string MediaType;

  static void Describe(Engine::TypeBuilder<HttpContent>& type) {
    type.Member("Body", &HttpContent::Body);
    type.Member("MediaType", &HttpContent::MediaType);
  }
};

}  // namespace Services
