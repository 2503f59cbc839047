/*
 * Finds the visible canvas and derives sizes from it and from the safe area ratios. Init has to
 * run first, since until then the size and the ratios are 0. After it, CanvasSize asks the found
 * box each time, or works from the design size if there is none.
 */
#include "uikit/screen/_Global.h"

#include "engine/base/Files.h"
#include "engine/device/DeviceProfile.h"
#include "engine/draw/CanvasBox.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "foundation/system/QVFAppInfo.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "uikit/screen/SafeAreaUtil.h"

namespace UiKit {

using Engine::CanvasBox;
using Engine::Node;
using Engine::Vec2;

namespace {

// Searches depth first, a node before its children. An inactive node is skipped together with
// everything below it.
Node* FindActive(const std::vector<Node*>& nodes, std::string_view name) {
  for (Node* node : nodes) {
    if (!node->ActiveInTree()) continue;
    if (node->Name() == name) return node;
    if (Node* found = FindActive(node->Children(), name)) return found;
  }
  return nullptr;
}

}  // namespace

void _Global::Init() {
  _isInited = true;
  // Cleared first, so that a repeated call doesn't keep a canvas that is no longer found.
  _root = nullptr;
  for (const Engine::Scene* scene : Engine::SceneLoader::Loaded()) {
    // The loop doesn't stop at a match: with several loaded scenes, the last one that has an
    // active "UIRoot" decides.
    if (const Node* root = FindActive(scene->Roots(), "UIRoot")) _root = root->Get<CanvasBox>();
  }
  _identifier = Foundation::QVFAppInfo::GetAppIdentifier();
  _productName = "Velmora";
}

Vec2 _Global::CanvasSize() {
  if (!_isInited) return {};
  return _root ? _root->Size() : Engine::ScreenBox::SizeFor({DesignWidth, DesignHeight});
}

float _Global::SafeTopRatioOriginal() { return _isInited ? SafeAreaUtil::GetSafeAreaInsetsRatio().top : 0; }

float _Global::SafeBottomRatio() { return _isInited ? SafeAreaUtil::GetSafeAreaInsetsRatio().bottom : 0; }

ScreenStyleTypeEnum _Global::GetScreenStyleTypeEnum() {
  // Worked out at the first call and then kept, so IsPad and Init must come before it. The order
  // matters: a long screen with a notch counts as Notch.
  static const ScreenStyleTypeEnum style = IsPad            ? ScreenStyleTypeEnum::Pad
                                           : IsNotch()      ? ScreenStyleTypeEnum::Notch
                                           : IsLongScreen() ? ScreenStyleTypeEnum::LongScreen
                                                            : ScreenStyleTypeEnum::Default;
  return style;
}

const std::string& _Global::resRoot() { return Framework::InfrastructureConfigMgr::Instance().ContentUrl(); }

std::string _Global::DataPath() { return Engine::Folders::Package().string(); }

float _Global::GetMRecADHeight() {
  // At 320 dpi this is 600 pixels; on a screen 2400 pixels high with a canvas height of 1920 that
  // makes 480 units.
  const float pixels = Engine::DeviceProfile::Current().ScreenDpi * 300 / 160;
  return pixels / SafeAreaUtil::GetScreenSize().Y * CanvasHeight();
}

}  // namespace UiKit
