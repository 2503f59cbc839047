/*
 * Plays and preloads the sounds of the replay. SoundOf is the one place that ties a prop to its
 * sound key; both PlayPropSound and LoadLevelSounds go through it, so what is loaded for a prop is
 * what is played.
 */
#include "game/view/replay/Feedback.h"

#include "framework/audio/AudioManager.h"
#include "framework/vibration/VibrationManager.h"
#include "framework/vibration/VibrationUtil.h"
#include "game/core/catalogue/DebuffConfigManager.h"

namespace GameView {

using Framework::AudioManager;
using Player::AssetEnum;

namespace {

// Revive props are sorted out first and share the spring's sound. An empty result means that the
// prop is silent.
std::string SoundOf(AssetEnum prop) {
  if (Player::IsRevive(prop)) return "coreplay_buy_spring";
  switch (prop) {
    case AssetEnum::undo: return "coreplay_buy_undo";
    case AssetEnum::magneto: return "coreplay_buy_magneto";
    case AssetEnum::shuffle: return "coreplay_buy_shuffle";
    case AssetEnum::spring: return "coreplay_buy_spring";
    case AssetEnum::propeller: return "coreplay_buy_propeller";
    case AssetEnum::extra_space:
    case AssetEnum::unlimited_extra_space: return "coreplay_buy_ingame_extraspace";
    case AssetEnum::extra_space_booster:
    case AssetEnum::unlimited_extra_space_booster: return "coreplay_buy_extraspace";
    default: return "";
  }
}

}  // namespace

// Makes no check for an empty key and vibrates in any case, so callers with an optional sound test
// it first.
void PlayFeedback(const std::string& sound) {
  AudioManager::Instance().PlayWithKey(sound);
  Framework::VibrationManager::Instance().PlayVibration(Framework::VibrationUtil::GetStrongType());
}

void PlayPropSound(AssetEnum prop) {
  if (const std::string sound = SoundOf(prop); !sound.empty()) AudioManager::Instance().PlayWithKey(sound);
}

void LoadLevelSounds() {
  std::vector<std::string> sounds{"coreplay_bag_full", "coreplay_fail"};
  for (const auto* debuff : GameCore::DebuffConfigManager::Instance().GetAllDebuffs()) {
    if (!debuff->LeaveEffect.Sound.empty()) sounds.push_back(debuff->LeaveEffect.Sound);
  }
  // The unlimited variants are left out because SoundOf gives them the same keys as their plain
  // ones. A prop that gets a sound of its own in SoundOf must be added here to be loaded ahead.
  for (const AssetEnum prop : {AssetEnum::undo, AssetEnum::magneto, AssetEnum::shuffle, AssetEnum::spring,
                               AssetEnum::propeller, AssetEnum::extra_space, AssetEnum::extra_space_booster}) {
    sounds.push_back(SoundOf(prop));
  }
  AudioManager::Instance().LoadCorePlayResources(sounds, nullptr);
}

}  // namespace GameView
