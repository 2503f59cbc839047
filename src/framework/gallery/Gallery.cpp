/*
 * Sets up the managers that the sample widgets need, fills the list and the pages with made-up
 * records, and lets each button try one widget. OnStart does all the preparation, and the click
 * handlers rely on it. The sound's state lives in ApplicationSwitchManager and AudioManager; the
 * gallery itself keeps only the ring's progress.
 */
#include "framework/gallery/Gallery.h"

#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "engine/template/ComponentTypes.h"
#include "engine/text/TextView.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/audio/AudioManager.h"
#include "framework/audio/AudioOppotunityConst.h"
#include "framework/gallery/GalleryViews.h"
#include "framework/popup/PopupManager.h"
#include "framework/settings/ApplicationSwitchManager.h"
#include "framework/tips/TipsManager.h"

namespace Framework {

namespace {

// Answers with the same template whatever popup is asked for, as the gallery has just one kind.
struct GalleryPaths : ITemplatePathProvider {
  std::string GetTemplatePath(const std::string&) override { return "framework/gallery/Popup"; }
};

struct GallerySwitches : IApplicationSwitchsProvider {
  Switches ProvideSwitches() override {
    const std::string sound = ApplicationSwitchConst::SoundKey;
    return {{sound, ApplicationSwitch(sound, true)}};
  }
};

}  // namespace

void Gallery::OnStart() {
  // Static, so that the address given to PopupManager stays valid after OnStart has returned.
  static GalleryPaths paths;
  GallerySwitches switches;
  PopupManager::Instance().Init(&paths);
  ApplicationSwitchManager::Instance().Init(switches);
  // The switches must be set up before this, since the sound's state is read from them and passed
  // on to AudioManager.
  const bool hasSound = ApplicationSwitchManager::Instance().IsSwitchOn(ApplicationSwitchConst::SoundKey);
  const std::string click = AudioOppotunityConst::button_click;
  AudioManager::Instance().Init(hasSound, ApplicationSwitchConst::SoundKey, 1, false, "", 1, {{click, click}});
  AudioManager::Instance().LoadResidentResources({click}, nullptr);
  TipsManager::Instance()->Init();
  ShowSound();

  IAPScrollView::Metas cells;
  // The samples get their masks before Init, because the list's cells are copies of them.
  for (const auto& sample : _list->SampleCells) _list->ScrollView->ScrollsMask->SetMaskAll(*sample->Owner());
  for (int i = 1; i <= 12; ++i) cells.push_back(std::make_shared<GalleryCellMeta>("Cell " + std::to_string(i)));
  _list->Init(cells);

  UiPageView::Metas pages;
  for (const char* name : {"One", "Two", "Three"}) pages.push_back(std::make_shared<GalleryPageMeta>(name));
  _pages->Init(3.6f, 2, 0);
  _pages->UpdateCells(pages);
}

void Gallery::OnCanvasClicked() { Engine::SceneLoader::Load("CanvasGallery"); }
void Gallery::OnPopupClicked() { PopupManager::Instance().Push<GalleryPopup>(); }
void Gallery::OnToastClicked() { TipsManager::Instance()->ShowTips("A short message", 1.5f); }

// The cover shows at once and is hidden a second later. Each press schedules a hiding of its own.
void Gallery::OnDimClicked() {
  _dimmer->Show();
  Foundation::CoroutineUtil::DispatchAfter(1, Engine::Bind(_dimmer.Get(), &PopupFullScreenCover::Hide));
}

void Gallery::OnRingClicked() {
  // Goes 0.25, 0.5, 0.75, 1 and then back to 0.25. Quarters are exact in a float, so the fourth
  // press reaches 1 precisely.
  _progress = _progress >= 1 ? 0.25f : _progress + 0.25f;
  _ring->UpdateProgress(_progress);
}

void Gallery::OnBurstClicked() {
  // The burst's object may be inactive until now, so it is switched on before it plays.
  _burst->Owner()->SetActive(true);
  _burst->Play(nullptr);
}

// Turns the switch over and then writes the label from what AudioManager reports, so the manager
// must have followed the switch by then.
void Gallery::OnSoundClicked() {
  auto& switches = ApplicationSwitchManager::Instance();
  switches.SetSwitch(ApplicationSwitchConst::SoundKey, !switches.IsSwitchOn(ApplicationSwitchConst::SoundKey));
  ShowSound();
}

void Gallery::ShowSound() { _switch->SetText(AudioManager::Instance().IsPlayerSoundOn() ? "Sound on" : "Sound off"); }

void Gallery::Describe(Engine::TypeBuilder<Gallery>& type) {
  using T = Gallery;
  // The click handlers are private and not called within the class, so this description is what
  // opens them to the engine, next to the fields.
  type.Members<&T::_list, &T::_pages, &T::_ring, &T::_burst, &T::_dimmer, &T::_switch, &T::OnCanvasClicked,
               &T::OnPopupClicked, &T::OnToastClicked, &T::OnDimClicked, &T::OnRingClicked, &T::OnBurstClicked,
               &T::OnSoundClicked>();
}

// Covers the components only; the records for cells and pages are plain data.
void RegisterGallery() { Engine::ComponentTypes::Register<Gallery, GalleryCell, GalleryPage, GalleryPopup>(); }

}  // namespace Framework
