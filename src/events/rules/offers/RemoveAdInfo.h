/*
 * Reports NotEnable once the rules say that the adverts are removed, and otherwise leaves the
 * state to ActivityInfo.
 */
#pragma once

#include "events/rules/engine/ActivityInfo.h"
#include "player/events/IOfferSystems.h"

namespace Events {

// On offer until it has been bought.
class RemoveAdInfo : public ActivityInfo {
 public:
  RemoveAdInfo(ActivityMeta meta, const Player::IRemoveAdSystem& rules)
      : ActivityInfo(std::move(meta)), _rules(rules) {}

  Player::ActivityState GetState() const override {
    return _rules.HasRemovedAd() ? Player::ActivityState::NotEnable : ActivityInfo::GetState();
  }

 private:
  // RemoveAdSystem passes itself here and owns this info, so the reference lasts as long as the
  // info.
  const Player::IRemoveAdSystem& _rules;
};

}  // namespace Events
