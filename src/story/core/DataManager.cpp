/*
 * Builds the scenes from the config tables and tracks the current scene, the one unlocked last and
 * the resource on the screen. Init takes over the settings and ends with LoadData, which replaces
 * the scene objects; a pointer from before a reload is no longer in the list, and IndexOf gives -1
 * for it. Opening a scene makes it current, and closing it moves on if it is finished. The last
 * unlocked id that was noted and the videos already shown are kept in the preferences, so they
 * outlast a launch.
 */
#include "story/core/DataManager.h"

#include <algorithm>

#include "kit/story/MainStoryRepository.h"
#include "remote/analytics/ServerLog.h"
#include "story/core/files/PreDownloadManager.h"
#include "story/core/files/PreloadManager.h"

namespace Story {

using App::MainStoryRepository;

namespace {

constexpr const char* RecentlyUnlockedKey = "RescueGameManager_RecentlyUnlockedSceneID";

std::string VideoKey(const SceneData& scene) { return "RGVideo_" + std::to_string(scene.Id()); }

}  // namespace

void DataManager::Init(std::shared_ptr<App::IMainStoryProvider> provider) {
  _mainStoryProvider = std::move(provider);
  _configSwitch = MainStoryRepository::StorySceneSwitch();
  _storyGuidePopupWhenFirstColdStart = MainStoryRepository::StoryScenePopWhenEnter();
  _storyGuidePopupWhenFinishLevel = MainStoryRepository::StoryScenePopWhenFinishLevel();
  _configBubbleDuration = MainStoryRepository::StoryBubbleDuration();
  LoadData();
}

void DataManager::LoadData() {
  _sceneMetas.clear();
  _currentSceneData = _recentlyUnlockedSceneData = nullptr;

  auto& config = MainStoryRepository::ConfigProvider();
  SceneData::Actions actions;
  for (const auto* row : config.GetRawMetas<Player::ConfigStoryActionRawMeta>()) actions.emplace_back(*row);
  auto rows = config.GetRawMetas<Player::ConfigStorySceneRawMeta>();
  std::ranges::stable_sort(rows, {}, &Player::ConfigStorySceneRawMeta::Order);
  Scenes scenes;
  for (const auto* row : rows) {
    // Rows from which Build makes no scene are left out.
    if (auto scene = SceneData::Build(*row, actions)) scenes.push_back(std::move(scene));
  }
  // The order in which older versions showed them, which their progress is taken over by.
  std::ranges::stable_sort(scenes, {}, [](const SceneData::Ptr& scene) {
    // Finished scenes come first, then begun ones, then untouched ones. The sort is stable, so
    // Order still decides within each group: if of scenes 1, 2, 3 the second is finished and the
    // third begun, the result is 2, 3, 1.
    return scene->Finished() ? 0 : scene->FinishedItemCount() > 0 ? 1 : 2;
  });
  // Has to come before the current scene is chosen, which depends on what is finished.
  _ferruleData.LoadProgress(scenes);

  _sceneMetas = std::move(scenes);
  _currentSceneData = _recentlyUnlockedSceneData = FirstUnfinishedScene();
  // An open scene is noted at once, so TakeNewlyUnlockedScene does not report it as new. A locked
  // one is not noted and can still be reported later.
  if (_currentSceneData && _currentSceneData->CheckUnlockConditionIsCompleted()) {
    MainStoryRepository::PrefsApi().SetInt(RecentlyUnlockedKey, _currentSceneData->Id());
  }
}

SceneData::Ptr DataManager::FirstUnfinishedScene() const {
  const auto unfinished = std::ranges::find_if_not(_sceneMetas, &SceneData::Finished);
  if (unfinished != _sceneMetas.end()) return *unfinished;
  // The last scene stands in when all are finished, so ConfigSwitch does not go off at the end of
  // the story. Only an empty list gives null.
  return _sceneMetas.empty() ? nullptr : _sceneMetas.back();
}

int DataManager::IndexOf(const SceneData::Ptr& scene) const {
  // Compares pointers, not ids.
  const auto found = std::ranges::find(_sceneMetas, scene);
  return found == _sceneMetas.end() ? -1 : static_cast<int>(found - _sceneMetas.begin());
}

SceneData::Ptr DataManager::GetMainStory(int index) const {
  return index >= 0 && index < std::ssize(_sceneMetas) ? _sceneMetas[static_cast<size_t>(index)] : nullptr;
}

SceneData::Ptr DataManager::GetNextScene() const {
  // After the last of 5 scenes this asks for index 5, which is out of range and gives null.
  return _currentSceneData ? GetMainStory(IndexOf(_currentSceneData) + 1) : nullptr;
}

SceneData::Ptr DataManager::GetSceneMetaBySceneID(int sceneID) const {
  const auto found = std::ranges::find(_sceneMetas, sceneID, &SceneData::Id);
  return found == _sceneMetas.end() ? nullptr : *found;
}

// Also true for an empty list.
bool DataManager::CheckAllSceneIsFinished() const { return std::ranges::all_of(_sceneMetas, &SceneData::Finished); }

int DataManager::GetRecentlyUnlockedSceneID() const {
  return _recentlyUnlockedSceneData ? _recentlyUnlockedSceneData->Id() : -1;
}

void DataManager::UnlockRecentlyScene() {
  const SceneData::Ptr next = GetNextScene();
  // A finished successor changes nothing; the former scene stays the one unlocked last.
  if (next && !next->Finished()) _recentlyUnlockedSceneData = next;
}

// With 102 noted and 103 unlocked since, the first call stores 103 and says yes, the second says
// no. Without scenes the id is -1, which equals the default of an entry never written.
bool DataManager::TakeNewlyUnlockedScene() {
  auto& prefs = MainStoryRepository::PrefsApi();
  const int id = GetRecentlyUnlockedSceneID();
  const bool isNew = prefs.GetInt(RecentlyUnlockedKey, -1) != id;
  if (isNew) prefs.SetInt(RecentlyUnlockedKey, id);
  return isNew;
}

void DataManager::OnSceneCreate(const MainStoryResource::Ptr& resource) {
  _resource = resource;
  _currentSceneData = resource->Input();
  PreDownloadManager::Instance().PreDownloadEntrance();
}

void DataManager::OnSceneClose() {
  _resource = nullptr;
  // An unfinished scene stays current, even if others before it are unfinished too.
  if (_currentSceneData && _currentSceneData->Finished()) _currentSceneData = FirstUnfinishedScene();
  PreloadManager::Instance().UnloadCurrentSceneResourcesIfNeeded();
}

bool DataManager::IsCurrentSceneNeedShowVideo() const {
  // A missing entry counts as 1, so the video is due until SetVideoShown writes 0.
  return _currentSceneData && MainStoryRepository::PrefsApi().GetInt(VideoKey(*_currentSceneData), 1) == 1 &&
         _currentSceneData->Video.Exists() && MainStoryRepository::IsRGShowVideoOpen();
}

// Needs a current scene, as the key is made from its id.
void DataManager::SetVideoShown() { MainStoryRepository::PrefsApi().SetInt(VideoKey(*_currentSceneData), 0); }

void DataManager::LogEvent(bool isShow, bool isList) const {
  // Scene 0 in the log means that there was no current one.
  Remote::ServerLog::Log(Remote::Platform::ES, isShow ? "story_popup_show" : "story_popup_click",
                         {{"story_current_scene", _currentSceneData ? _currentSceneData->Id() : 0},
                          {"story_popup_type", isList ? "story popup" : "poster popup"},
                          {"level_index", _mainStoryProvider->GetCurLeveIndex()}});
}

}  // namespace Story
