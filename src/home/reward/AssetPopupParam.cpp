/*
 * Gives each popup type its name, for code that turns text into the type or back.
 */
#include "home/reward/AssetPopupParam.h"

namespace Home {

// The parameter has no name because only its type matters: it picks this overload. A new popup
// type needs a row here as well.
const Engine::EnumNames<AssetsPopupType>& NamesOf(AssetsPopupType) {
  // Built at the first call and kept, so the returned reference stays valid.
  static const Engine::EnumNames<AssetsPopupType> names{{"None", AssetsPopupType::None},
                                                        {"AutoMatch", AssetsPopupType::AutoMatch},
                                                        {"OneAsset", AssetsPopupType::OneAsset},
                                                        {"MultiAssets", AssetsPopupType::MultiAssets},
                                                        {"RewardBox", AssetsPopupType::RewardBox},
                                                        {"AssetTip", AssetsPopupType::AssetTip},
                                                        {"AssetBubble", AssetsPopupType::AssetBubble}};
  return names;
}

}  // namespace Home
