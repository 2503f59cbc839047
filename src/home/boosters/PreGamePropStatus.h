#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"
#include "foundation/events/EventParam.h"
#include "home/boosters/PreGamePropMeta.h"

namespace Home {

// The badge of a booster: chosen, unlimited, how many there are, or a plus to buy some.
class PreGamePropStatus : public Engine::Component {
 public:
  void UpdateUi(bool isSelected, const PreGamePropMeta& meta);
  void Release();

  void OnDestroyed() override { Release(); }
  static void Describe(Engine::TypeBuilder<PreGamePropStatus>& type);

 private:
  void OnIapBuySuccess(const Foundation::EventParam*) { Refresh(); }
  void Refresh();

  Engine::Ref<Engine::Node> _bgSelected;  // behind every sign but the number
  Engine::Ref<Engine::SpriteView> _bgUnselected;
  Engine::Ref<Engine::Node> _statusSelected;
  Engine::Ref<Engine::Node> _statusUnLimit;
  Engine::Ref<Engine::Node> _statusAdd;
  Engine::Ref<Engine::TextView> _textNumber;
  const PreGamePropMeta* _meta = nullptr;
  bool _isSelected = false;
};

}  // namespace Home
