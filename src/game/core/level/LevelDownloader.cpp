/*
 * Downloads a single level file in a coroutine, waits frame by frame for the answer and saves it
 * only after a successful answer has been decoded. The callback gets the outcome as one bool,
 * which is false as well for an id that is no file name.
 */
#include "game/core/level/LevelDownloader.h"

#include "engine/base/Log.h"
#include "engine/web/WebRequest.h"
#include "foundation/threading/CoroutineUtil.h"
#include "game/core/level/DataPersistHelper.h"

namespace GameCore {

void LevelDownloader::DownLoad(std::function<void(bool)> finished) const {
  Foundation::CoroutineUtil::StartCoroutine(Fetch(_templateId, std::move(finished)));
}

// Static, with its arguments taken by value: the coroutine runs on after DownLoad has returned, so
// it must not depend on the downloader object or on the caller's strings.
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
  bool isSaved = false;
  // A store may also answer with a page that tells of a fault: that must not replace a board.
  Engine::Guarded("a level from the store", [&] {
    isSaved = answer.IsSuccess() &&
              DataPersistHelper::SaveLevelDataToResources(templateId, LevelSaveData::Decode(answer.Body));
  });
  finished(isSaved);
}

}  // namespace GameCore
