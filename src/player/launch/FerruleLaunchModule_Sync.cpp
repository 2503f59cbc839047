/*
 * Sets the path of the player's data file, starts Ferrule with it and waits, frame by frame, until
 * the callback has reported a save.
 */
#include "player/launch/FerruleLaunchModule_Sync.h"

#include <atomic>
#include <memory>

#include "foundation/data/FileUtils.h"

namespace Player {

Engine::Routine FerruleLaunchModule_Sync::Launch() {
  _config.PersistentFilePath = Foundation::FileUtils::RootPersistentDataPath() + "/" + FileName;
  // The callback shares ownership, so the flag lives as long as either side needs it.
  const auto isSaved = std::make_shared<std::atomic<bool>>(false);
  Framework::Ferrule::Init(_config, [isSaved] { *isSaved = true; });
  while (!*isSaved) co_await Engine::NextFrame();
  Finish();
}

}  // namespace Player
