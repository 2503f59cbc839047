/*
 * Keeps the coin text in step with the player's coins, as the Default source. FlyCoinView writes
 * its counting numbers to the same text as FlyAnim.
 */
#include "home/bars/MultipleSourcesCoinTextView.h"

#include "player/Ferrule.h"

using Player::Ferrule;

namespace Home {

namespace {
constexpr const char* Coins = "currency.current_coin";
}

void MultipleSourcesCoinTextView::Describe(Engine::TypeBuilder<MultipleSourcesCoinTextView>& type) {
  type.Members<&MultipleSourcesCoinTextView::_textMeshPro>();
}

void MultipleSourcesCoinTextView::OnCreated() {
  MultipleSourcesMono::OnCreated();
  // Shown once directly, so the text is filled before the first change arrives.
  ShowCoins();
  Ferrule::AddObserver(Coins, Bind(this, &MultipleSourcesCoinTextView::ShowCoins));
}

void MultipleSourcesCoinTextView::OnDestroyed() {
  // Removed before the base class is torn down.
  Ferrule::RemoveObserver(Coins, Bind(this, &MultipleSourcesCoinTextView::ShowCoins));
  MultipleSourcesMono::OnDestroyed();
}

void MultipleSourcesCoinTextView::ForceUpdateIgnoreSource(const std::string& text) {
  // Writes straight to the text, past the sources.
  if (_textMeshPro) _textMeshPro->SetText(text);
}

void MultipleSourcesCoinTextView::ShowCoins() {
  UpdateFromSource(std::to_string(Ferrule::RootAttr().currency.current_coin.Get()), Framework::ChangeSource::Default);
}

}  // namespace Home
