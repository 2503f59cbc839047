#pragma once

#include "engine/scene/Component.h"
#include "tools/bot/batch/AutoRunBotLevelInfoHelper.h"
#include "tools/bot/batch/LevelBotBatchRunInfoView.h"

namespace Tools {

// Plays all variants of "autobot.csv", one run in each frame, and then shows what the runs were like. It begins with
// its scene.
class LevelBotBatchRunManager : public Engine::Component {
 public:
  static constexpr const char* SceneName = "LevelBotBatch";

  void OnStart() override { _batch = StartRoutine(RunBatch()); }
  static bool IsRunning() { return _batch.IsRunning(); }

  static void Describe(Engine::TypeBuilder<LevelBotBatchRunManager>& type) {
    type.Members<&LevelBotBatchRunManager::_infoView>();
  }

 private:
  using LevelInfos = AutoRunBotLevelInfoHelper::LevelInfos;

  Engine::Routine RunBatch();
  static void FillProfile(const LevelInfos& variants);  // with magnets for all runs
  static void RunNextLevel(const AutoRunBotLevelInfo& variant);

  Engine::Ref<LevelBotBatchRunInfoView> _infoView;
  static inline Engine::RoutineHandle _batch;
};

}  // namespace Tools
