#include "home/HomeComponents.h"

#include "engine/template/ComponentTypes.h"
#include "home/page/MultipleSourcesCoinTextView.h"
#include "home/reward/CommonRewardHomeProxy.h"

namespace Home {

void RegisterHomeComponents() {
  using Engine::ComponentTypes;
  ComponentTypes::Register<MultipleSourcesCoinTextView>("MultipleSourcesCoinTextView");
  ComponentTypes::Register<CommonRewardHomeProxyType1>("CommonRewardHomeProxyType1");
  ComponentTypes::Register<CommonRewardHomeProxyType2>("CommonRewardHomeProxyType2");
}

}  // namespace Home
