/*
 * Gives the shared managers their start values, through three entry points. InitCommon runs named
 * steps through LaunchList in a fixed order: the language first, then the purchases, then the
 * rest, where the switches must come before sound and vibration because both ask for them. The
 * values come from configuration rows and from the player's data and go straight into singletons.
 * InitPopups and InitPools are called on their own by the launch modules.
 */
#include "app/start/Managers.h"

#include "app/report/CustomAudienceProvider.h"
#include "app/report/KeyDataReport.h"
#include "app/report/VelmoraEsCommonFields.h"
#include "app/start/LaunchList.h"
#include "engine/draw/Screen.h"
#include "engine/text/LettersAhead.h"
#include "foundation/system/QVFAppInfo.h"
#include "framework/audio/AudioManager.h"
#include "framework/popup/PopupManager.h"
#include "framework/settings/ApplicationSwitchManager.h"
#include "framework/tips/TipsManager.h"
#include "framework/vibration/VibrationManager.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "game/core/level/LevelManager.h"
#include "kit/assets/LoadAssetsManager.h"
#include "kit/popups/PopupAdBannerManager.h"
#include "kit/popups/PopupTemplatePathProvider.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"
#include "player/config/CmsLanguageRawMeta.h"
#include "player/config/ConfigClientAudioRawMeta.h"
#include "remote/analytics/ActiveUserLog.h"
#include "remote/analytics/AppsFlyerInfo.h"
#include "remote/analytics/AppsFlyerTrackerCallbacks.h"
#include "remote/analytics/EsAppCommonFields.h"
#include "remote/config/LanguageManager.h"

namespace App::Managers {

using Framework::ApplicationSwitchConst;
using Framework::ApplicationSwitchManager;
using Player::ClientConfig;

namespace {

class SwitchProvider : public Framework::IApplicationSwitchsProvider {
 public:
  // Each key goes in twice, as the key of the set and inside the switch itself, so both must name
  // the same constant. The on or off state comes from the player's data.
  Switches ProvideSwitches() override {
    Switches switches;
    const auto add = [&](const char* key, bool isOn) { switches.Set(key, Framework::ApplicationSwitch(key, isOn)); };
    add(ApplicationSwitchConst::SoundKey, Player::Request::GetSoundInitStatus());
    add(ApplicationSwitchConst::MusicKey, Player::Request::GetMusicInitStatus());
    add(ApplicationSwitchConst::VibrationKey, Player::Request::GetVibrationInitStatus());
    return switches;
  }
};

// Has a meaningful answer only after InitSwitches has run.
bool IsOn(const char* key) { return ApplicationSwitchManager::Instance().IsSwitchOn(key); }

void InitLanguage() {
  auto& language = Remote::LanguageManager::Instance();
  // The rows are fetched when the language manager calls this, not here. It gets a list of its
  // own, but the rows stay the configuration's.
  language.SetCmsProvider([] {
    const auto& rows = ClientConfig::GetRawMetas<Remote::CmsLanguageRawMeta>();
    return std::vector<const Remote::CmsLanguageRawMeta*>(rows.begin(), rows.end());
  });
  // Without a screen no letters are needed ahead of time; the provider above must be set in either
  // case.
  if (!Engine::Screen::Instance().IsDrawing()) return;
  auto texts = language.AllTexts();
  // Digits of counters and times are put together at run time, so the texts alone might not
  // contain them all.
  texts.push_back("0123456789");
  Engine::LettersAhead::Draw(std::move(texts));
}

void InitSwitches() {
  // The provider lives only for this call; the switches themselves are returned by value.
  SwitchProvider provider;
  ApplicationSwitchManager::Instance().Init(provider);
}

void InitAudio() {
  Framework::AudioManager::AudioConfig files;
  for (const auto* row : ClientConfig::GetRawMetas<Player::ConfigClientAudioRawMeta>()) {
    files.Set(row->Opportunity, row->Filename);
  }
  // The configuration holds a percentage: 80 becomes 0.8, and a key without a value counts as 100,
  // so 1.0. The cast comes before the division, as whole numbers would turn 80 / 100 into 0.
  const auto volume = [](const char* key) { return static_cast<float>(ClientConfig::GameIntValue(key, 100)) / 100; };
  auto& audio = Framework::AudioManager::Instance();
  audio.Init(IsOn(ApplicationSwitchConst::SoundKey), ApplicationSwitchConst::SoundKey, volume("sound_volume"),
             IsOn(ApplicationSwitchConst::MusicKey), ApplicationSwitchConst::MusicKey, volume("music_volume"), files);
  // No callback is given here or below: the start doesn't wait for the sounds.
  audio.LoadBGM("coreplay_bgm", nullptr);
  audio.LoadResidentResources({"button_click", "button_click02", "coreplay_match", "coreplay_win",
                               "coreplay_enemy_closet", "coreplay_enemy_ice", "coreplay_enemy_sand",
                               "coreplay_enemy_stone", "coreplay_enemy_golden_tile", "coreplay_begin", "coin_add"},
                              nullptr);
}

void InitVibration() {
  using Framework::VibrationPresetType;
  // The configured number is cast as it is, so it has to be a value of VibrationPresetType. The
  // default makes the way to int and back unchanged.
  const auto preset = [](const char* key, VibrationPresetType otherwise) {
    return static_cast<VibrationPresetType>(ClientConfig::GameIntValue(key, static_cast<int>(otherwise)));
  };
  Framework::VibrationManager::Instance().Init(IsOn(ApplicationSwitchConst::VibrationKey),
                                               ApplicationSwitchConst::VibrationKey,
                                               preset("setting_vibration_light", VibrationPresetType::LightImpact),
                                               preset("setting_vibration_heavy", VibrationPresetType::RigidImpact));
}

void InitUserGroup() {
  // Handles a campaign that becomes known or changes later; the call below does the same work at
  // once with the last known campaign, so the group doesn't depend on the callback coming.
  Remote::AppsFlyerTrackerCallbacks::Instance().SetUserGroupUpdate([](const std::string& campaign, int loginDays) {
    Player::Ferrule::DoAction("update_user_group", campaign, loginDays);
  });
  Player::Ferrule::DoAction("update_user_group", Remote::AttributionInfo::LastCampaign(),
                            Foundation::QVFAppInfo::GetLoginDaysAbsolute());
}

}  // namespace

void InitPopups() {
  // Static because the popup manager is handed its address, which must stay valid after this
  // function returns.
  static PopupTemplatePathProvider provider;
  Framework::PopupManager::Instance().Init(&provider);
  PopupAdBannerManager::Instance().Init();
  Framework::TipsManager::Instance()->Init();
  // Saving can fail at a moment when there is no tips manager, hence the check. The text is looked
  // up at the time of the failure, so it is in the language set by then.
  Player::Ferrule::SaveFailed.Add([] {
    if (auto* tips = Framework::TipsManager::Instance()) {
      tips->ShowTips(Remote::LanguageManager::Instance().GetTextWithId(106003, "Not saved. Is the disk full?"), 4);
    }
  });
}

void InitPools() { LoadAssetsManager::Instance().Init({}); }

// Steps that read switches, such as InitAudio and InitVibration, must stay below
// InitApplicationSwitch. The language has a list of its own so that it is ready before the
// purchases run.
void InitCommon() {
  LaunchList::Run({{"InitLanguage", InitLanguage}});
  LaunchList::Run(LaunchList::Purchases);
  LaunchList::Run({
      {"InitLevelManager", [] { GameCore::LevelManager::Instance().Init(); }},
      {"InitApplicationSwitch", InitSwitches},
      {"InitEsCommonFields",
       [] { Remote::EsAppCommonFields::RegisterProvider(std::make_shared<VelmoraEsCommonFields>()); }},
      {"InitActiveUserLog", Remote::ActiveUserLog::InitData},
      {"InitKeyDataReport", KeyDataReport::Init},
      {"InitPersistInfoSaveManager", CustomAudienceProvider::KeepSaved},
      {"InitTileConfig", [] { GameCore::TileConfigManager::Instance().InitAfterAuspex(); }},
      {"InitAudio", InitAudio},
      {"InitVibration", InitVibration},
      {"InitUserGroup", InitUserGroup},
  });
}

}  // namespace App::Managers
