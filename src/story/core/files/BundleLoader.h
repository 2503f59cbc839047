#pragma once

#include <atomic>
#include <memory>
#include <string>

#include "engine/base/Delegate.h"
#include "engine/base/Routine.h"
#include "story/core/files/Bundle.h"

namespace Story {

// Brings a bundle into memory without holding up a frame: it is read and decoded beside the main thread, and its
// pictures go to the graphics driver in pieces.
class BundleLoader : public Engine::Tracked {
 public:
  using Loaded = Engine::Delegate<void(const Bundle::Ptr& bundle)>;

  ~BundleLoader() override { Cancel(); }

  // loaded: in a later frame; null when the file is missing or damaged. A damaged picture in it is left out.
  void Start(const std::string& path, int sceneId, Loaded loaded);
  void Cancel();  // nothing more is heard

 private:
  struct Content;

  static std::shared_ptr<Content> Decode(const std::string& path, int sceneId, const std::atomic<bool>& isWanted);
  static Engine::Routine Load(std::string path, int sceneId, std::shared_ptr<std::atomic<bool>> isWanted,
                              Loaded loaded);

  std::shared_ptr<std::atomic<bool>> _isWanted;
  Engine::RoutineHandle _routine;
};

}  // namespace Story
