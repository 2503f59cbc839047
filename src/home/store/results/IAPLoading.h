#pragma once

#include "framework/popup/PopupBaseV2.h"
#include "framework/popup/PopupParam.h"

namespace Home {

// Keeps all touches away while the store works.
class IAPLoading : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<IAPLoading>& type) { type.Base<PopupBase>(); }
};

}  // namespace Home
