/*
 * Checks the icons of the events on the home page and the chain of steps the page runs when the
 * player returns. The icons are compared with the table that orders them, and measured against
 * each other and the story icon in windows of several shapes. To watch or disturb the steps, small
 * implementations of the game's interfaces make themselves the current ones. Screen size, places
 * and popup templates belong to the shared game, so tests that change them put them back.
 */
#include <set>

#include "EventScreensFixture.h"
#include "engine/draw/Shapes.h"
#include "engine/draw/SpriteView.h"
#include "engine/input/BoxArea.h"
#include "events/entrance/ActivityCollectAnimView.h"
#include "events/entrance/ActivityEntranceController.h"
#include "kit/features/IEventFeatures.h"
#include "kit/features/IStoryFeatures.h"
#include "kit/popups/PopupTemplatePathProvider.h"
#include "support/FaultRecorder.h"

using Events::ActivityEntranceLocation;
using Events::BaseActivityIconView;

namespace {

// Hears when the page has shown everything up to its last steps.
struct LastStep : App::IEventFeatures {
  // The former object is fetched before this one takes its place, so calls can be passed on and
  // the destructor can restore it.
  LastStep() : _events(Current()) { SetCurrent(this); }
  ~LastStep() override { SetCurrent(&_events); }
  void UpdateEntrances() override { _events.UpdateEntrances(); }
  // Finishes at once, so the page goes on. The count tells whether the chain came this far, and
  // how often.
  void TryToShowUserSurvey(Engine::Action finished) override {
    ++Asked;
    finished();
  }
  int Asked = 0;

 private:
  IEventFeatures& _events;
};

// The page asks it in its first step.
struct FirstStep : App::IStoryFeatures {
  FirstStep() { SetCurrent(this); }
  // Without the call to finished the page would wait in this step.
  void FlyStarsToIcon(Engine::Action finished) override {
    Asked();
    finished();
  }
  // Must be set before the page comes home, as calling an empty std::function throws.
  std::function<void()> Asked;
};

// Makes opening a popup fail with an exception that carries the name of its class.
struct NoTemplates : Framework::ITemplatePathProvider {
  std::string GetTemplatePath(const std::string& popupClass) override { throw std::runtime_error(popupClass); }
};

// Events whose rules did not start.
struct BrokenEvents : Player::ILiveEvents {
  // FindInfo alone is passed on, so an event's information is still found while the rest of the
  // interface gives its default answers.
  BrokenEvents() : _events(Current()) { SetCurrent(this); }
  ~BrokenEvents() override { SetCurrent(&_events); }
  Player::IInfo* FindInfo(Player::ActivityType type) override { return _events.FindInfo(type); }

 private:
  ILiveEvents& _events;
};

}  // namespace

class EntranceTest : public EventScreensTest {
 protected:
  static std::vector<Player::ActivityType> TypesOf(const std::vector<BaseActivityIconView*>& icons) {
    std::vector<Player::ActivityType> types;
    for (const BaseActivityIconView* icon : icons) types.push_back(icon->GetActivityType());
    return types;
  }
};

TEST_F(EntranceTest, IconsStandInTheTablesOrderWithoutGaps) {
  const Events::ActivityEntranceController table;
  const auto& events = *Engine::Things::Find("HomeView/Events");
  for (const auto& [day, hour] : {std::pair(1, 9), {5, 9}, {9, 1}, {11, 9}, {14, 1}}) {
    GoTo(day, hour);
    ComeHome();
    std::map<Player::ActivityType, bool> isEnabled;
    for (auto* icon : events.GetAllInChildren<BaseActivityIconView>(true)) {
      isEnabled[icon->GetActivityType()] = icon->IconEnabled();
    }
    for (const auto& [name, location] : {std::pair("Top", ActivityEntranceLocation::Top),
                                         {"Left", ActivityEntranceLocation::Left},
                                         {"Right", ActivityEntranceLocation::Right}}) {
      const auto icons = events.Find(name)->GetAllInChildren<BaseActivityIconView>();
      auto expected = table.GetActivities(location);
      // A type without an icon reads as false here and drops out of the expected list, while the
      // table's order is kept.
      std::erase_if(expected, [&](Player::ActivityType type) { return !isEnabled[type]; });
      EXPECT_EQ(TypesOf(icons), expected) << name << " on day " << day;
      // Each icon sits in a place of its own. The index of that place equals the icon's number
      // only if the places are filled from the first on.
      for (size_t i = 0; i < icons.size(); ++i) EXPECT_EQ(icons[i]->Owner()->Parent()->SiblingIndex(), i);
    }
  }
}

TEST_F(EntranceTest, IconsAreLegibleAndLieApartInWindowsOfEveryShape) {
  using Engine::Rect;
  // Offers bring icons of their own, which makes the page fuller.
  SetHasBought(false);
  for (const auto& [width, height] :
       {std::pair(960, 1030), {1000, 1000}, {1536, 2048}, {1600, 900}, {1080, 1920}, {1170, 2532}}) {
    Engine::Screen::Instance().SetPixelSize(width, height);
    for (const int day : {1, 5, 9, 11, 17}) {
      SCOPED_TRACE(std::to_string(width) + " x " + std::to_string(height) + " on day " + std::to_string(day));
      GoTo(day, 12);
      ComeHome();
      SeeWhatOpens();
      const Engine::Node& story = *Engine::Things::Find("StoryIcon/Icon/Ring");
      // Half the ring's width in the world, as its picture may be scaled.
      const float radius = story.Get<Engine::SpriteView>()->Size().X / 2 * story.WorldScale().X;
      std::vector<Rect> others;
      for (const auto* icon : Engine::Things::Find("HomeView/Events")->GetAllInChildren<BaseActivityIconView>()) {
        const Engine::Node& node = *icon->Owner();
        // Icons may shrink to fit a window, but not below this scale.
        EXPECT_GE(node.WorldScale().X, 0.69f);
        const Rect area = Engine::BoundsOf(CornersOf(node.Get<Engine::BoxArea>()->LocalRect(), node.World()));
        const Engine::Vec2 middle = story.WorldPosition();
        // Clamping gives the point of the area nearest to the ring's middle. With an area from 2
        // to 4, a middle at 1 gives 2 and one at 3 stays 3. If even this point lies farther off
        // than the radius, ring and icon do not touch.
        const Engine::Vec2 nearest{std::clamp(middle.X, area.X, area.Right()),
                                   std::clamp(middle.Y, area.Y, area.Top())};
        EXPECT_GT(Engine::Vec2::Distance(middle, nearest), radius) << node.Name();
        // Compares with the areas gathered so far, so each pair is tested once.
        for (const Rect& other : others) EXPECT_FALSE(area.Overlaps(other)) << node.Name();
        others.push_back(area);
      }
      // With fewer icons the checks above would prove little.
      EXPECT_GT(others.size(), 2u);
    }
  }
  // The screen is shared, so later tests need the usual size again.
  Engine::Screen::Instance().SetPixelSize(1170, 2532);
}

TEST_F(EntranceTest, WhatAnIconHasCollectedNeverLiesOnAnotherOne) {
  SetHasBought(false);
  Engine::Screen::Instance().SetPixelSize(960, 1030);  // some icons stand side by side
  int seen = 0;
  for (const int day : {1, 5, 9, 11, 17}) {
    GoTo(day, 12);
    WinLevels(2);
    ComeHome();
    std::set<std::string> first;  // an offer may come while things fly already
    for (int frame = 0; frame < 60; ++frame) {
      Run(0.05);
      const auto icons = Engine::Things::Find("HomeView/Events")->GetAllInChildren<BaseActivityIconView>();
      for (const auto* icon : icons) {
        // This needs a loop of its own: the names must be complete before the first flight is
        // compared with them.
        if (frame == 0) first.insert(icon->Owner()->Name());
      }
      for (const auto* icon : icons) {
        for (const auto* flight : icon->Owner()->GetAllInChildren<Events::ActivityCollectAnimView>()) {
          ++seen;
          for (const auto* other : icons) {
            const auto& area = *other->Owner()->Get<Engine::BoxArea>();
            // The flight's position is brought into the other icon's own coordinates, where its
            // touch area is given.
            const bool isOnIt = area.LocalRect().Contains(other->Owner()->ToLocal(flight->Owner()->WorldPosition()));
            // A flight may pass over its own icon, and over one that was not there in the first
            // frame.
            EXPECT_TRUE(!isOnIt || other == icon || !first.contains(other->Owner()->Name()))
                << icon->Owner()->Name() << " on " << other->Owner()->Name();
          }
        }
      }
    }
    SeeWhatOpens();
  }
  // Had nothing flown, the loops would have passed without checking anything.
  EXPECT_GT(seen, 20);
  Engine::Screen::Instance().SetPixelSize(1170, 2532);
}

TEST_F(EntranceTest, AnIconTooManyIsNamedInTheLog) {
  const TestSupport::FaultRecorder log;
  Engine::Node& left = *Engine::Things::Find("HomeView/Events/Left");
  std::vector<Engine::Node*> places;
  // All places but the first are moved out of the column. Two events are due on that day, so the
  // pass takes the one left and the cup finds none.
  while (left.ChildCount() > 1) {
    places.insert(places.begin(), left.Child(1));
    places.front()->SetParent(left.Parent(), false);
  }
  GoTo(1, 9);  // the pass and the cup
  ComeHome();
  EXPECT_THAT(log.Faults(), testing::Contains(testing::HasSubstr("no place left for the icon of GoldenCup")));
  EXPECT_TRUE(IsThere("TilePass"));
  EXPECT_FALSE(IsThere("GoldenCup"));
  for (Engine::Node* place : places) place->SetParent(&left, false);
}

TEST_F(EntranceTest, EventsKnowOfTheReturnBeforeTheFirstStep) {
  // Moving the clock is not enough to open the cup; the state changes when the page comes home.
  EXPECT_EQ(StateOf(Type::GoldenCup), State::NotEnable);
  GoTo(1, 9);
  FirstStep step;
  std::vector<State> seen;
  step.Asked = [&] { seen.push_back(StateOf(Type::GoldenCup)); };
  ComeHome();
  Run(1);
  // One entry means the step was asked once, and CanJoin that the events had been told before it.
  EXPECT_THAT(seen, testing::ElementsAre(State::CanJoin));
}

// Whatever an event has to show, and whatever happens to it meanwhile, each step of the page ends, and ends once.
TEST_F(EntranceTest, ThePageNeverStaysBlocked) {
  auto& popups = Framework::PopupManager::Instance();
  NoTemplates none;
  // Static, because the popup manager goes on using it after this test has ended.
  static App::PopupTemplatePathProvider all;
  std::optional<BrokenEvents> broken;
  Engine::Node* const places[] = {Engine::Things::Find("HomeView/Events/Top"),
                                  Engine::Things::Find("HomeView/Events/Left")};
  // Each cause is called before each frame with its number. Some act once, in frame 0, others in
  // all frames, and the icons are hidden in frame 2 and back in frame 3.
  const std::pair<const char*, std::function<void(int)>> troubles[] = {
      {"none", [](int) {}},
      {"popups are closed at once", [&](int) { popups.PopAll(); }},
      {"popups have no template", [&](int frame) { frame == 0 ? popups.Init(&none) : void(); }},
      {"icons are hidden meanwhile",
       [&](int frame) {
         for (Engine::Node* place : places) place->SetActive(frame != 2);
       }},
      {"events have no rules", [&](int frame) { frame == 0 ? void(broken.emplace()) : void(); }},
  };
  LastStep last;
  for (const int day : {1, 3, 5, 9, 11, 14, 17, 20}) {
    for (const auto& [trouble, cause] : troubles) {
      SCOPED_TRACE(std::to_string(day) + ": " + trouble);
      GoTo(day, 12);
      SetHasBought(false);
      WinLevels(2);
      last.Asked = 0;
      ComeHome();
      for (int frame = 0; frame < 100; ++frame) {
        cause(frame);
        Run(0.2);
        // Once a second whatever waits for the player is closed, as a popup left open would hold
        // up the page.
        if (frame % 5 == 4) popups.PopAll();
      }
      // Zero would mean that a step never ended, two that one ended twice.
      EXPECT_EQ(last.Asked, 1);
      EXPECT_FALSE(IsBlocked());
      // The usual templates and rules must be back before the next trouble, or two would act
      // together.
      popups.Init(&all);
      broken.reset();
    }
  }
}
