/*
 * Turns the files a scene lacks into download items and skips those that are there already. The
 * public methods choose a kind, a file and an action for its arrival, and Build joins them into
 * one item that logs how it ended. The video takes a longer way: once downloaded it is decoded on
 * the thread pool, and its event is raised back on the main thread.
 */
#include "story/core/files/DownloaderItemBuilder.h"

#include "engine/base/MainThread.h"
#include "engine/base/ThreadPool.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/MainStoryLog.h"
#include "story/core/StoryEvent.h"
#include "story/core/files/StoryVideo.h"
#include "uikit/download/FileDownloaderBuilder.h"
#include "uikit/helpers/PaintUtils.h"

namespace Story {

using App::MainStoryRepository;
using UiKit::PaintUtils;

namespace {

struct Kind {
  std::string Name;
  int64_t Kilobytes;  // about
  bool IsRequired = true;
  bool NamesAddress = false;  // in the log, when it fails
};
const Kind StreamedBundle{"ab", 3000};
const Kind Layout{"json", 20};
const Kind FinishImage{"FinishImage", 300};
const Kind Video{"video", 15000, false};
const Kind Background{"bg", 3000, true, true};

// The action keeps the bare pointer, not a copy of the text, so the event's name must outlive the
// download.
Engine::Action Raising(const char* event) {
  return [event] { MainStoryRepository::EventApi().Raise(event); };
}

DownloaderItemBuilder::Item Build(const Kind& kind, const FileRequest& file, const Engine::Action& arrived) {
  // Null means there is nothing to fetch. BuildItems drops such results through AddNotNullItem,
  // and BuildEntranceItems checks for them itself.
  if (file.Exists()) return nullptr;
  const std::string start = "-->> rescue_game " + kind.Name + " download ";
  const std::string place = kind.NamesAddress ? "url: " + file.GetUrl() + " " : "";
  // Both callbacks copy what they use, because they run after this call has returned and its
  // locals are gone.
  const auto succeed = [=] {
    MainStoryLog::Log(start + "success");
    arrived();
  };
  const auto fail = [=](const std::string& message) { MainStoryLog::Log(start + "fail, " + place + message); };
  auto download = UiKit::FileDownloaderBuilder().Url(file.GetUrl(), file.Path).OnSuccess(succeed).OnFail(fail).Build();
  return std::make_shared<UiKit::DownloadItem>("rescue_game_" + kind.Name, std::move(download), kind.Kilobytes,
                                               kind.IsRequired);
}

void DecodeVideo(int sceneId, const std::string& path) {
  // The exception is caught on the worker and carried over, so that the main thread either raises
  // the event or logs the failure, never both.
  std::exception_ptr failure;
  try {
    StoryVideo::DoDecodeVideo(path);
  } catch (...) {
    failure = std::current_exception();
  }
  Engine::MainThread::Post([=] {
    if (!failure) return MainStoryRepository::EventApi().Raise(StoryEvent::DownloadSuccess);
    MainStoryLog::LogFatal("DecodeRgVideo error: " + Engine::Log::MessageOf(failure) +
                               "  SceneID: " + std::to_string(sceneId) + ", Path " + path,
                           failure);
  });
}

}  // namespace

// The video is not asked for, which agrees with its kind being marked as not required.
bool DownloaderItemBuilder::HasAllFiles(const SceneData& sceneData) {
  return sceneData.Ab.Exists() && sceneData.AbPrefab.Exists() && sceneData.Json.Exists() && sceneData.After.Exists();
}

DownloaderItemBuilder::Items DownloaderItemBuilder::BuildItems(const SceneData& sceneData) {
  const Engine::Action arrived = Raising(StoryEvent::DownloadSuccess);
  Items items;
  PaintUtils::AddNotNullItem(items, Build(StreamedBundle, sceneData.Ab, arrived));
  PaintUtils::AddNotNullItem(items, Build(StreamedBundle, sceneData.AbPrefab, arrived));
  PaintUtils::AddNotNullItem(items, Build(Layout, sceneData.Json, arrived));
  PaintUtils::AddNotNullItem(items, Build(FinishImage, sceneData.After, arrived));
  if (MainStoryRepository::IsRGShowVideoOpen()) {
    // The id and path are copied because the reference to the scene may no longer hold when the
    // download ends.
    const auto decode = [id = sceneData.Id(), path = sceneData.Video.Path] {
      Engine::ThreadPool::Run([=] { DecodeVideo(id, path); });
    };
    // Here decode takes the place of arrived, so DownloadSuccess is raised after the decoding and
    // not when the file lands. A video that cannot be decoded raises nothing.
    PaintUtils::AddNotNullItem(items, Build(Video, sceneData.Video, decode));
  }
  return items;
}

std::unique_ptr<UiKit::GroupFileDownloader> DownloaderItemBuilder::BuildEntranceItems(const SceneData& sceneData) {
  const Item item = Build(StreamedBundle, sceneData.SmallIcon, Raising(StoryEvent::EntranceDownloadSuccess));
  if (!item) return nullptr;
  auto group = std::make_unique<UiKit::GroupFileDownloader>(nullptr, nullptr, nullptr);
  group->AddItem(item);
  return group;
}

DownloaderItemBuilder::Item DownloaderItemBuilder::BuildBgDownloadItem(const std::string& url,
                                                                       const std::string& path) {
  return Build(Background, {url, path, ""}, nullptr);
}

}  // namespace Story
