#pragma once

#include "engine/text/TextView.h"
#include "framework/component/MultipleSourcesMono.h"

namespace Home {

// The number of stars. New ones show when they have flown in.
class StarViewText : public Framework::MultipleSourcesMono<std::string> {
 public:
  bool isInit = true;  // until the first redraw after it was created: the number stands there already

  void OnCreated() override;
  void ForceUpdateIgnoreSource(const std::string& text) override;
  void UpdateIcon();
  int ShownCount() const { return _shownCount; }

  static void Describe(Engine::TypeBuilder<StarViewText>& type);

 private:
  Engine::Ref<Engine::TextView> _numText;
  int _shownCount = 0;
};

}  // namespace Home
