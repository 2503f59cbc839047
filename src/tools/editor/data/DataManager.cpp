/*
 * Holds the editor's documents and carries out its buttons. The template is the document that is
 * checked and saved, a variant is a filled clone of it, and the document on display points to one
 * of the two. Whatever replaces or changes the displayed document as a whole goes through
 * RefreshWithData, which recounts the tiles and tells the listeners. Buttons that overwrite
 * something pass their work to ConfirmAlert, so it runs only after a yes. Init must run first, as
 * the documents are null before.
 */
#include "tools/editor/data/DataManager.h"

#include <algorithm>

#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "game/core/level/DataPersistHelper.h"
#include "game/core/level/LevelDownloader.h"
#include "game/core/variant/LevelDupParameter.h"
#include "kit/scenes/SceneActions.h"
#include "tools/editor/Values.h"
#include "tools/editor/data/LevelChecks.h"
#include "tools/editor/dialogs/CommonResult.h"
#include "tools/editor/dialogs/ConfirmAlert.h"

using GameCore::DataPersistHelper;
using GameCore::LevelDownloader;
using GameCore::TileData;

namespace Tools {

namespace {

// Tells when there is no template, or one that cannot be read.
bool Load(const std::function<bool()>& load) {
  // Both failures, a false answer and an exception, are shown to the user and end in false, so
  // callers need no message of their own.
  const std::string failed = "加载失败";
  try {
    if (load()) return true;
    CommonResult::Show(failed);
    ConfirmAlert::Show("当前模版Id不存在");
  } catch (const std::exception& error) {
    const std::string message = failed + "  e: " + error.what();
    CommonResult::Show(message);
    ConfirmAlert::Show(message);
  }
  return false;
}

}  // namespace

void DataManager::Init() {
  _currentEditorData = LevelEditorData::CreateNew(Values::CurrentLevelDataVersion, "new", Values::SupportMaxPositionX,
                                                  Values::SupportMaxPositionY);
  // The fresh template counts as saved until something changes it.
  _savedTemplate = DataPersistHelper::TrimData(*_currentEditorData);
  RefreshWithData(_currentEditorData);
}

void DataManager::UpdateCurrentActionModel(ActionModel* model) {
  _currentActionModel = model;
  CurrentActionModelUpdated(model);
}

// Takes the pointer by value, so a caller may pass the displayed document itself.
void DataManager::RefreshWithData(Document document) {
  _currentPlayerData = std::move(document);
  // Counted before the event, so that listeners already read the new numbers.
  _tileCounter.Init(_currentPlayerData);
  OnCurrentEditorDataUpdated(_currentPlayerData);
}

// --- Loading and saving

void DataManager::LoadLocalLevelData(const std::string& templateId) {
  ConfirmAlert::Show("是否确认加载数据\n确认将覆盖临时数据\n请确认已经保存",
                     [this, templateId] { LoadLocal(templateId); });
}

void DataManager::LoadLocal(const std::string& templateId) {
  const bool isLoaded = Load([&] {
    const auto file = DataPersistHelper::LoadLevelSaveDataFromResources(templateId);
    // Leaves before anything is replaced, so a missing or empty level keeps the present template.
    if (!file || file->LevelData.empty()) return false;
    _currentEditorData = std::make_shared<LevelEditorData>(*file);
    // The snapshot that IsSaved compares with; it must be taken whenever the template is replaced.
    _savedTemplate = DataPersistHelper::TrimData(*_currentEditorData);
    RefreshWithData(_currentEditorData);
    return true;
  });
  if (isLoaded) CommonResult::Show("加载成功");
}

void DataManager::LoadServerLevelData(const std::string& templateId) {
  // Goes on with LoadLocal, not LoadLocalLevelData, as the user has already agreed.
  const auto finish = [this, templateId](bool isSuccess) {
    isSuccess ? LoadLocal(templateId) : CommonResult::Show("下载失败");
  };
  ConfirmAlert::Show("是否确认加载数据\n确认将覆盖临时数据\n请确认已经保存",
                     [this, templateId, finish] { DownLoadLevelDataFromServer(templateId, finish); });
}

void DataManager::DownLoadLevelDataFromServer(const std::string& templateId, std::function<void(bool)> finished) {
  // RemotePath is static and thus shared by the downloaders, so it is set before one starts.
  LevelDownloader::RemotePath = Framework::InfrastructureConfigMgr::Instance().LevelStoreUrl();
  LevelDownloader(templateId).DownLoad(std::move(finished));
}

void DataManager::SaveLevelData(const std::string& templateId) {
  // A template with faults is never written; the popup lists them instead of asking.
  if (!CheckTileAndPopup()) return;
  ConfirmAlert::Show("是否确认保存母版\n保存母版将覆盖母版数据", [this, templateId] {
    // Set before trimming, so that the file carries the new id and version.
    _currentEditorData->TemplateId = templateId;
    _currentEditorData->Version = Values::CurrentLevelDataVersion;
    const auto file = DataPersistHelper::TrimData(*_currentEditorData);
    const bool isSaved = DataPersistHelper::SaveLevelDataToResources(templateId, file);
    // Only a successful write moves the snapshot; after a failed one, IsSaved still compares with
    // the older state.
    if (isSaved) _savedTemplate = file;
    CommonResult::Show(isSaved ? "保存母版成功" : "保存母版失败");
  });
}

// Both sides have passed through TrimData, so they are compared in the same form.
bool DataManager::IsSaved() const { return DataPersistHelper::TrimData(*_currentEditorData) == _savedTemplate; }

// --- The template and its variants

bool DataManager::CheckTileAndPopup() {
  // Looks at the template, even while a variant is on display.
  const std::string faults = LevelChecks::FindFaults(*_currentEditorData);
  if (!faults.empty()) ConfirmAlert::Show(faults);
  return faults.empty();
}

void DataManager::ClearAllButtonPressed() {
  ConfirmAlert::Show("是否确认要全部删除", [this] {
    _currentEditorData->ClearAll();
    // Also brings the template back on display if a variant was shown.
    RefreshWithData(_currentEditorData);
  });
}

void DataManager::RandomButtonPressed(const GameCore::LevelDupParameter& parameter) {
  ConfirmAlert::Show("是否确认要重新随机\n将删除此次随机临时数据\n如有必要请保存",
                     [this, parameter] { Fill(parameter); });
}

void DataManager::Fill(const GameCore::LevelDupParameter& parameter) {
  // Works on a clone, so the template remains for RecoverButtonPressed to return to.
  _currentEditorDataAfterFill = _currentEditorData->Clone();
  // In the order of a level file, from which the game takes the pictures of a variant.
  auto& tiles = _currentEditorDataAfterFill->TileDatas;
  // Must come before Randomize. Being stable, it keeps tiles that compare equal in their present
  // order.
  std::stable_sort(tiles.begin(), tiles.end(),
                   [](const TileData* a, const TileData* b) { return TileData::ComesBefore(*a, *b); });
  _levelGenerator.Randomize(*_currentEditorDataAfterFill, parameter);
  _actionModelController.UpdateSelectedNormalType(*_currentEditorDataAfterFill);
  RefreshWithData(_currentEditorDataAfterFill);
}

void DataManager::RecoverButtonPressed() {
  // Computes nothing: the template simply goes back on display, and the last variant is kept until
  // the next fill.
  ConfirmAlert::Show("是否确认要恢复母版\n将删除此次随机临时数据\n如有必要请保存",
                     [this] { RefreshWithData(_currentEditorData); });
}

void DataManager::PlayButtonPressed(const Player::ConfigLevelRawMeta& level, int dupIndex) {
  if (!CheckTileAndPopup()) return;
  const bool isThere = Load([&] {  // tells of a damaged shipped file, for which the game would take a download
    // The second source is tried only when the first answers false; an exception from the first
    // ends the attempt.
    return DataPersistHelper::LoadTileLevelPlayDataFromResources(level.TemplateId) ||
           DataPersistHelper::LoadTileLevelPlayData(level.TemplateId);
  });
  if (!isThere) return;
  GameCore::LevelInfo played;
  played.PartInfos.push_back({level, dupIndex});
  played.LevelMultiple = 0;  // it pays nothing
  played.IsTrial = true;
  App::SceneActions::GotoGameScene(played);
}

// --- The board as a whole

void DataManager::MoveButtonPressed(DataMoveDirection direction) {
  // Moves whichever document is on display, so moving a variant leaves the template where it was.
  if (!_currentPlayerData->MoveTileData(direction)) return CommonResult::Show("不能移动");
  RefreshWithData(_currentPlayerData);
  CommonResult::Show("成功移动");
}

void DataManager::ResetShowMaxZ(int limit) {
  _currentEditorData->SetCurrentShowMaxZ(limit);
  // Template and variant keep the same limit, so switching between them does not change the
  // visible layers. The test avoids setting one document twice.
  if (_currentPlayerData != _currentEditorData) _currentPlayerData->SetCurrentShowMaxZ(limit);
  OnCurrentShowMaxZChanged(_currentEditorData->CurrentShowMaxZ(), _currentEditorData->ShowMaxZMode());
}

void DataManager::GroupRandomButtomPressed() { CommonResult::Show("功能已移除"); }

}  // namespace Tools
