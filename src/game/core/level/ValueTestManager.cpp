/*
 * Decides which positions get a test board in place of their normal one, and keeps that decision.
 * With the switch off, Init leaves the tests and the stored state unread; otherwise it restores
 * the history and the latest choice. TryGetTestLevelId repeats a position's earlier choice or
 * draws a new one, avoiding boards that are near in the list or in the history. Files of coming
 * tests are fetched ahead, because a board can be drawn only if its file is there.
 */
#include "game/core/level/ValueTestManager.h"

#include <algorithm>

#include "engine/base/Invariant.h"
#include "engine/base/RandomSource.h"
#include "foundation/settings/QVPreferences.h"
#include "game/core/level/LevelIdSelectHelper.h"
#include "game/core/level/LevelTables.h"
#include "game/core/level/TemplateFileManager.h"
#include "game/core/level/TemplateFilesDownloader.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigLevelRawMeta.h"
#include "player/config/ConfigLevelValueTestRawMeta.h"

namespace GameCore {

namespace Invariant = Engine::Invariant;
using Foundation::QVPreferences;
using Player::ClientConfig;

namespace {

constexpr const char* StateKey = "ValueTestManagerCurrentTestStateKeyV2";
constexpr const char* HistoryKey = "ValueTestManagerHistoryLevelListV2";

// Empty pieces are dropped because SaveHistoryList ends each entry with "|", which leaves one
// after the last.
std::vector<std::string> SplitWithoutEmpty(std::string_view text, char separator) {
  auto pieces = Invariant::Split(text, separator);
  std::erase(pieces, "");
  return pieces;
}

// "40:L0412"
std::optional<std::pair<int, std::string>> ReadEntry(std::string_view text) {
  const auto pieces = SplitWithoutEmpty(text, ':');
  // "40:" is refused here, since its empty second piece has already been dropped.
  if (pieces.size() != 2) return {};
  const auto position = Invariant::ToInt(pieces[0]);
  if (!position) return {};
  return std::pair(*position, pieces[1]);
}

std::string WriteEntry(int position, const std::string& levelId) { return std::to_string(position) + ":" + levelId; }

}  // namespace

ValueTestManager::ValueTestManager() = default;
ValueTestManager::~ValueTestManager() = default;

void ValueTestManager::Init(const LevelTables& tables,
                            const std::vector<const Player::ConfigLevelValueTestRawMeta*>& tests) {
  _tables = &tables;
  _switch = ClientConfig::GameBoolValue("level_value_test_switch", false);
  if (!_switch) return;
  for (const auto* row : tests) {
    // Tests are keyed by level number, from 1, whereas the choices and the history use positions
    // from 0. Chances outside 0 to 100 are brought to the nearer end.
    _tests.Set(row->TestLevelIndex,
               {SplitWithoutEmpty(row->LevelIdList, '|'), std::clamp(row->TestLevelIndexProb, 0, 100)});
  }
  PreDownLoadTemplateFiles();
  ReadHistoryList();
  ReadCurrentTestState();
}

void ValueTestManager::ReadHistoryList() {
  for (const std::string& item : SplitWithoutEmpty(QVPreferences::GetString(HistoryKey), '|')) {
    if (auto entry = ReadEntry(item)) _history.Set(entry->first, std::move(entry->second));
  }
}

void ValueTestManager::ReadCurrentTestState() {
  if (auto entry = ReadEntry(QVPreferences::GetString(StateKey))) _choices.Set(entry->first, std::move(entry->second));
}

std::string ValueTestManager::TryGetTestLevelId(int position) {
  if (const std::string* chosen = _choices.Find(position)) {
    // An earlier choice stands, so asking again gives the same board. A test board whose file is
    // not there becomes "no need to test", and that is stored as well.
    if (*chosen == NotATestLevel || *chosen == NoNeedToTest || HasFile(*chosen)) return *chosen;
    Choose(position, NoNeedToTest);
    return NoNeedToTest;
  }
  // Position 39 is looked up as level number 40.
  const Test* test = _tests.Find(position + 1);
  // This answer is not stored: nothing was drawn, and storing it would overwrite the latest real
  // choice.
  if (!test) return NotATestLevel;
  const std::string levelId = TryGetRandomTestLevelId(position, *test);
  Choose(position, levelId);
  return levelId;
}

void ValueTestManager::Choose(int position, const std::string& levelId) {
  // Memory keeps a choice for each position asked about, but the stored text holds just the
  // latest, so after a restart only that one is known.
  _choices.Set(position, levelId);
  QVPreferences::SetString(StateKey, WriteEntry(position, levelId));
}

bool ValueTestManager::HasFile(const std::string& levelId) const {
  // An id without a level row counts as having no file, so it can be neither drawn nor kept.
  const LevelTables::Level* level = _tables->FindLevel(levelId);
  return level && TemplateFileManager::Instance().TemplateFileExist(level->TemplateId);
}

std::unordered_set<std::string> ValueTestManager::IdsToAvoid(int position) const {
  std::unordered_set<std::string> ids;
  const auto& rows = _tables->List();
  // Starts after the position itself, so this loop does not bar the board that the position would
  // normally have.
  for (int i = position + 1; i < position + AvoidTheSameLevelIdInterval && i < std::ssize(rows); ++i) {
    // For a DDA row this is the board that the present average cost would choose, which may differ
    // once the player gets there.
    ids.insert(LevelIdSelectHelper::GetLevelIdInfo(*_tables, rows[i]).LevelId);
  }
  for (const auto& [_, levelId] : _history) ids.insert(levelId);
  return ids;
}

std::string ValueTestManager::TryGetRandomTestLevelId(int position, const Test& test) const {
  auto& random = Engine::RandomSource::Current();
  // With a chance of 0 every draw reaches it, so no test comes about. The caller stores this
  // outcome too, so a lost draw is not repeated at the next call.
  if (random.Between(0, 100) >= test.Chance) return NoNeedToTest;
  const auto avoided = IdsToAvoid(position);
  std::vector<std::string> candidates;
  for (const std::string& levelId : test.LevelIds) {
    if (!avoided.contains(levelId) && HasFile(levelId)) candidates.push_back(levelId);
  }
  // When every id is avoided or lacks its file, the position goes without a test instead of
  // repeating a board. The check also keeps Below from being asked to choose among 0.
  return candidates.empty() ? NoNeedToTest : candidates[random.Below(static_cast<uint32_t>(candidates.size()))];
}

std::optional<std::string> ValueTestManager::GetTestLevelId() const {
  // CurrentLevel counts from 1 and the choices from 0, so level 40 is found under 39.
  const std::string* chosen = _choices.Find(_tables->CurrentLevel() - 1);
  return chosen ? std::optional(*chosen) : std::nullopt;
}

bool ValueTestManager::IsTestLevel() const {
  if (!_switch) return false;
  const auto levelId = GetTestLevelId();
  return levelId && *levelId != NotATestLevel && *levelId != NoNeedToTest;
}

void ValueTestManager::AddHistoryLevelId(const std::string& levelId) {
  if (!_switch) return;  // the stored history was not read, so writing would shorten it
  // The history takes the board that was played: the test board if one was chosen for the current
  // level, or else the id handed in. The profile must still stand at that level.
  _history.Set(_tables->CurrentLevel() - 1, IsTestLevel() ? *GetTestLevelId() : levelId);
  SaveHistoryList();
}

void ValueTestManager::SaveHistoryList() const {
  const int level = _tables->CurrentLevel();
  std::string text;
  for (const auto& [position, levelId] : _history) {
    // At level 40 the upper bound is 39, the position of that level itself. Entries older than the
    // interval are left out, which keeps the stored text short, though they stay in memory until
    // the program ends.
    if (position >= level - 1 - AvoidTheSameLevelIdInterval && position <= level - 1) {
      text += WriteEntry(position, levelId) + "|";
    }
  }
  QVPreferences::SetString(HistoryKey, text);
}

void ValueTestManager::PreDownLoadTemplateFiles() {
  // Needed here because LevelManager calls this after each passed level without asking about the
  // switch.
  if (!_switch) return;
  if (!_downloader) _downloader = std::make_unique<TemplateFilesDownloader>("ValueTestManager");
  const int first = _tables->CurrentLevel();
  const int count = ClientConfig::GameIntValue("level_pre_download_count", 5);
  // At level 40 with a count of 5 this looks up numbers 40 to 44, which match the keys of _tests
  // without a shift.
  for (int number = first; number < first + count; ++number) {
    const Test* test = _tests.Find(number);
    if (!test) continue;
    for (const std::string& levelId : test->LevelIds) {
      if (const LevelTables::Level* level = _tables->FindLevel(levelId)) _downloader->TryEnqueue(level->TemplateId);
    }
  }
  _downloader->Start();
}

}  // namespace GameCore
