/*
 * Keeps the progress of a staged event in its TaskTrackRecord and carries it from window to
 * window. Items come in through AddItems, UpdateTasks spends them on the stages in order, and
 * Complete opens a stage's rewards, which ClaimReward later marks as claimed. OnInfoUpdated joins
 * an open window, OnLoopFinished puts a copy of the ended one into KeptWindows, and Restore brings
 * such a copy back. Init has to run before these hooks, for they use the stages and the reporter
 * that it makes.
 */
#include "events/rules/track/PveSystem.h"

#include <algorithm>

#include "events/rules/engine/ActivityBiweeklyLoopManager.h"
#include "events/rules/engine/ActivityRows.h"
#include "foundation/log/LogManager.h"
#include "player/events/records/TaskTrackRecord.h"

namespace Events {

using Player::ActivityState;
using Player::TaskRewardState;
using Player::TaskState;
using Player::TaskTrackRecord;

namespace {
// A window that was paid for counts even when no item was gained in it.
bool IsPlayed(const TaskTrackRecord& window) { return window.TotalItems > 0 || window.IsPaid(); }
}  // namespace

void PveSystem::Init() {
  using Row = Player::ConfigServerActivityPveRewardRawMeta;
  auto rows = RowsOf<Row>(GetInfo().GetType());
  // UpdateTasks spends items in this order, and AllTaskFinished relies on it when it looks only at
  // the last stage.
  std::ranges::stable_sort(rows, {}, &Row::TaskIndex);
  for (const Row& row : rows) _tasks.emplace_back(*this, row);
  // Made before UpdateTasks, since a stage that completes at once is reported.
  _reporter.emplace(*this);
  UpdateTasks();
}

std::vector<const PveTask*> PveSystem::GetTasks() const {
  std::vector<const PveTask*> tasks;
  // Before joining the list is empty, which also keeps UpdateTasks from touching the record. The
  // pointers stay good because only Init adds to _tasks.
  if (HasJoined()) std::ranges::transform(_tasks, std::back_inserter(tasks), [](const auto& task) { return &task; });
  return tasks;
}

std::vector<const Player::IPveTask*> PveSystem::GetAllTasks() const {
  const auto tasks = GetTasks();
  return {tasks.begin(), tasks.end()};
}

const PveTask* PveSystem::GetCurrentTask() const {
  const auto tasks = GetTasks();
  const auto ongoing = std::ranges::find(tasks, TaskState::Ongoing, &PveTask::GetTaskState);
  if (ongoing != tasks.end()) return *ongoing;
  return tasks.empty() ? nullptr : tasks.back();
}

std::pair<int, int> PveSystem::GetCurrentTaskProgress() const {
  const PveTask* task = GetCurrentTask();
  return task ? task->GetTaskProgress() : std::pair(0, 0);
}

int PveSystem::GetCurrentTaskId() const {
  const PveTask* task = GetCurrentTask();
  return task ? task->GetTaskId() : -1;
}

bool PveSystem::AllTaskFinished() const {
  const auto tasks = GetTasks();
  return tasks.empty() || tasks.back()->GetTaskState() == TaskState::Completed;
}

int PveSystem::GetLeftItemCount() const { return Read<TaskTrackRecord>().LeftItems; }
int PveSystem::GetTotalKeysCount() const { return Read<TaskTrackRecord>().TotalItems; }

int PveSystem::GetMissingItemCount() const {
  if (State() != ActivityState::Active || AllTaskFinished()) return 0;
  // Open stages of 10 and 20 with 4 items left over give 26. The sum is 64 bits wide so that large
  // requirements do not overflow before the cap.
  int64_t required = 0;
  for (const PveTask& task : _tasks) {
    if (task.GetTaskState() != TaskState::Completed) required += task.GetRequirement();
  }
  return static_cast<int>(std::min<int64_t>(required - GetLeftItemCount(), INT32_MAX));
}

void PveSystem::AddItems(int number) {
  Edit<TaskTrackRecord>().ChangeItemCount(number);
  UpdateTasks();
  OnSystemUpdated();
}

// One gain can complete several stages: 25 items against requirements of 10, 10 and 10 complete
// two and leave the third ongoing with 5. The walk ends at the first stage that cannot be paid.
void PveSystem::UpdateTasks() {
  for (const PveTask* task : GetTasks()) {
    if (task->GetTaskState() == TaskState::Completed) continue;
    if (GetLeftItemCount() < task->GetRequirement()) {
      if (task->GetTaskState() != TaskState::Ongoing) {
        Edit<TaskTrackRecord>().RecordTaskState(task->GetTaskId(), TaskState::Ongoing);
      }
      return;
    }
    Complete(*task);
  }
}

void PveSystem::Complete(const PveTask& task) {
  auto& record = Edit<TaskTrackRecord>();
  record.ChangeItemCount(-task.GetRequirement());
  record.RecordTaskState(task.GetTaskId(), TaskState::Completed);
  // Both are opened whether or not the paid side was bought or a prize exists. ClaimReward checks
  // the purchase, so buying late still gives access to the paid rewards of earlier stages.
  for (const PveRewardType reward : {PveRewardType::Free, PveRewardType::IAP}) {
    record.RecordRewardState(task.GetTaskId(), static_cast<int>(reward), TaskRewardState::Available);
  }
  _reporter->ReportActivityCompleteTask(task.GetTaskId());
}

int PveSystem::GetUnclaimedRewardCount() {
  int count = 0;
  for (const PveTask* task : GetTasks()) count += task->GetUnclaimedRewardCount();
  return count;
}

// Only records and reports the claim; the reward itself is not handed out here. A second claim
// finds the state Claimed and returns false.
bool PveSystem::ClaimReward(int taskId, int rewardId) {
  const bool isFree = rewardId == static_cast<int>(PveRewardType::Free);
  const bool isPaid = rewardId == static_cast<int>(PveRewardType::IAP) && CanClaimIapReward();
  const bool isOpen = Read<TaskTrackRecord>().LoadRewardState(taskId, rewardId) == TaskRewardState::Available;
  if (!isFree && !isPaid) {
    const std::string module = Engine::ValueTraits<Player::ActivityType>::ToValue(GetInfo().GetType()).AsText();
    Foundation::LogManager::LogFatal("unrecognized rewardId：" + std::to_string(rewardId) + "  ", nullptr, module,
                                     Foundation::FatalLevel::P1);
  } else if (isOpen) {
    Edit<TaskTrackRecord>().RecordRewardState(taskId, rewardId, TaskRewardState::Claimed);
    _reporter->ReportActivityGetReward(taskId, isFree ? 0 : 1);
  }
  OnSystemUpdated();
  return isOpen && (isFree || isPaid);
}

void PveSystem::ClearAllInfo() { Edit<TaskTrackRecord>().Clear(); }

void PveSystem::OnInfoUpdated() {
  switch (State()) {
    case ActivityState::NotEnable: ClearAllInfo(); break;
    case ActivityState::CanJoin:
      _reporter->ReportActivityBegin(0);
      GetInfo().TryJoin();
      break;
    case ActivityState::Expired: _reporter->ReportActivityEnd(GetCurrentTaskId()); break;
    default: break;
  }
  // Comes after the switch because GetTasks returns stages only once the player has joined; the
  // first can then become ongoing.
  UpdateTasks();
}

void PveSystem::OnLoopFinished() {
  if (const PveTask* task = GetCurrentTask()) _reporter->ReportActivityFinish(task->GetTaskId());
  KeepWindow();
}

void PveSystem::KeepWindow() {
  auto& record = Edit<TaskTrackRecord>();
  for (const auto reward : {&PveTask::GetFreeReward, &PveTask::GetIAPReward}) {
    // Where no stage has a prize at all, the table may not be whole: they wait for it.
    const auto hasPrize = [&](const PveTask& task) { return (task.*reward)().GetTaskReward().has_value(); };
    if (std::ranges::none_of(_tasks, hasPrize)) continue;
    for (const PveTask& task : _tasks) task.CloseIfEmpty((task.*reward)());
  }
  const auto kept = record.Copy();
  // Otherwise each kept window would carry the earlier ones inside it, and the record would swell
  // with every window.
  kept->FinishedInfos.clear();
  kept->KeptWindows.clear();
  record.KeptWindows.push_back(kept);
  DropOldWindows();
}

// Those that lie a year back and hold nothing bought. The clock may only seem to be a year on: then few windows have
// been played since, and as many as a year has stay in any case.
void PveSystem::DropOldWindows() {
  constexpr int cyclesInYear = 13;
  constexpr ptrdiff_t windowsInYear = 2 * cyclesInYear;
  // With a loop Id of 40 the limit is 27: an unpaid window of cycle 26 may go, one of cycle 27
  // stays.
  const auto isOld = [oldest = ActivityBiweeklyLoopManager::CurrentLoopInfo().Id - cyclesInYear](const auto& kept) {
    const auto* window = dynamic_cast<const TaskTrackRecord*>(kept.get());
    return !window || !window->LoopRecord || (window->LoopRecord->BiweeklyLoopCycle < oldest && !window->IsPaid());
  };
  auto& windows = Edit<TaskTrackRecord>().KeptWindows;
  // New windows are appended, so the last 26 are spared: of 30 only the first 4 are tested, of 26
  // or fewer none.
  const auto latest = windows.end() - std::min(std::ssize(windows), windowsInYear);
  windows.erase(std::remove_if(windows.begin(), latest, isOld), latest);
}

// What was claimed there stays claimed. The window that the event is in is kept in turn, unless something that was
// earned or bought there waits for the player: its time may not come again.
bool PveSystem::Restore(const Player::LoopInfo& window) {
  const std::string text = window.GetPersistentString();
  const auto isOfWindow = [start = text.substr(0, text.find('_'))](const auto& kept) {  // its end may have been moved
    return kept->LoopRecord && kept->LoopRecord->LoopInfo.starts_with(start);
  };
  const auto& windows = Read<TaskTrackRecord>().KeptWindows;
  const auto found = std::ranges::find_if(windows, isOfWindow);
  // This shared pointer keeps the window alive when it is erased from the list below.
  const auto kept = found == windows.end() ? nullptr : std::dynamic_pointer_cast<TaskTrackRecord>(*found);
  if (!kept) return false;
  const auto held = GetInfo().GetLoopInfo();
  // Refuses only when the present window began before the wanted one and has items or a purchase.
  if (held && held->StartTime < window.StartTime && IsPlayed(Read<TaskTrackRecord>())) return false;
  auto& present = Edit<TaskTrackRecord>();
  std::erase_if(present.KeptWindows, isOfWindow);
  if (held) KeepWindow();
  kept->TakeOver(present);
  Player::PersistHelper::Replace(GetInfo().GetType(), kept);
  return true;
}

std::optional<Player::LoopInfo> PveSystem::FindUnclaimedWindow() const {
  for (const auto& kept : Read<TaskTrackRecord>().KeptWindows) {
    const auto* record = dynamic_cast<const TaskTrackRecord*>(kept.get());
    if (!record || !record->LoopRecord || !IsPlayed(*record)) continue;
    const auto window = Player::LoopInfo::FromPersistentString(record->LoopRecord->LoopInfo);
    const bool isOver = window.EndTime <= Foundation::DateTime::Now();
    const auto isUnclaimed = [record](const PveTask& task) { return task.IsUnclaimedIn(*record); };
    // The first match in the list is returned; a window whose time still runs is passed over.
    if (isOver && std::ranges::any_of(_tasks, isUnclaimed)) return window;
  }
  return {};
}

}  // namespace Events
