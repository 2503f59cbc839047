#pragma once

#include "engine/text/TextView.h"
#include "events/entrance/CollectingIconView.h"
#include "events/rules/leaderboard/LeaderboardSystem.h"

namespace Events {

// The icon of the cup or the flower festival: the player's place, and the time that is left.
class LeaderboardIconView : public CollectingIconView {
 public:
  static void Describe(Engine::TypeBuilder<LeaderboardIconView>& type);

 protected:
  int CountItems() const override { return Rules().GetCupCount(); }
  void RefreshCollected() override;
  void IconPressed() override;

 private:
  LeaderboardSystem& Rules() const;

  Engine::Ref<Engine::Node> _rank;
  Engine::Ref<Engine::TextView> _rankText;
};

}  // namespace Events
