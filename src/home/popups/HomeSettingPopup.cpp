/*
 * Runs the settings popup: it shows version and support id, binds three switches to their stored
 * keys, and opens the policy and terms pages. Repeated taps also copy the game's internal data to
 * the folder for exports. The handlers are called through the bindings made in Describe.
 */
#include "home/popups/HomeSettingPopup.h"

#include "app/dialogs/PageLink.h"
#include "foundation/data/FileUtils.h"
#include "foundation/system/QVFAppInfo.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "framework/popup/PopupManager.h"
#include "framework/settings/ApplicationSwitchManager.h"
#include "remote/config/LanguageManager.h"
#include "remote/config/QVAuspex.h"

namespace Home {

using Foundation::FileUtils;
using Foundation::QVFAppInfo;
using Framework::ApplicationSwitchConst;
using Framework::InfrastructureConfigMgr;

namespace {

constexpr int TapsForExport = 5;

// Shortens the lookups below: the text for the id, or the fallback, with the inserts put in.
std::string Text(int id, const char* otherwise, const std::vector<std::string>& inserts = {}) {
  return Remote::LanguageManager::Instance().GetTextWithId(id, otherwise, inserts);
}

}  // namespace

void HomeSettingPopup::OnInit() {
  const auto& tables = Remote::QVAuspex::Instance();
  // App, config and CMS version joined by dashes, such as 1.4.0-27-9, so that one line tells
  // support exactly what is running.
  const std::string version = QVFAppInfo::GetAppVersion() + "-" + std::to_string(tables.GetConfigVersion()) + "-" +
                              std::to_string(tables.GetCmsVersion());
  _versionText->SetText(Text(101007, "", {version}));
  _supportId->SetText(Text(101008, "", {QVFAppInfo::GetUUid()}));
  // Each switch gets the key of its setting, so reading and storing the value is left to the
  // switch.
  _musicSwitch->Init(ApplicationSwitchConst::MusicKey, Text(101001, "音乐"));
  _soundSwitch->Init(ApplicationSwitchConst::SoundKey, Text(101002, "声音"));
  _vibrationSwitch->Init(ApplicationSwitchConst::VibrationKey, Text(101003, "振动"));
}

void HomeSettingPopup::OnPolicyPressed() {
  App::PageLink::Open(InfrastructureConfigMgr::Instance().PrivacyPolicyUrl());
}

void HomeSettingPopup::OnTermsPressed() {
  App::PageLink::Open(InfrastructureConfigMgr::Instance().TermsOfServiceUrl());
}

void HomeSettingPopup::OnClickExportConfigBtn() {
  const std::string from = FileUtils::InternalPersistentDataPath();
  const std::string to = FileUtils::RootPersistentDataPath();
  // The count goes up before the test, so taps one to four return here and the fifth copies. Where
  // both paths are the same there is nothing to export, and copying the folder into itself must
  // not happen.
  if (++_internalTempCount < TapsForExport || from == to) return;
  // Starts over, so another copy takes five more taps.
  _internalTempCount = 0;
  FileUtils::CopyFolder(from, to + "/InternalTemp");
}

void HomeSettingPopup::OnCloseButtonClicked() { Framework::PopupManager::Instance().Pop(this); }

void HomeSettingPopup::Describe(Engine::TypeBuilder<HomeSettingPopup>& type) {
  using T = HomeSettingPopup;
  type.Base<PopupBase>();
  type.Members<&T::_musicSwitch, &T::_soundSwitch, &T::_vibrationSwitch, &T::_versionText, &T::_supportId,
               &T::OnPolicyPressed, &T::OnTermsPressed, &T::OnClickExportConfigBtn, &T::OnCloseButtonClicked>();
}

}  // namespace Home
