#pragma once

#include <string>
#include <utility>

#include "engine/web/WebCall.h"
#include "foundation/download/QVDownloadManager.h"

namespace UiKit {

// Names a picture by its source and by the file in which it is kept. The file tells it from others.
class RequestKey {
 public:
  RequestKey(std::string rawUrl, std::string rawDes)
      : RawUrl(std::move(rawUrl)), RawDes(std::move(rawDes)), _absoluteUri(Engine::FileAddress(RawDes)) {}

  std::string RawUrl;
  std::string RawDes;

  const std::string& AbsoluteUri() const { return _absoluteUri; }
  // Its source has shipped with the game.
  bool IsUrlLocal() const { return Foundation::QVDownloadManager::IsStreamingAssetsFile(RawUrl); }

  bool operator==(const RequestKey& other) const { return _absoluteUri == other._absoluteUri; }

 private:
  std::string _absoluteUri;
};

}  // namespace UiKit
