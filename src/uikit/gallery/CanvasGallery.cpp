/*
 * Turns the children of one node into pages with tabs. At the start it copies a template tab for
 * each section, spreads the copies in a centred row and opens the first section; a click on a tab
 * then shows its section and hides the others.
 */
#include "uikit/gallery/CanvasGallery.h"

#include <algorithm>

#include "engine/scene/SceneLoader.h"
#include "engine/text/TextView.h"
#include "framework/component/UiButton.h"
#include "uikit/screen/_Global.h"

namespace UiKit {

using Engine::Node;

void CanvasGallery::OnStart() {
  constexpr float WidestTab = 260;
  _Global::Init();
  const int count = _sections->ChildCount();
  // Tabs shrink once they no longer fit side by side; max keeps an empty screen from dividing by
  // zero.
  const float width = std::min(WidestTab, _Global::DesignWidth / static_cast<float>(std::max(count, 1)));
  for (int i = 0; i < count; ++i) {
    const Node* section = _sections->Child(i);
    Node* tab = _tab->Copy(_tab->Parent());
    tab->SetName(section->Name() + " tab");
    // Three tabs of width 200 stand at -200, 0 and 200.
    tab->SetLocalPosition({(static_cast<float>(i) - static_cast<float>(count - 1) / 2) * width, 0});
    tab->SetLocalScale(_tab->LocalScale() * (width / WidestTab));
    tab->GetInChildren<Engine::TextView>()->SetText(section->Name());
    tab->Get<Framework::UiButton>()->OnClick = Engine::Bind(this, [this, section] { Show(section); });
  }
  _tab->SetActive(false);
  if (count > 0) Show(_sections->Child(0));
}

void CanvasGallery::Show(const Node* section) {
  for (Node* each : _sections->Children()) each->SetActive(each == section);
}

void CanvasGallery::OnBackClicked() { Engine::SceneLoader::Load("Gallery"); }

void CanvasGallery::Describe(Engine::TypeBuilder<CanvasGallery>& type) {
  using T = CanvasGallery;
  type.Members<&T::_sections, &T::_tab, &T::OnBackClicked>();
}

}  // namespace UiKit
