/*
 * Plays the flight of a repaired item as one sequence made of four parts that start together: two
 * lights, a ring and the item itself. SetUI must come first: it converts the destination, stores
 * size and target, and resets the pictures to their starting state. ShowFinishAnim then builds the
 * tweens from these values. Arrive and Leave are called from within the item's part; Arrive
 * borrows the target's pivot and position, and Leave gives them back.
 */
#include "story/scene/items/RepairAnim.h"

#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "story/core/DataManager.h"

namespace Story {

using Engine::CanvasBox;
using Engine::Ease;
using Engine::Node;
using Engine::Sequence;
using Engine::Tween;
using Engine::Vec2;

namespace {

Vec2 PlaceIn(const Node& parent, Vec2 pixel) { return parent.ToLocal(Engine::Screen::Instance().ToWorld(pixel)); }

}  // namespace

void RepairAnim::SetUI(Vec2 endScreenPos, Vec2 endSize, CanvasBox* targetRect) {
  _endScreenPos = endScreenPos;
  // The flight tweens a local position, so the pixel is converted into the space of the item's
  // parent.
  _endPos = PlaceIn(*_repairObjectRect->Owner()->Parent(), endScreenPos);
  _lastSize = endSize;
  _targetRect = targetRect;
  SetUIStartUI();
}

void RepairAnim::SetUIStartUI() {
  const auto& data = DataManager::Instance();
  // Without a resource the size and texture set in the template stay as they are.
  if (data.Resource()) {
    const auto item = data.Resource()->ItemAfter(data.GetCurrentScene()->GetUnFinishIndex());
    if (item.Meta) _repairObjectRect->SetSize(Vec2(item.Meta->width, item.Meta->height));
    _repairObjectImg->SetTexture(item.Texture2D);
  }
  _endParticleSystem->Owner()->SetLocalPosition(_endPos);
  _repairObjectImg->SetColor({1, 1, 1, 1});
  // The item and the lights start at scale 0, from which the tweens of ShowFinishAnim let them
  // grow.
  _repairObjectRect->Owner()->SetLocalScale(0);
  for (const auto& light : {_backLightImage, _centerLightImage, _ringImage}) {
    light->SetAlpha(1);
    light->Owner()->SetLocalScale(0);
    light->Owner()->SetLocalRotation(0);
  }
}

void RepairAnim::ShowFinishAnim(const Engine::Action& onFadeComplete, Engine::Action onComplete,
                                Engine::Action onMoveComplete) {
  Owner()->SetActive(true);
  Tween::Fade(*_canvasGroup, 1, 0.3f);
  // Ends a run still in progress, so that two sequences do not move the same nodes.
  _sequence.Kill();
  if (onFadeComplete) onFadeComplete();
  Sequence sequence;
  // The parts run side by side, so the item's part, the longest, decides when onComplete is
  // called.
  sequence.Insert(0, CenterLight()).Insert(0, BackLight()).Insert(0, Ring()).Insert(0, Item(std::move(onMoveComplete)));
  _sequence = sequence.OnComplete(std::move(onComplete));
}

Sequence RepairAnim::CenterLight() {
  Node& node = *_centerLightImage->Owner();
  Sequence light;
  light.Append(Tween::Fade(*_centerLightImage, 1, 0.1f).Ease(Ease::Linear));
  light.Join(Tween::Scale(node, 1.5f, 0.317f).Ease(Ease::OutCubic));
  light.Join(Tween::Rotate(node, -120, 0.933f).Ease(Ease::Linear));
  light.Interval(0.067f);
  // Fades out from 0.167 to 0.434 s, while the rotation goes on unseen until 0.933 s.
  light.Insert(0.167f, Tween::Fade(*_centerLightImage, 0, 0.267f).Ease(Ease::Linear));
  return light;
}

Sequence RepairAnim::BackLight() {
  Node& node = *_backLightImage->Owner();
  Sequence light;
  // Gone after 0.183 s, before its growth ends at 0.317 s.
  light.Append(Tween::Fade(*_backLightImage, 0, 0.183f).Ease(Ease::Linear));
  light.Join(Tween::Scale(node, 1.5f, 0.317f).Ease(Ease::OutCubic));
  light.Join(Tween::Rotate(node, -35, 0.933f));
  return light;
}

Sequence RepairAnim::Ring() {
  Node& node = *_ringImage->Owner();
  Sequence ring;
  ring.Append(Tween::Scale(node, 2.05f, 0.933f).Ease(Ease::OutCubic));
  ring.Join(Tween::Rotate(node, -120, 0.933f).Ease(Ease::Linear));
  // 0.667 + 0.267 ends the fade together with the growth and the turn, just as the item sets off.
  ring.Insert(0.667f, Tween::Fade(*_ringImage, 0, 0.267f).Ease(Ease::Linear));
  return ring;
}

Sequence RepairAnim::Item(Engine::Action onMoveComplete) {
  constexpr float MoveAt = 0.933f;
  constexpr float MoveSeconds = 0.417f;
  _appearParticleSystem->Play();
  Node& node = *_repairObjectRect->Owner();
  Sequence item;
  item.Append(Tween::Scale(node, 1.5f, 0.317f).Ease(Ease::OutCubic));
  item.Append(Tween::Scale(node, 1.4f, 0.133f).Ease(Ease::InQuad));
  // The pause fills up the time until MoveAt: 0.317 + 0.133 + 0.483 = 0.933. Changing one of these
  // durations means changing MoveAt too, or shrinking and moving no longer start together.
  item.Interval(0.483f);
  item.Append(Tween::Scale(node, 1, MoveSeconds).Ease(Ease::OutSine));
  item.Insert(MoveAt, Tween::Move(node, _endPos, MoveSeconds).Ease(Ease::InQuad));
  item.Insert(
      MoveAt,
      Tween::Of(*_repairObjectRect, &CanvasBox::Size, &CanvasBox::SetSize, _lastSize, MoveSeconds).Ease(Ease::InQuad));
  // Reached at 0.933 + 0.417 = 1.35 s, once move, shrink and resize have ended. Arrive goes before
  // the callback, so the flying picture is already hidden when the caller hears of it.
  item.Call(Engine::Bind(this, [this, onMoveComplete] {
    Arrive();
    if (onMoveComplete) onMoveComplete();
  }));
  // The target's bump adds 0.266 s, so Leave comes at about 2.32 s with a target and at 2.05 s
  // without.
  if (_targetRect) {
    item.Append(Tween::Scale(*_targetRect->Owner(), 1.1f, 0.183f).Ease(Ease::OutSine));
    item.Append(Tween::Scale(*_targetRect->Owner(), 1, 0.083f).Ease(Ease::OutSine));
  }
  item.Interval(0.7f);
  item.Call(Engine::Bind(this, &RepairAnim::Leave));
  return item;
}

void RepairAnim::Arrive() {
  if (_targetRect) {
    Node* target = _targetRect->Owner();
    // Position and pivot are saved before either is changed, for Leave to restore.
    _targetStartLocalPos = target->LocalPosition();
    _targetStartPivot = _targetRect->Pivot();
    _targetRect->SetPivot({0.5f, 0.5f});
    // With the pivot in the middle, this puts the target's centre on the destination, and the bump
    // that follows grows evenly to all sides.
    target->SetLocalPosition(PlaceIn(*target->Parent(), _endScreenPos));
  }
  _endParticleSystem->Play();
  _repairObjectImg->SetAlpha(0);
  // Back to the parent's origin, from where the next flight starts; SetUIStartUI makes the picture
  // opaque again.
  _repairObjectRect->Owner()->SetLocalPosition({});
}

void RepairAnim::Leave() {
  if (_targetRect) {
    // Done after the bump has returned to scale 1, since the bump relies on the centred pivot.
    _targetRect->SetPivot(_targetStartPivot);
    _targetRect->Owner()->SetLocalPosition(_targetStartLocalPos);
  }
  _canvasGroup->SetAlpha(0);
  Owner()->SetActive(false);
}

void RepairAnim::Describe(Engine::TypeBuilder<RepairAnim>& type) {
  using T = RepairAnim;
  type.Members<&T::_repairObjectRect, &T::_repairObjectImg, &T::_backLightImage, &T::_centerLightImage, &T::_ringImage,
               &T::_appearParticleSystem, &T::_endParticleSystem, &T::_canvasGroup>();
}

}  // namespace Story
