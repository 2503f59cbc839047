#pragma once

#include "events/entrance/BaseActivityIconView.h"

namespace Events {

// Sells the end of the adverts at the first tap.
class RemoveAdIconView : public BaseActivityIconView {
 public:
  static void Describe(Engine::TypeBuilder<RemoveAdIconView>& type) { type.Base<BaseActivityIconView>(); }

 protected:
  void IconPressed() override;
};

}  // namespace Events
