/*
 * Makes a bar taller by the system's margin at its edge, once, when the component starts. The
 * margin is added to the present height and position, so a second run would add it again.
 */
#include "uikit/screen/SafeAreaAdapter.h"

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Node.h"
#include "uikit/screen/SafeAreaUtil.h"
#include "uikit/screen/_Global.h"

namespace UiKit {

const Engine::EnumNames<SafeAreaAdapterLocation>& NamesOf(SafeAreaAdapterLocation) {
  static const Engine::EnumNames<SafeAreaAdapterLocation> names{{"Bottom", SafeAreaAdapterLocation::Bottom},
                                                                {"Top", SafeAreaAdapterLocation::Top}};
  return names;
}

void SafeAreaAdapter::OnStart() {
  const auto insets = SafeAreaUtil::GetSafeAreaInsetsRatio();
  const bool isTop = location == SafeAreaAdapterLocation::Top;
  // Takes the whole top inset, not the reduced SafeTop. The canvas height is 0 before
  // _Global::Init, which would leave the bar unchanged. A ratio of 0.054 on a height of 2000 gives
  // 108.
  const float margin = (isTop ? insets.top : insets.bottom) * _Global::CanvasHeight();
  auto* box = Owner()->GetOrAdd<Engine::CanvasBox>();
  if (needReposition) Owner()->SetLocalPosition(Owner()->LocalPosition() + Engine::Vec2{0, isTop ? margin : -margin});
  box->SetHeight(box->Size().Y + margin);
}

void SafeAreaAdapter::Describe(Engine::TypeBuilder<SafeAreaAdapter>& type) {
  type.Members<&SafeAreaAdapter::location, &SafeAreaAdapter::needReposition>();
}

}  // namespace UiKit
