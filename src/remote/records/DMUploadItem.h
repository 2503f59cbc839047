#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "engine/base/OrderedMap.h"

namespace Remote {

using HeaderMap = Engine::OrderedMap<std::string, std::string>;

// A batch on its way to a server, as it waits in the uploader's queue file.
struct DMUploadItem {
  std::string Url;
  std::string Content;
  std::string Key;  // encrypts or signs the content
  HeaderMap Headers;
  std::string Tag;  // the kit that made it

  static void Describe(Engine::TypeBuilder<DMUploadItem>& type) {
    type.Member("url", &DMUploadItem::Url);
    type.Member("content", &DMUploadItem::Content);
    type.Member("key", &DMUploadItem::Key);
    type.Member("headersDict", &DMUploadItem::Headers);
    type.Member("tag", &DMUploadItem::Tag);
  }
};

}  // namespace Remote
