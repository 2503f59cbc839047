#pragma once

#include "engine/scene/Component.h"
#include "engine/text/TextView.h"
#include "tools/bot/batch/AutoRunBotLevelInfo.h"

namespace Tools {

// Shows how much of a batch is left, and what it plays.
class LevelBotBatchRunInfoView : public Engine::Component {
 public:
  void Init(int totalLevelCount) { _totalLevelCount = totalLevelCount; }
  void UpdateUi(int leftLevelCount, const AutoRunBotLevelInfo& variant);
  static void Describe(Engine::TypeBuilder<LevelBotBatchRunInfoView>& type);

 private:
  std::string GetProgress(int leftLevelCount) const;

  Engine::Ref<Engine::TextView> _progressText;
  Engine::Ref<Engine::TextView> _curLevelInfoText;
  int _totalLevelCount = 0;
};

}  // namespace Tools
