/*
 * Loads a bundle with little work per frame on the main thread. A pool thread reads, checks and
 * decodes the files while a coroutine looks once a frame whether it is done; the coroutine then
 * hands the pixels over in portions, builds atlas and template and calls back. Load and thread
 * share the flag _isWanted: Cancel clears it for the thread and stops the coroutine that would
 * call back. A failed decoding is reported as null.
 */
#include "story/core/files/BundleLoader.h"

#include <chrono>
#include <filesystem>
#include <future>
#include <stdexcept>

#include "engine/base/ThreadPool.h"
#include "engine/draw/DecodedTexture.h"
#include "foundation/threading/CoroutineUtil.h"
#include "story/core/MainStoryLog.h"
#include "story/core/files/BundleFile.h"
#include "story/core/files/SceneTemplate.h"

namespace Story {

using Engine::DecodedTexture;

namespace {

constexpr size_t BytesPerFrame = 4 << 20;  // 1 to 2 ms where the processor does the drawing

// Plain pictures pack so well that a small file could fill the memory.
void CheckSize(const std::vector<BundleFile::Entry>& files) {
  constexpr int64_t MostPixels = 32 << 20;  // of all pictures together; the scenes have 13 million
  int64_t pixels = 0;
  for (const BundleFile::Entry& file : files) {
    const auto size = Engine::PictureFile::SizeOf(file.Content);
    // Files without a picture size, such as the template, do not count. The widening comes before
    // the product, so that it cannot overflow an int.
    if (size) pixels += int64_t{size->Width} * size->Height;
  }
  if (pixels > MostPixels) throw std::runtime_error("its pictures have " + std::to_string(pixels) + " pixels");
}

}  // namespace

// What is ready before the main thread has done its part.
struct BundleLoader::Content {
  Engine::OrderedMap<std::string, DecodedTexture::Ptr> Pictures;
  std::string Template;
};

void BundleLoader::Start(const std::string& path, int sceneId, Loaded loaded) {
  Cancel();
  // Each load has a flag of its own, so a thread of an earlier load still sees that it is not
  // wanted.
  _isWanted = std::make_shared<std::atomic<bool>>(true);
  _routine = Foundation::CoroutineUtil::StartCoroutine(Load(path, sceneId, _isWanted, std::move(loaded)));
}

void BundleLoader::Cancel() {
  if (_isWanted) *_isWanted = false;
  _routine.Stop();
}

std::shared_ptr<BundleLoader::Content> BundleLoader::Decode(const std::string& path, int sceneId,
                                                            const std::atomic<bool>& isWanted) {
  auto content = std::make_shared<Content>();
  std::vector<BundleFile::Entry> files = BundleFile::Read(path, sceneId);
  CheckSize(files);
  for (auto& [file, bytes] : files) {
    // Asked before each entry: a cancelled load finishes at most the entry in work.
    if (!isWanted) return nullptr;
    // The key in the atlas has neither folder nor ending: "b3.png" becomes "b3".
    const std::string name = std::filesystem::path(file).stem().string();
    content->Template.clear();  // only the last entry counts
    if (file.ends_with(".json")) {
      content->Template = std::move(bytes);
    } else if (auto picture = DecodedTexture::FromBytes(bytes, path + "/" + file)) {
      content->Pictures.Set(name, std::move(picture));
    } else {
      // A damaged picture is only left out; the rest of the bundle still loads.
      MainStoryLog::LogFatal("The picture " + file + " of " + path + " is damaged");
    }
  }
  return content;
}

Engine::Routine BundleLoader::Load(std::string path, int sceneId, std::shared_ptr<std::atomic<bool>> isWanted,
                                   Loaded loaded) {
  using Decoding = std::packaged_task<std::shared_ptr<Content>()>;
  // Path and flag are captured by value, since the thread may still run after the loader is gone.
  // The task itself cannot be copied, so a shared pointer carries it into the pool.
  const auto decoding = std::make_shared<Decoding>([=] { return Decode(path, sceneId, *isWanted); });
  auto decoded = decoding->get_future();
  Engine::ThreadPool::Run([decoding] { (*decoding)(); });
  // At least one frame passes first, so the callback does not come from within Start.
  do {
    co_await Engine::NextFrame();
  } while (decoded.wait_for(std::chrono::seconds(0)) != std::future_status::ready);

  std::shared_ptr<Content> content;
  // get throws again what Decode threw on the thread; Guard logs it and content stays null. A
  // cancelled decoding gives null too.
  MainStoryLog::Guard("The bundle " + path + " cannot be decoded", [&] { content = decoded.get(); });
  if (!content) {
    loaded(nullptr);
    co_return;
  }
  size_t left = BytesPerFrame;
  for (const auto& [name, picture] : content->Pictures) {
    // 0 means that the picture is done. The allowance runs on across pictures: after one of 3 MiB,
    // the next may hand over 1 MiB in the same frame, then a new frame brings 4 MiB again.
    while (const size_t handed = picture->HandOver(left)) {
      // The lesser of the two keeps the unsigned value from wrapping when more was handed over
      // than asked for.
      left -= std::min(handed, left);
      if (left > 0) continue;
      left = BytesPerFrame;
      co_await Engine::NextFrame();
    }
  }

  const std::string name = std::filesystem::path(path).filename().string();
  Engine::OrderedMap<std::string, Engine::Texture::Ptr> pictures;
  for (const auto& [picture, texture] : content->Pictures) pictures.Set(picture, texture);
  const auto bundle = std::make_shared<Bundle>();
  bundle->Pictures = Engine::Atlas::FromPictures(name, pictures);
  if (!content->Template.empty()) bundle->Template = SceneTemplate::Read(content->Template, name);
  loaded(bundle);
}

}  // namespace Story
