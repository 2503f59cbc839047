#pragma once

#include "engine/text/TextView.h"
#include "framework/component/MultipleSourcesMono.h"

namespace Home {

// The player's coins. Animations that hold it count by themselves; when they let go it shows the truth again.
class MultipleSourcesCoinTextView : public Framework::MultipleSourcesMono<std::string> {
 public:
  void OnCreated() override;
  void OnDestroyed() override;
  void ForceUpdateIgnoreSource(const std::string& text) override;
  void ShowCoins();  // as they are now, unless an animation holds the number

  static void Describe(Engine::TypeBuilder<MultipleSourcesCoinTextView>& type);

 private:
  Engine::Ref<Engine::TextView> _textMeshPro;
};

}  // namespace Home
