/*
 * Joins the story to the rest of the game. Register publishes one object as the current
 * IStoryFeatures, enters two steps in the launch list and adds debug rows that finish or enter
 * scenes by id. LaunchStory fills DataManager, from which most answers here are worked out anew at
 * each call; stars go through StarDataControl. The object keeps no state of its own, so a reload
 * of the scenes shows in the next answer.
 */
#include "story/StoryFeatures.h"

#include <algorithm>

#include "app/debug/DebugMainUi.h"
#include "app/start/LaunchList.h"
#include "app/story/VelmoraMainStoryProvider.h"
#include "engine/base/Invariant.h"
#include "foundation/settings/QVPreferences.h"
#include "kit/story/IEventApi.h"
#include "player/Ferrule.h"
#include "story/StoryComponents.h"
#include "story/core/DataManager.h"
#include "story/core/StarDataControl.h"
#include "story/core/StoryEvent.h"
#include "story/core/files/PreDownloadManager.h"
#include "story/core/files/PreloadManager.h"
#include "story/core/files/SceneRenewal.h"
#include "story/entry/LoadHelper.h"
#include "story/entry/MainStorySceneActions.h"
#include "story/entry/SceneEntry.h"
#include "story/entry/SceneGuidePopup.h"
#include "story/entry/home/CurtainEntry.h"
#include "story/entry/home/EntranceIcon.h"
#include "story/entry/home/HomeStarAnimation.h"
#include "story/entry/list/SceneListPopup.h"

namespace Story {

using App::DebugMainUi;
using Foundation::QVPreferences;

namespace {

// The game was killed after a level was won and before its star was given.
void GiveOwedStar() {
  const int level = QVPreferences::GetInt(App::IStoryFeatures::StarOwed);
  // 0 means that no star is owed.
  if (level == 0) return;
  const auto oneWrite = QVPreferences::Gather();
  QVPreferences::DeleteKey(App::IStoryFeatures::StarOwed);
  // With 7 stored, a current level of 8 brings the star and 7 does not. The key is deleted before
  // this test, so the debt is settled either way and a later launch does not pay it again.
  if (Player::Ferrule::RootAttr().level.current_level > level) StarDataControl::UpdateStarCount(1);
}

// Needs a current scene, which it dereferences. LaunchStory hands it on only under ConfigSwitch,
// which is false without one.
void FetchAhead() {
  App::IEventApi::Current().Raise(StoryEvent::EntranceDownloadSuccess);  // an icon on the screen may be a former one
  LoadHelper::DeleteFileIfNeeded(*DataManager::Instance().GetCurrentScene());
  PreDownloadManager::Instance().PreDownloadEntrance();
  PreDownloadManager::Instance().PreDownloadWhenColdStart();
  PreloadManager::Instance().TryPreloadCurrentScene();
}

void LaunchStory() {
  DataManager& data = DataManager::Instance();
  // Must come before ConfigSwitch is asked: Init reads the switch and loads the scenes, and
  // without both the answer would be no. When the story is off, nothing is renewed or fetched.
  data.Init(std::make_shared<App::VelmoraMainStoryProvider>());
  if (data.ConfigSwitch()) SceneRenewal::Run(data.SceneMetas(), &FetchAhead);
}

// Of a scene that a developer has typed.
SceneData::Ptr FindScene(DebugMainUi& panel, std::string_view text) {
  // Blanks around the number do no harm. Text that is no number becomes id 0, and the toast then
  // names Id-0 unless there is such a scene.
  const int id = Engine::Invariant::ToInt(Engine::Invariant::Trim(text)).value_or(0);
  SceneData::Ptr scene = DataManager::Instance().GetSceneMetaBySceneID(id);
  if (!scene) panel.Toast("Can not find Id-" + std::to_string(id));
  return scene;
}

void FinishScenes(DebugMainUi& panel, const std::string& ids) {
  for (const std::string& id : Engine::Invariant::Split(ids, ' ')) {
    if (Engine::Invariant::Trim(id).empty()) return;
    const SceneData::Ptr scene = FindScene(panel, id);
    // An unknown id ends the run; the scenes before it stay finished.
    if (!scene) return;
    for (int i = 0; i < scene->ActionCount(); ++i) scene->FinishItem(i);
    // Builds the scene objects anew and chooses the current scene again. The next id is therefore
    // looked up after this, in the new list, and not together with the first.
    DataManager::Instance().LoadData();
    panel.Toast("success");
  }
}

void EnterScene(DebugMainUi& panel, const std::string& id) {
  const SceneData::Ptr scene = FindScene(panel, id);
  // A scene is not entered on top of one that is running or open.
  if (!scene || SceneEntry::IsRunning() || MainStorySceneActions::IsOpen()) return;
  // Download, decoding and entry follow one another through callbacks, and a failure ends the
  // chain without a message. The callback holds the scene itself, because LoadData may have
  // emptied the list by then.
  LoadHelper::DownloadSceneData(scene, nullptr, nullptr, [scene](bool isSuccess) {
    if (!isSuccess) return;
    LoadHelper::DecodeSceneData(scene, [](UiKit::ResultCode, const MainStoryResource::Ptr& resource) {
      if (resource) LoadHelper::GotoScene(resource);
    });
  });
}

// The input callbacks keep a reference to the panel, so it has to outlive its inputs. Each input
// has one field, which is the text that front() takes.
void AddDebugRows() {
  DebugMainUi::Rows()[4] = [](DebugMainUi& panel) {
    panel.AddInputItem({"场景id（比如102，多个空格分开）"}, "完成场景",
                       [&panel](const auto& texts, const auto&) { FinishScenes(panel, texts.front()); });
  };
  DebugMainUi::Rows()[5] = [](DebugMainUi& panel) {
    panel.AddInputItem({"场景id（比如102）"}, "进入场景",
                       [&panel](const auto& texts, const auto&) { EnterScene(panel, texts.front()); });
  };
}

}  // namespace

void StoryFeatures::Register() {
  // Static, because SetCurrent gets its address, which must stay valid after Register has
  // returned.
  static StoryFeatures features;
  RegisterStoryComponents();
  App::IStoryFeatures::SetCurrent(&features);
  // Entered ahead of GiveOwedStar. Each call of Register would append both steps again, so it is
  // meant for one call.
  App::LaunchList::MainStory.push_back({"LaunchStory", LaunchStory});
  App::LaunchList::MainStory.push_back({"GiveOwedStar", GiveOwedStar});
  AddDebugRows();
}

void StoryFeatures::UpdateStarCount(int offset) { StarDataControl::UpdateStarCount(offset); }
int StoryFeatures::GetStarCount() { return StarDataControl::GetStarCount(); }
bool StoryFeatures::HasNewStars() { return StarDataControl::GetAddStar(); }

void StoryFeatures::FlyStarsToIcon(Engine::Action finished) {
  EntranceIcon* icon = EntranceIcon::Current();
  // Without an icon there is no flight to wait for, and finished is called at once, so that the
  // caller goes on in both cases.
  icon ? icon->FlyStarAnimation(finished) : finished();
}

void StoryFeatures::FlyStar(Engine::Node& parent, Engine::Vec2 from, Engine::Action arrived) {
  HomeStarAnimation::Fly(parent, from, std::move(arrived));
}

std::string StoryFeatures::GetHomeBg() {
  const SceneData::Ptr scene = DataManager::Instance().GetCurrentScene();
  return scene ? scene->SceneRawMeta().HomeBg : "";
}

std::string StoryFeatures::GetGameBg() {
  const SceneData::Ptr scene = DataManager::Instance().GetCurrentScene();
  return scene ? scene->SceneRawMeta().GameBg : "";
}

App::StoryProgress StoryFeatures::GetProgress() {
  const DataManager& data = DataManager::Instance();
  const SceneData::Ptr scene = data.GetCurrentScene();
  if (!scene) return {};
  // When every scene is finished, the current one is the last, a finished one. It is then not
  // open, and the progress shows nothing to repair.
  const bool isOpen = scene->CheckUnlockConditionIsCompleted() && !scene->Finished();
  // Counted from 1: the first scene has index 0 and gets number 1. A scene outside the list has
  // index -1 and gets 0.
  return {.SceneNumber = data.IndexOf(scene) + 1,
          .FinishedItems = scene->FinishedItemCount(),
          .Items = scene->ActionCount(),
          .ItemsToRepair = isOpen ? scene->GetCanFinishCount() : 0,
          .HasEnoughStarsToFinish = isOpen && scene->HasEnoughStarsToFinish(),
          .IsAllFinished = data.CheckAllSceneIsFinished(),
          .IsOpen = isOpen};
}

int StoryFeatures::GetFinishedSceneCount() {
  return static_cast<int>(std::ranges::count_if(DataManager::Instance().SceneMetas(), &SceneData::Finished));
}

// Each call uses up both flags, whatever it answers. If a scene was finished but the player has
// left for a level, this call says no, and so does the next one, until the flag is set again.
bool StoryFeatures::TakeSceneListDue() {
  DataManager& data = DataManager::Instance();
  const bool isHeldBack = std::exchange(data.isNotShowRgSceneListPopOnce, false);
  // The exchange stands first, since && would skip it after a false operand and leave the flag set
  // for a later call.
  return std::exchange(data.ShouldShowSceneListPopupOnce, false) && !isHeldBack && data.ConfigSwitch();
}

void StoryFeatures::ShowSceneListPopup(Engine::Action finished, Engine::Action abortOther) {
  SceneListPopup::ShowPopup(finished, abortOther);
}

void StoryFeatures::ShowSceneGuidePopup(Engine::Action finished, Engine::Action abortOther) {
  SceneGuidePopup::ShowPopup(finished, abortOther);
}

bool StoryFeatures::EnterStory() { return CurtainEntry::OnEntranceTapped(); }

}  // namespace Story
