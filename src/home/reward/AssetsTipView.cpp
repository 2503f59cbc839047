/*
 * Keeps the first view that starts as the shared instance; a later one changes nothing while that
 * lives.
 */
#include "home/reward/AssetsTipView.h"

namespace Home {

void AssetsTipView::OnStart() {
  if (_instance) return;
  Owner()->Keep();
  _instance = this;
}

void AssetsTipView::Describe(Engine::TypeBuilder<AssetsTipView>& type) { type.Members<&AssetsTipView::_assetsPopup>(); }

}  // namespace Home
