#pragma once

#include <optional>
#include <set>
#include <vector>

#include "events/entrance/ActivityEntranceController.h"
#include "events/entrance/BaseActivityIconView.h"

namespace Events {

// The icons of the live events around the home page. Each time that the page comes back it first tells the events that
// the player is home, so that all that follows finds them up to date.
class ActivityEntranceView : public Engine::Component {
 public:
  // Lays the icons of the home screen out anew: one has gone, or there is a new one.
  static void EntrancesUpdateCallback();

  void OnCreated() override;
  void OnEnabled() override;
  void OnLateUpdate() override;
  static void Describe(Engine::TypeBuilder<ActivityEntranceView>& type);

 private:
  using Icons = std::vector<BaseActivityIconView*>;

  void OnForeground();
  void UpdateEntrances();
  // Takes the icons that find a place in the column out of the others. Answers whether there are any.
  bool Fill(ActivityEntranceLocation location, const Engine::Node& column, Icons& others);
  void NoteLeftOut(Player::ActivityType type);
  void FitScreen(bool hasTopRow);
  static void PlaceIcons(const Engine::Node& column, int rows, float inwards);
  void PlayCollectAnim(Engine::Action finished);

  Engine::Ref<Engine::Node> _top, _left, _right;  // their children are the places for icons, in order
  Engine::Ref<Engine::Node> _waiting;             // inactive; holds the icons that have no place

  std::optional<ActivityEntranceController> _controller;
  Icons _icons;
  Engine::Vec2 _screen;      // that they are laid out for
  Engine::Vec2 _topPlace;    // of the top row in the design
  Engine::Vec2 _rightPlace;  // of the right column in the design, below the top row
  bool _isUpdateDue = false;
  std::set<Player::ActivityType> _leftOut;  // whose columns were full; the log tells of each once

  static inline Engine::Ref<ActivityEntranceView> _live;
};

}  // namespace Events
