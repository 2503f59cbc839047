/*
 * Prompts the player to repair one item and turns what its bubble reports into action. SetInfo
 * places the bubble over the item's picture, starts glow and hand as the config asks, and fades
 * the area in. From then on OnTrigger drives it: an opened label closes those of the other areas,
 * too few stars push the guide popup, and a payment starts the repair. The bubble is created at
 * the first SetInfo and reused by later ones.
 */
#include "story/scene/bubbles/InteractionArea.h"

#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"
#include "framework/popup/PopupManager.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/DataManager.h"
#include "story/core/MainStoryLog.h"
#include "story/entry/LockGuidePopupParam.h"
#include "uikit/input/TodayTouchZoom.h"
#include "uikit/screen/_Global.h"

namespace Story {

using App::MainStoryRepository;
using Engine::CanvasBox;
using Engine::GroupAlpha;
using Engine::Node;
using Engine::Tween;
using Engine::Vec2;
using Type = InteractionBubbleTriggerType;

void InteractionArea::SetInfo(int index, const InteractionConfig& config, const Node& scene, CanvasBox& itemRect,
                              Engine::SpriteView* glow) {
  _index = index;
  _interactionConfig = config;
  MainStoryLog::Log("InteractionArea: Init at " + std::to_string(index));
  const Engine::Corners4 corners = itemRect.WorldCorners();
  // Corners 0 and 2 lie opposite each other, so their mean is the middle; the bubble is a child of
  // this node and needs it in local coordinates.
  const Vec2 middle = Owner()->ToLocal((corners[0] + corners[2]) / 2);
  if (!_interactionBubble) InitBubble();

  auto* box = _interactionBubble->Owner()->Get<CanvasBox>();
  // A picture 200 wide in a scene scaled by 1.5 gets a bubble box 300 wide; X serves both axes.
  box->SetSize(itemRect.Size() * scene.LocalScale().X);
  _interactionBubble->Owner()->SetLocalPosition(middle);
  FitScreen();

  // After the placing, because the hand takes its position from the bubble.
  ShowGuide(glow);
  const bool isNeverGray =
      MainStoryRepository::ConfigProvider().ClientGameConfigBoolValue("story_scene_build_starlight_swicth", false);
  // The switch wins over the config: when it is on, the bubble stays coloured.
  _interactionBubble->RefreshGrayMode(!isNeverGray && config.BubbleGrayMode);
  TryShow();
  if (auto* zoom = itemRect.Owner()->Get<UiKit::TodayTouchZoom>()) zoom->SetEnabled(true);
}

void InteractionArea::InitBubble() {
  Node* bubble = Engine::Catalogue::Create("MainStory/Prefab/ScenePage/Interaction/InteractionBubble", Owner());
  bubble->SetFirstSibling();
  _interactionBubble = bubble->Get<InteractionBubble>();
  _interactionBubble->InitWithIndex(_index);
  _interactionBubble->SetTriggerCallback(Engine::Bind(this, &InteractionArea::OnTrigger));
}

void InteractionArea::FitScreen() {
  constexpr float PictureHeight = 2048;
  constexpr float LabelWidth = 270;  // pixels of the picture, as the bubble's place
  // Can be called from outside before SetInfo has made the bubble.
  if (!_interactionBubble) return;
  const Vec2 canvas = UiKit::_Global::CanvasSize();
  // Half the canvas width in picture pixels, the picture's height being fitted to the canvas. At
  // 1080 x 1920 it is 1080 * 2048 / 1920 / 2 = 576, so a bubble beyond x = 306 lacks the 270 to
  // its right and opens its label to the left.
  const float edge = canvas.X * PictureHeight / canvas.Y / 2;
  _interactionBubble->PutLabel(_interactionBubble->Owner()->LocalPosition().X > edge - LabelWidth);
}

// --- Glow and hand

void InteractionArea::ShowGuide(Engine::SpriteView* glow) {
  if (_interactionConfig.FlashImage && glow) {
    if (!_imageFlash) _imageFlash = std::make_unique<ImageFlash>(glow);
    _imageFlash->PlayAnim();
  } else if (_imageFlash) {
    _imageFlash->StopAnim();
  }
  if (_interactionConfig.GuideHand) {
    _guideHandAnim->SetAnimUI(_interactionBubble->Owner()->LocalPosition());
    _guideHandAnim->PlayAnim();
  } else {
    _guideHandAnim->Owner()->SetActive(false);
  }
}

void InteractionArea::PlayGuideAnim() {
  if (_interactionConfig.GuideHand) _guideHandAnim->PlayAnim();
  if (_imageFlash) _imageFlash->StopAnim();
}

void InteractionArea::StopGuideAnim() {
  if (_interactionConfig.GuideHand) _guideHandAnim->StopAnim();
  if (_imageFlash) _imageFlash->StopAnim();
}

void InteractionArea::TryShow() {
  Owner()->SetActive(true);
  Tween::Fade(*Owner()->Get<GroupAlpha>(), 1, 0.4f);
}

void InteractionArea::TryHide() {
  Tween::Fade(*Owner()->Get<GroupAlpha>(), 1, 1).OnComplete(Engine::Bind(Owner(), [area = Owner()] {
    area->SetActive(false);
  }));
}

// --- What the bubble tells

void InteractionArea::HideBubbleHint() {
  if (_interactionBubble) _interactionBubble->ResetAnimationAndDisableMask();
}

void InteractionArea::OnTrigger(Type type) {
  MainStoryLog::Log("InteractionArea: SetTriggerCallback  " + std::to_string(static_cast<int>(type)));
  switch (type) {
    case Type::HintShown:
      if (!_familyMember) break;
      for (const auto& [index, area] : *_familyMember) {
        // Its own label has just opened and must stay; for a bubble without an open label the call
        // does nothing.
        if (area && area != this) area->HideBubbleHint();
      }
      break;
    case Type::HintClose: break;
    case Type::Guide:
      // The first action runs right after the popup is pushed, the second is handed to the popup
      // for when it closes.
      ShowLockPopGuide(Engine::Bind(this, &InteractionArea::StopGuideAnim),
                       Engine::Bind(this, &InteractionArea::PlayGuideAnim));
      break;
    case Type::Fix:
      DataManager::Instance().PlayRepairAnim(_index);
      StopGuideAnim();
      TryHide();
      break;
  }
}

void InteractionArea::ShowLockPopGuide(const Engine::Action& showLockPopCb, Engine::Action closeLockCb) {
  MainStoryRepository::CoreProvider().PlayClickEffect(App::ClickSource::ItemLockArea);
  auto param = std::make_shared<LockGuidePopupParam>();
  param->SceneItemIndex = _index;
  Framework::PopupManager::Instance().Push("LockGuidePopup", param, std::move(closeLockCb));
  showLockPopCb();
}

void InteractionArea::Describe(Engine::TypeBuilder<InteractionArea>& type) {
  type.Members<&InteractionArea::_guideHandAnim>();
}

}  // namespace Story
