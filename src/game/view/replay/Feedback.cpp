#include "game/view/replay/Feedback.h"

#include "framework/audio/AudioManager.h"
#include "framework/vibration/VibrationManager.h"
#include "framework/vibration/VibrationUtil.h"

namespace GameView {

void PlayFeedback(const std::string& sound) {
  Framework::AudioManager::Instance().PlayWithKey(sound);
  Framework::VibrationManager::Instance().PlayVibration(Framework::VibrationUtil::GetStrongType());
}

}  // namespace GameView
