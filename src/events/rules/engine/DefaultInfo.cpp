/*
 * Moves an event through its states by rewriting the LoopRecord in its stored record. UpdateState
 * repeats Advance, which opens a window, drops an unjoined one, lets a joined one expire or
 * finishes it, while the Try methods handle the player's own steps. Changes go through Save, which
 * stores the record before it calls the rules and then the listeners. The rules can also bring
 * back a window that was left. HeldWindow, ChangeToState and Finish need a held window, so
 * FindRecord must not be null when they are called.
 */
#include "events/rules/engine/DefaultInfo.h"

#include <algorithm>

#include "events/rules/engine/ActivityBiweeklyLoopManager.h"
#include "events/rules/engine/WindowedSystem.h"
#include "foundation/log/LogManager.h"
#include "player/TimeHelper.h"
#include "player/events/EnumHelper.h"
#include "player/events/records/DefaultActivityRecord.h"
#include "player/events/records/PersistHelper.h"

namespace Events {

using Foundation::DateTime;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;
using Player::ActivityState;
using Player::LoopInfo;
using Player::PersistHelper;

namespace {

Player::ActivityFinishedInfo Finished(int cycle, const LoopInfo& window) {
  return {cycle, window.Id, Player::TimeHelper::DateTimeToString(window.StartTime)};
}

// Of a window of the present cycle.
Player::ActivityLoopRecord Holding(const LoopInfo& window, ActivityState state) {
  return {ActivityBiweeklyLoopManager::CurrentLoopInfo().Id, window.GetPersistentString(), static_cast<int>(state)};
}

// Null for events that keep no list of finished windows.
const Player::DefaultActivityRecord* FindFinishedInfos(Player::ActivityType type) {
  // The cast is on a pointer, so a record of another type gives null instead of an exception.
  return dynamic_cast<const Player::DefaultActivityRecord*>(&PersistHelper::Read<Player::ActivityRecord>(type));
}

}  // namespace

DefaultInfo::DefaultInfo(ActivityMeta meta, WindowedSystem& rules, WindowPolicy policy)
    : ActivityInfo(std::move(meta)), _rules(rules), _policy(policy) {
  if (!FindRecord()) return;
  // Reads the stored window once to find out whether its text can be parsed. If not, the window is
  // dropped here directly and not through Save, which would call the rules while they may still be
  // under construction.
  const bool isReadable =
      LogManager::Guard("LoadRecordFromDisk fail", LogModules::Activity, FatalLevel::P1, [this] { HeldWindow(); });
  if (!isReadable) PersistHelper::Edit<Player::ActivityRecord>(GetType()).LoopRecord = nullptr;
}

ActivityState DefaultInfo::GetState() const {
  const auto* record = FindRecord();
  return record ? Player::EnumHelper::GetEnumFromInt<ActivityState>(record->State) : ActivityState::NotEnable;
}

std::optional<LoopInfo> DefaultInfo::GetLoopInfo() const {
  return FindRecord() ? std::optional(HeldWindow()) : std::nullopt;
}

DateTime DefaultInfo::GetActivityEndTime() const { return FindRecord() ? HeldWindow().EndTime : DateTime(); }

int DefaultInfo::GetRepeatJoinCount() const {
  const auto* record = FindFinishedInfos(GetType());
  // The present participation counts too: two finished windows make this the third.
  return record ? static_cast<int>(record->FinishedInfos.size()) + 1 : 1;
}

void DefaultInfo::UpdateState() {
  // Advance answers true only after it has cleared the held window, so the next pass can open or
  // restore another one at once.
  while (Advance()) {
  }
}

bool DefaultInfo::Advance() {
  if (!SwitchOn()) return false;
  const ActivityState state = GetState();
  if (state == ActivityState::NotEnable) {
    // Windows that the rules can bring back come before a new one, which would otherwise take
    // their place in the record.
    if (Restore() || RestoreUnclaimed()) return false;
    const auto window = GetMeta().GetCurrentLoop();
    if (window && (_policy.IsRepeatable || !IsFinished(*window))) Save(Holding(*window, _policy.OpensAs));
    return false;
  }
  // With WaitsForClaims a completed event may finish before its window is over, as soon as nothing
  // is left to claim. Under the other policies it stays completed until the window ends.
  const bool isCompleted = state == ActivityState::Completed && _policy.End == WindowEnd::WaitsForClaims;
  if (isCompleted || state == ActivityState::Expired) return AdvanceFromEnd();
  if (!IsOver(DateTime::Now())) return false;
  if (state == ActivityState::CanJoin) {
    // An unjoined window is dropped without Finish, so it does not enter the finished list or
    // raise the participation count.
    ClearJoinInfo();
    return true;
  }
  if (_policy.End == WindowEnd::AtOnce) {
    Finish();
    return true;
  }
  // Expired is kept for now; whether rewards are left is looked at in the next UpdateState.
  ChangeToState(ActivityState::Expired);
  return false;
}

bool DefaultInfo::AdvanceFromEnd() {
  const bool mayResume = GetState() == ActivityState::Expired && _policy.IsResumable;
  if (mayResume && !IsOver(DateTime::Now()) && _rules.CanResume()) {
    ChangeToState(ActivityState::Active);
    return false;
  }
  // Restoring is tried first, so a window that is open again can replace the ended one even while
  // that still has rewards.
  if (Restore() || _policy.End == WindowEnd::WaitsForPlayer || _rules.GetUnclaimedRewardCount() != 0) return false;
  Finish();
  return true;
}

bool DefaultInfo::Restore() {
  const auto window = GetMeta().GetCurrentLoop();
  std::optional<Player::ActivityFinishedInfo> left;
  // Noted before the rules restore their data and Save replaces the held window, after which it
  // could no longer be read. Empty if none is held.
  if (const auto* held = FindRecord()) left = Finished(held->BiweeklyLoopCycle, HeldWindow());
  if (!window || !_rules.Restore(*window)) return false;
  const Player::ActivityLoopRecord record = Holding(*window, ActivityState::Active);
  auto& finished = PersistHelper::Edit<Player::DefaultActivityRecord>(GetType()).FinishedInfos;
  // A restored window is no longer finished; if its entry stayed, the participation would be
  // counted twice. The list is settled before Save, because the rules and listeners called there
  // may read it.
  std::erase(finished, Finished(record.BiweeklyLoopCycle, *window));
  if (left) finished.push_back(*left);  // the rules keep it for as long as they can, and it must not begin anew
  Save(record);
  return true;
}

bool DefaultInfo::RestoreUnclaimed() {
  const auto window = _rules.FindUnclaimedWindow();
  if (!window || !_rules.Restore(*window)) return false;
  // The event held no window before, so this relies on the rules' Restore having put a LoopRecord
  // with a window back.
  const int cycle = FindRecord()->BiweeklyLoopCycle;
  std::erase(PersistHelper::Edit<Player::DefaultActivityRecord>(GetType()).FinishedInfos, Finished(cycle, *window));
  ChangeToState(ActivityState::Expired);
  return true;
}

bool DefaultInfo::Tick(const DateTime& now) {
  const ActivityState state = GetState();
  // An expired window is left alone here, so waiting for claims does not run UpdateState at each
  // tick.
  if (state == ActivityState::NotEnable || state == ActivityState::Expired || !IsOver(now)) return false;
  if (_policy.TickNeedsLoopId && HeldWindow().Id <= 0) return false;
  UpdateState();
  return true;
}

bool DefaultInfo::TryJoin() {
  if (GetState() != ActivityState::CanJoin || IsOver(DateTime::Now())) return false;
  // Comes before the change of state because Save tells rules and listeners, who must already find
  // what joining sets up, such as the player's own period in FlowerFestivalInfo.
  OnJoin();
  ChangeToState(ActivityState::Active);
  return true;
}

bool DefaultInfo::TryComplete() {
  if (GetState() != ActivityState::Active || IsOver(DateTime::Now())) return false;
  ChangeToState(ActivityState::Completed);
  return true;
}

bool DefaultInfo::TryFinish() {
  // Leans on the order of the ActivityState values: those below Expired are refused.
  if (GetState() < ActivityState::Expired) return false;
  Finish();
  UpdateState();
  return true;
}

void DefaultInfo::Finish() {
  const int cycle = FindRecord()->BiweeklyLoopCycle;
  auto* record = dynamic_cast<Player::DefaultActivityRecord*>(&PersistHelper::Edit<Player::ActivityRecord>(GetType()));
  if (record) record->FinishedInfos.push_back(Finished(cycle, HeldWindow()));
  // The rules hear of the end while the window is still held; clearing comes last, since the entry
  // above is built from the held window.
  _rules.OnLoopFinished();
  ClearJoinInfo();
}

bool DefaultInfo::IsFinished(const LoopInfo& window) const {
  const auto* record = FindFinishedInfos(GetType());
  const auto info = Finished(ActivityBiweeklyLoopManager::CurrentLoopInfo().Id, window);
  return record && std::ranges::find(record->FinishedInfos, info) != record->FinishedInfos.end();
}

bool DefaultInfo::IsOver(const DateTime& now) const { return !HeldWindow().IsTimeInLoop(now); }

const Player::ActivityLoopRecord* DefaultInfo::FindRecord() const {
  if (!SwitchOn()) return nullptr;
  const auto& record = PersistHelper::Read<Player::ActivityRecord>(GetType()).LoopRecord;
  return record && !record->LoopInfo.empty() ? record.get() : nullptr;
}

// Parses the text only when it differs from the last one. The text is noted after parsing, so a
// text that throws is tried again next time. The reference points to the cache and shows another
// window once the record has changed and this is called again.
const LoopInfo& DefaultInfo::HeldWindow() const {
  const std::string& text = FindRecord()->LoopInfo;
  if (text != _windowText) {
    _window = LoopInfo::FromPersistentString(text);
    _windowText = text;
  }
  return _window;
}

void DefaultInfo::ChangeToState(ActivityState state) {
  Player::ActivityLoopRecord record = *FindRecord();
  record.State = static_cast<int>(state);
  Save(std::move(record));
}

void DefaultInfo::Save(Player::ActivityLoopRecord record) {
  PersistHelper::Edit<Player::ActivityRecord>(GetType()).LoopRecord =
      std::make_shared<Player::ActivityLoopRecord>(std::move(record));
  // Guarded, so that the listeners are told even if the rules throw. Both may change the state
  // again, so callers cannot count on the saved state after Save returns.
  LogManager::Guard("the rules of a live event failed", LogModules::Activity, FatalLevel::P1,
                    [this] { _rules.OnInfoUpdated(); });
  _updated.CallGuarded("a listener to the state of a live event");
}

}  // namespace Events
