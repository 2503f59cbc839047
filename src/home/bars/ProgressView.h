#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"

namespace Home {

// A bar that fills from the left, with the numbers on it.
class ProgressView : public Engine::Component {
 public:
  void SetProgress(float cur, int max);  // the numbers are whole ones

  static void Describe(Engine::TypeBuilder<ProgressView>& type);

 private:
  Engine::Ref<Engine::TextView> _text;
  Engine::Ref<Engine::SpriteView> _fill;  // as wide in the template as the full bar, and centred in it
  Engine::Vec2 _fullSize;
};

}  // namespace Home
