#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// Where a live event stands. Compared by rank: from Active on the player has joined.
enum class ActivityState {
  NotEnable = 0,  // off, or waiting for its next window
  CanJoin = 10,   // a window is open, the player has not joined yet
  Active = 20,
  Expired = 30,   // the joined window has ended
  Completed = 40  // its goal was reached before the window's end
};

enum class TaskState { NotCompleted = 0, Ongoing = 10, Failed = 20, Completed = 21 };
enum class TaskRewardState { Unavailable = 0, Available = 1, Claimed = 2 };

inline const Engine::EnumNames<ActivityState>& NamesOf(ActivityState) {
  static const Engine::EnumNames<ActivityState> names{{"NotEnable", ActivityState::NotEnable},
                                                      {"CanJoin", ActivityState::CanJoin},
                                                      {"Active", ActivityState::Active},
                                                      {"Expired", ActivityState::Expired},
                                                      {"Completed", ActivityState::Completed}};
  return names;
}
inline const Engine::EnumNames<TaskState>& NamesOf(TaskState) {
  static const Engine::EnumNames<TaskState> names{{"NotCompleted", TaskState::NotCompleted},
                                                  {"Ongoing", TaskState::Ongoing},
                                                  {"Failed", TaskState::Failed},
                                                  {"Completed", TaskState::Completed}};
  return names;
}
inline const Engine::EnumNames<TaskRewardState>& NamesOf(TaskRewardState) {
  static const Engine::EnumNames<TaskRewardState> names{{"Unavailable", TaskRewardState::Unavailable},
                                                        {"Available", TaskRewardState::Available},
                                                        {"Claimed", TaskRewardState::Claimed}};
  return names;
}

}  // namespace Player
