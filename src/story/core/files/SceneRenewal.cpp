/*
 * Replaces scene files whose shipped copy has changed since the last recorded start. Run compares
 * the stamps in the record with the present ones and gathers the outdated copies by scene. Renew
 * then works through them on the thread pool, and the new record is written last. The caller hears
 * done on the main thread once that is over, or at once when nothing is old.
 */
#include "story/core/files/SceneRenewal.h"

#include <algorithm>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/MainThread.h"
#include "engine/base/ThreadPool.h"
#include "story/core/MainStoryLog.h"
#include "story/core/files/DownloaderItemBuilder.h"
#include "story/core/files/ShippedCopy.h"

namespace Story {

using Engine::Value;

namespace {

struct OldScene {
  std::vector<ShippedCopy> Copies;
  bool IsWhole;  // it can be shown as it is
};

// What shipped at the last start, by the files' names.
std::filesystem::path ShippedRecord() { return Engine::Folders::Persistent() / "PictureData/mgame/shipped.json"; }

Value ReadShippedRecord() {
  Value record;
  const auto text = Engine::Files::ReadText(ShippedRecord());
  if (text) MainStoryLog::Guard("What shipped before is not known", [&] { record = Engine::Json::Parse(*text); });
  return record;
}

bool Renew(const OldScene& scene) {
  // The copies of a scene are replaced together or not at all, so old and new files do not mix.
  // all_of stops at the first that cannot be prepared.
  const bool isPrepared = std::ranges::all_of(scene.Copies, &ShippedCopy::Prepare);
  for (const ShippedCopy& copy : scene.Copies) {
    if (isPrepared) {
      copy.Replace();
      continue;
    }
    // Called for all copies of the scene, even those that Prepare never reached.
    copy.Forget();
    if (!scene.IsWhole) copy.Delete();  // what is missing will come new and would not fit to it
  }
  return isPrepared;
}

}  // namespace

void SceneRenewal::Run(const std::vector<SceneData::Ptr>& scenes, const Engine::Action& done) {
  const Value before = ReadShippedRecord();
  Value now = Value::Object{};
  std::vector<OldScene> old;
  for (const SceneData::Ptr& scene : scenes) {
    OldScene found{{}, DownloaderItemBuilder::HasAllFiles(*scene)};
    for (const FileRequest* file : scene->Files()) {
      if (file->StreamUrl.empty()) continue;
      const ShippedCopy copy(*file);
      now.Set(copy.Name(), copy.Shipped().ToValue());
      if (copy.IsOld(ShippedCopy::Stamp::From(before[copy.Name()]))) found.Copies.push_back(copy);
    }
    if (!found.Copies.empty()) old.push_back(std::move(found));
  }
  const auto renew = [old, now] {
    // Renew is the projection here, so counting is what does the work. Unlike all_of, count does
    // not stop early, and one failed scene does not hold back the others.
    const auto failed = std::ranges::count(old, false, Renew);
    // After a failure the former record stays, so the next start finds the same files old and
    // tries again.
    if (failed == 0) Engine::Files::WriteSafely(ShippedRecord(), Engine::Json::Write(now));
  };
  if (old.empty()) {
    // Nothing is old, but the record may still differ, as when a scene is new to it. Then renew
    // only writes the file, and done need not wait for it.
    if (now != before) Engine::ThreadPool::Run(renew);
    return done();
  }
  Engine::ThreadPool::Run([renew, done] {
    renew();
    Engine::MainThread::Post(done);
  });
}

}  // namespace Story
