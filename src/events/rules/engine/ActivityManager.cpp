/*
 * Owns the systems of the live events and passes what happens in the game on to those that care
 * for it. Init builds them from the table of activities; after that the update methods go through
 * Tell, which picks the systems by the hook that they derive. Tell and Tick run each event under a
 * guard of its own, so a throw in one does not cost the next its turn. The lookups and the
 * questions about products read the same map.
 */
#include "events/rules/engine/ActivityManager.h"

#include "events/rules/engine/ActivityBiweeklyLoopManager.h"
#include "events/rules/engine/ActivityInfoConfig.h"
#include "events/rules/engine/WindowedSystem.h"
#include "foundation/log/LogManager.h"
#include "foundation/timer/GrandTickTimer.h"
#include "player/Ferrule.h"
#include "player/product/FerruleProductController.h"

namespace Events {

using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;
using Player::ActivityType;

namespace {

std::string NameOf(ActivityType type) { return Engine::ValueTraits<ActivityType>::ToValue(type).AsText(); }

template <class Work>
bool Guard(ActivityType type, const char* what, Work&& work) {
  return LogManager::Guard(NameOf(type) + what, LogModules::Activity, FatalLevel::P1, std::forward<Work>(work));
}

}  // namespace

template <class Hook, class Call>
void ActivityManager::Tell(Call call) {
  for (const auto& [type, system] : _systems) {
    // The hooks are bases apart from ActivitySystem, so only a cast at run time finds them; an
    // event without the hook gives null and is passed over.
    if (auto* hook = dynamic_cast<Hook*>(system.get())) {
      Guard(type, " failed", [&] { call(*hook); });
    }
  }
}

void ActivityManager::Init() {
  _systems.Clear();
  for (const Activity& activity : ActivityInfoConfig::GetActivities()) {
    Guard(activity.Type, " did not start", [&] {
      // Made inside the guard because reading the loops can throw. The event then gets no system,
      // and the lookups give null for it.
      ActivityMeta meta(activity.Type);
      if (!meta.IsConfigured()) {
        // This leaves only the lambda: the loop goes on with the next activity.
        if (activity.IsOptional) return;
        LogManager::LogFatal("ActivityManager init Meta not found " + NameOf(activity.Type), nullptr,
                             LogModules::Activity, FatalLevel::P1);
      }
      auto system = activity.MakeSystem(std::move(meta));
      system->Init();
      // Kept only after Init has succeeded, so a system that throws there is dropped and told
      // nothing. During its own Init, FindSystem does not find it yet.
      _systems.Set(activity.Type, std::move(system));
    });
  }
  Foundation::GrandTickTimer::Instance().AddCallback(Foundation::TimerCallbackType::Data,
                                                     Engine::Bind(this, &ActivityManager::Tick));
}

void ActivityManager::Tick(Foundation::DateTime now) {
  // The cycle goes first, so its listeners know of a new one before the events get their tick.
  ActivityBiweeklyLoopManager::Instance().Tick(now);
  bool isChanged = false;
  for (const auto& [type, system] : _systems) {
    // With |= each system gets its tick, even after an earlier one has reported a change.
    Guard(type, " failed", [&] { isChanged |= system->Tick(now); });
  }
  // No named action follows for certain, and what has been reported must not happen again after a kill.
  if (isChanged) LogManager::Guard("not saved", LogModules::Activity, FatalLevel::P1, Player::Ferrule::Save);
}

void ActivityManager::TryUpdateInfo() {
  // WindowedSystem itself serves as the hook here, so events without windows are left alone.
  Tell<WindowedSystem>([](WindowedSystem& system) { system.GetInfo().UpdateState(); });
}

void ActivityManager::TryJoinActivities() {
  Tell<WindowedSystem>([](WindowedSystem& system) {
    if (system.GetInfo().GetPolicy().JoinsByWonLevel) system.GetInfo().TryJoin();
  });
}

void ActivityManager::UpdateByLevelPass(const Player::LevelPassUpdateModel& model) {
  Tell<ILevelPassUpdate>([&](ILevelPassUpdate& event) { event.UpdateByLevelPass(model); });
}

void ActivityManager::UpdateByBuyProduct(const Player::FerruleProduct& product) {
  Tell<IBuyProductUpdate>([&](IBuyProductUpdate& event) { event.UpdateByBuyProduct(product); });
}

void ActivityManager::UpdateByOpenActivityPopup(ActivityType type) {
  // Opening the popup of another type is told to nobody. For these four, each event with the hook
  // hears of it, not just the one opened, so the type goes along for it to compare.
  const bool isTold = type == ActivityType::FlowerFestival || type == ActivityType::GoldenCup ||
                      type == ActivityType::WaterRace || type == ActivityType::WeekendDeal;
  if (!isTold) return;
  Tell<IOpenActivityPopupUpdate>([&](IOpenActivityPopupUpdate& event) { event.UpdateByOpenActivityPopup(type); });
}

void ActivityManager::UpdateByBackToHome() {
  Tell<IBackToHomeUpdate>([](IBackToHomeUpdate& event) { event.UpdateByBackToHome(); });
}

void ActivityManager::UpdateByStorySceneFinished(int finishedSceneCount) {
  Tell<IStorySceneFinishedUpdate>(
      [&](IStorySceneFinishedUpdate& event) { event.UpdateByStoryFinished(finishedSceneCount); });
}

void ActivityManager::UpdateBySurveyDownloadFinished(int surveyId) {
  Tell<IUserSurveyUpdate>([&](IUserSurveyUpdate& event) { event.UpdateByUserSurveyDownloadFinish(surveyId); });
}

void ActivityManager::UpdateBySurveyQuestionFinished(int surveyId, int finished, int total) {
  Tell<IUserSurveyUpdate>([&](IUserSurveyUpdate& event) { event.UpdateByQuestionFinished(surveyId, finished, total); });
}

void ActivityManager::UpdateBySurveyError(int surveyId) {
  Tell<IUserSurveyUpdate>([&](IUserSurveyUpdate& event) { event.UpdateByUserSurveyError(surveyId); });
}

Player::ISystem* ActivityManager::FindSystem(ActivityType type) {
  const auto* system = _systems.Find(type);
  // The map keeps ownership: the pointer is good only until Init clears the systems.
  return system ? system->get() : nullptr;
}

Player::IInfo* ActivityManager::FindInfo(ActivityType type) {
  const auto* system = _systems.Find(type);
  if (!system) return nullptr;
  ActivityInfo& info = (*system)->GetInfo();
  // FindSystem makes no such test, so an event can have a system there and still no info here.
  return info.GetMeta().IsConfigured() ? &info : nullptr;
}

Engine::OrderedMap<ActivityType, Player::IInfo*> ActivityManager::GetAllInfos() {
  Engine::OrderedMap<ActivityType, Player::IInfo*> infos;
  for (const auto& [type, system] : _systems) {
    if (auto* info = FindInfo(type)) infos.Set(type, info);
  }
  return infos;
}

const IActivityProduct* ActivityManager::FindSeller(const std::string& productId) const {
  for (const auto& [type, system] : _systems) {
    const auto* seller = dynamic_cast<const IActivityProduct*>(system.get());
    // The first event in order that claims the product is the seller, so two events should not
    // claim the same id.
    if (seller && seller->IsThisActivityProduct(productId)) return seller;
  }
  return nullptr;
}

bool ActivityManager::GetActivityProductCanBuy(const std::string& productId) {
  const auto* seller = FindSeller(productId);
  // A product that no event claims is not held back here.
  return !seller || seller->CanBuyActivityProduct(productId);
}

bool ActivityManager::CanTakePayment(const std::string& productId) {
  if (const auto* seller = FindSeller(productId)) return seller->CanTakePayment(productId);
  // What others than events sell gives a reward. Without one, or without its event, it would be nothing for the money.
  const auto* product = Player::FerruleProductController::FindFerruleProduct(productId);
  // An id without a product is let through as well; a known product that no event sells passes
  // only if its type is GiveReward.
  return !product || product->Type == Player::IapType::GiveReward;
}

Player::LoopInfo ActivityManager::GetActivityBiweeklyLoopInfo() {
  // Worked out from the clock, not from the cycle told last, so it can be ahead of the listeners
  // until the next tick.
  return ActivityBiweeklyLoopManager::CurrentLoopInfo();
}

}  // namespace Events
