/*
 * Sets a plate's width from its text in each late update and leaves its height alone.
 */
#include "framework/layout/TextPlate.h"

#include <algorithm>

#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"

namespace Framework {

void TextPlate::OnLateUpdate() {
  auto* plate = Owner()->Get<Engine::SpriteView>();
  // With the defaults, a text 5 wide gives 6.9, while 2 is raised to 5.6 and 7 is cut to 7.8.
  // _least must not exceed _most.
  const float width = std::clamp(_text->LocalBounds().Width + _margin, _least, _most);
  if (width != plate->Size().X) plate->SetSize({width, plate->Size().Y});
}

void TextPlate::Describe(Engine::TypeBuilder<TextPlate>& type) {
  using T = TextPlate;
  type.Members<&T::_text, &T::_margin, &T::_least, &T::_most>();
}

}  // namespace Framework
