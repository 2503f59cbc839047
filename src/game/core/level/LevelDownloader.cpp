#include "game/core/level/LevelDownloader.h"

#include "engine/base/Files.h"
#include "engine/web/WebRequest.h"
#include "foundation/threading/CoroutineUtil.h"
#include "game/core/level/DataPersistHelper.h"

namespace GameCore {

void LevelDownloader::DownLoad(std::function<void(bool)> finished) const {
  Foundation::CoroutineUtil::StartCoroutine(Fetch(_templateId, std::move(finished)));
}

Engine::Routine LevelDownloader::Fetch(std::string templateId, std::function<void(bool)> finished) {
  if (!DataPersistHelper::IsFileName(templateId)) {
    finished(false);
    co_return;
  }
  const std::string name = DataPersistHelper::GetFileName(templateId);
  Engine::WebRequest request({.Url = (std::filesystem::path(RemotePath) / name).string(), .TimeoutSeconds = Timeout});
  request.Send();
  while (!request.IsDone()) co_await Engine::NextFrame();

  const Engine::WebAnswer& answer = request.Answer();
  const auto folder = Engine::Folders::Package() / "resources" / DataPersistHelper::GetLevelDataFolderName();
  finished(answer.IsSuccess() && !answer.Body.empty() && Engine::Files::WriteSafely(folder / name, answer.Body));
}

}  // namespace GameCore
