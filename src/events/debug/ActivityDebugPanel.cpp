/*
 * Fills a debug panel with the current cycle and the windows of two events, and adds typed amounts
 * of items to events. The texts are set when the panel is enabled and are not refreshed while it
 * stays open. The buttons all end in AddItems, which reads the number, hands it to Ferrule as an
 * action and then tells the home view.
 */
#include "events/debug/ActivityDebugPanel.h"

#include "engine/base/Invariant.h"
#include "foundation/events/EventBus.h"
#include "foundation/log/LogManager.h"
#include "home/page/HomeViewEvents.h"
#include "kit/features/IHomeFeatures.h"
#include "player/Ferrule.h"
#include "player/Request.h"

namespace Events {

using Foundation::DateTime;
using Player::ActivityType;

namespace {

std::string TextOf(const DateTime& time) { return time.ToText("yyyy-MM-dd HH:mm:ss"); }

std::string TextOf(const Player::LoopInfo& window) {
  return "StartTime: " + TextOf(window.StartTime) + " \nEndTime: " + TextOf(window.EndTime);
}

// Of the window that the event holds, if any.
std::string WindowOf(ActivityType type, const std::string& title) {
  // An event without info and one without a window both give an empty string, which clears the
  // text field instead of leaving an old window in it.
  const auto* info = Player::Request::GetInfo<Player::IInfo>(type);
  const auto window = info ? info->GetLoopInfo() : std::nullopt;
  return window ? title + "信息: \nLoopId: " + std::to_string(window->Id) + " \n" + TextOf(*window) + " \n" : "";
}

}  // namespace

void ActivityDebugPanel::OnEnabled() {
  const Player::LoopInfo cycle = Player::Request::GetBiWeeklyWeekInfo();
  const DateTime now = DateTime::Now();
  _infoText1->SetText(TextOf(cycle));
  // Counted from 1: on the day the cycle starts Days() is 0 and the text says day 1; two and a
  // half days after the start it says day 3.
  _infoText2->SetText("当前时间: " + TextOf(now) + " \n当前是28天循环中的第" +
                      std::to_string((now - cycle.StartTime).Days() + 1) + "天");
  _infoText3->SetText(WindowOf(ActivityType::GoldenCup, "GoldenCup"));
  _infoText4->SetText(WindowOf(ActivityType::FlowerFestival, "FlowerFestival"));
}

void ActivityDebugPanel::OnClickTilePass() {
  App::IHomeFeatures::Current().ShowCompletedPassStage();
  AddItems(ActivityType::TilePass, "TilePass");
}

// Further hunts get them while they run.
void ActivityDebugPanel::OnClickBountyTreasure() {
  AddItems(ActivityType::BountyTreasure, "BountyTreasure");
  // These three share the row "BountyTreasure", so one typed number goes in full to each of them
  // that is active: 5 typed with one active adds 5 to that one and 5 to the event above.
  for (const ActivityType hunt : {ActivityType::Ladder7, ActivityType::Ladder8, ActivityType::Ladder9}) {
    const auto* info = Player::Request::GetInfo<Player::IInfo>(hunt);
    if (info && info->GetState() == Player::ActivityState::Active) AddItems(hunt, "BountyTreasure");
  }
}

void ActivityDebugPanel::AddItems(ActivityType type, const char* row, int times) {
  const auto number = Engine::Invariant::ToInt(Text(row));
  // Tests whether a number could be read, not its value, so a typed 0 goes on to the action.
  if (!number) {
    Foundation::LogManager::LogInfo("请输入数字");
    return;
  }
  // With times 3, as for the flowers, a typed 5 adds 15. The trigger comes after the action, so
  // that its listeners find the new amounts.
  Player::Ferrule::DoAction("add_item_number", type, times * *number);
  Foundation::EventBus::Trigger(Home::HomeViewEvents::HomeViewShowEnable);
}

void ActivityDebugPanel::Describe(Engine::TypeBuilder<ActivityDebugPanel>& type) {
  using T = ActivityDebugPanel;
  type.Base<DebugPanel>();
  type.Members<&T::_infoText1, &T::_infoText2, &T::_infoText3, &T::_infoText4, &T::OnClickGoldenCup, &T::OnClickFlower,
               &T::OnClickTilePass, &T::OnClickBountyTreasure>();
}

}  // namespace Events
