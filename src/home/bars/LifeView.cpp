/*
 * Shows the player's lives from the data in Ferrule. Sync asks both life managers to compare with
 * the server, and their OnRefresh leads back to Refresh, which redraws the whole view. A change of
 * the unlimited end time takes the same way round, through the limitless manager.
 */
#include "home/bars/LifeView.h"

#include "home/lives/LifeLimitlessManager.h"
#include "home/lives/LifeRecoverMananger.h"
#include "home/page/HomeViewHelper.h"
#include "player/Ferrule.h"

using Player::Ferrule;

namespace Home {

namespace {
constexpr const char* UnlimitedEnd = "life.unlimited_end_timestamp";
}

void LifeView::OnCreated() {
  LifeRecoverMananger::Instance()->OnRefresh.Add(Bind(this, &LifeView::Refresh));
  LifeLimitlessManager::Instance()->OnRefresh.Add(Bind(this, &LifeView::Refresh));
  Ferrule::AddObserver(UnlimitedEnd, Bind(this, &LifeView::OnUnlimitedEndChanged));
  Refresh();
}

// Names the same path, object and method as in OnCreated, so that the observer added there is the
// one removed.
void LifeView::OnDestroyed() { Ferrule::RemoveObserver(UnlimitedEnd, Bind(this, &LifeView::OnUnlimitedEndChanged)); }

void LifeView::Sync() {
  LifeRecoverMananger::Instance()->SyncServer();
  LifeLimitlessManager::Instance()->SyncServer();
}

void LifeView::Refresh() {
  const auto& life = Ferrule::RootAttr().life;
  const bool isUnlimited = life.state == Player::LifeState::Unlimited;
  _unlimited->SetActive(isUnlimited);
  _number->Owner()->SetActive(!isUnlimited);
  _number->SetText(std::to_string(life.current_life.Get()));
  // The plus appears only while a life can be added: neither unlimited nor full. The time then
  // moves to its place beside it.
  const bool hasPlus = !isUnlimited && !LifeRecoverMananger::Instance()->IsLifeFull();
  _plus->SetActive(hasPlus);
  _time->Owner()->SetLocalPosition({hasPlus ? _besidePlus : _alone, 0});
  _time->SetText(isUnlimited ? LifeLimitlessManager::GetLimitedLifeShowString()
                             : LifeRecoverMananger::GetLifeShowString());
}

void LifeView::OnClick() {
  // Refresh goes along as the action, so the view can catch up after the request.
  HomeViewHelper::DoAskToBuyLife(NoMoreSpacePopupTitleType::RefillLife, Bind(this, &LifeView::Refresh));
}

void LifeView::OnUnlimitedEndChanged() { LifeLimitlessManager::Instance()->SyncServer(); }

void LifeView::Describe(Engine::TypeBuilder<LifeView>& type) {
  using T = LifeView;
  type.Members<&T::_number, &T::_time, &T::_plus, &T::_unlimited, &T::_besidePlus, &T::_alone, &T::OnClick>();
}

}  // namespace Home
