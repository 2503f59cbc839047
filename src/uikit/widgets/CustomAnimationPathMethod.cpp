/*
 * Turns curve data into tracks of a clip, which it creates if needed. PropertyOf maps the
 * property's name, KeysOf makes the keys and has AddBend put more between them where tangents
 * carry weights of their own, and SetCustomCurve stores the track in the slot of that object and
 * property. The variants that take a value or a position change one key in a copy of the data
 * first, so the same data can serve again with other targets.
 */
#include "uikit/widgets/CustomAnimationPathMethod.h"

#include <algorithm>
#include <map>
#include <stdexcept>

namespace UiKit {

using Engine::Clip;
using Engine::ClipProperty;
using Engine::ClipSet;
using Engine::Curve;
using Engine::Vec2;

namespace {

constexpr const char* AcrossProperty = "m_AnchoredPosition.x";
constexpr const char* UpProperty = "m_AnchoredPosition.y";

// Box paths are looked up first, then the short names of ClipProperty itself, such as "alpha".
ClipProperty PropertyOf(const std::string& path) {
  static const std::map<std::string, ClipProperty> ofBoxes{
      {AcrossProperty, ClipProperty::X},           {UpProperty, ClipProperty::Y},
      {"m_SizeDelta.x", ClipProperty::Width},      {"m_SizeDelta.y", ClipProperty::Height},
      {"m_Pivot.x", ClipProperty::PivotX},         {"m_Pivot.y", ClipProperty::PivotY},
      {"m_AnchorMin.x", ClipProperty::AnchorMinX}, {"m_AnchorMin.y", ClipProperty::AnchorMinY},
      {"m_AnchorMax.x", ClipProperty::AnchorMaxX}, {"m_AnchorMax.y", ClipProperty::AnchorMaxY},
      {"m_LocalScale.x", ClipProperty::ScaleX},    {"m_LocalScale.y", ClipProperty::ScaleY}};
  if (const auto found = ofBoxes.find(path); found != ofBoxes.end()) return found->second;
  const ClipProperty* property = NamesOf(ClipProperty{}).Find(path);
  // An unknown name is treated as Sprite, so it ends in the same exception as the properties that
  // no curve can change, and the default branch never sees a null pointer.
  switch (property ? *property : ClipProperty::Sprite) {
    case ClipProperty::Position:
    case ClipProperty::Move:
    case ClipProperty::Sprite:
    case ClipProperty::Active: throw std::invalid_argument("No curve changes " + path);
    default: return *property;
  }
}

// The line between two keys whose tangents have other weights than a curve's own: keys along it stand for them.
void AddBend(std::vector<Curve::Key>& keys, const AnimationKeyFrameData& from, const AnimationKeyFrameData& to) {
  constexpr int Pieces = 8;
  const float length = to.m_Time - from.m_Time;
  const Vec2 begin{from.m_Time, from.m_Value};
  const Vec2 end{to.m_Time, to.m_Value};
  // The steps from each end to its inner control point on a cubic Bezier curve. The weight sets
  // how far along the time each one reaches.
  const Vec2 leaving = Vec2{1, from.m_OutTangent} * (length * from.m_OutWeight);
  const Vec2 arriving = Vec2{1, to.m_InTangent} * (length * to.m_InWeight);
  const Vec2 between = end - arriving - begin - leaving;
  // Leaves out both ends, which KeysOf adds itself, so seven keys go in between.
  for (int i = 1; i < Pieces; ++i) {
    const float t = static_cast<float>(i) / Pieces;
    const float rest = 1 - t;
    // From time 0 to 1 with an out weight of 0.5 and an in weight of 1/3, the middle key (t = 0.5)
    // lies at time 0.5625.
    const Vec2 at = begin * (rest * rest * rest) + (begin + leaving) * (3 * rest * rest * t) +
                    (end - arriving) * (3 * rest * t * t) + end * (t * t * t);
    // The direction of the Bezier curve at t, without its common factor 3, which cancels out in
    // the slope.
    const Vec2 way = leaving * (rest * rest) + between * (2 * rest * t) + arriving * (t * t);
    // With both weights at 1, the time stands still at t = 0.5, and the division would be by 0.
    const float slope = way.X > 0 ? way.Y / way.X : 0;
    keys.push_back({at.X, at.Y, slope, slope});
  }
}

std::vector<Curve::Key> KeysOf(const std::vector<AnimationKeyFrameData>& frames) {
  constexpr float Plain = AnimationKeyFrameData::PlainWeight;
  std::vector<Curve::Key> keys;
  const AnimationKeyFrameData* before = nullptr;
  for (const AnimationKeyFrameData& frame : frames) {
    // A weight of 1/3 on both sides makes time run evenly, which plain keys already describe. The
    // bend has to go in before the frame's own key to keep the keys in order of time.
    if (before && (before->m_OutWeight != Plain || frame.m_InWeight != Plain)) AddBend(keys, *before, frame);
    keys.push_back({frame.m_Time, frame.m_Value, frame.m_InTangent, frame.m_OutTangent});
    before = &frame;
  }
  return keys;
}

}  // namespace

void CustomAnimationPathMethod::SetCustomCurve(ClipSet& clips, const std::string& clip,
                                               const AnimationCurveData& curveData) {
  const ClipProperty property = PropertyOf(curveData.propertyPath);
  std::vector<Curve::Key> keys = KeysOf(curveData.FrameData);
  // Leaves before anything in the set is touched, so a curve without frames adds neither state nor
  // clip.
  if (keys.empty()) return;
  const size_t slot = clips.SlotFor({curveData.relativePath, property});
  if (!clips.States.Contains(clip)) clips.States.Set(clip, {clip, 1, {}});
  Clip& changed = clips.Clips[clip];
  // The new track replaces an earlier one for the same object and property, while the clip's other
  // tracks stay.
  std::erase_if(changed.Tracks, [slot](const Clip::Track& track) { return track.Slot == slot; });
  // The clip only grows: a 1 second curve in a 2 second clip leaves it at 2. The last key must be
  // read before the keys are moved away below.
  changed.Seconds = std::max(changed.Seconds, keys.back().Time);
  changed.Tracks.push_back({slot, {}, Curve(std::move(keys))});
}

void CustomAnimationPathMethod::SetAnimationCurveInfo(ClipSet& clips, const std::string& clip,
                                                      const AnimationData& data, const std::string& relativePath,
                                                      const std::string& propertyPath, float value, int index) {
  const auto found = std::ranges::find_if(data.CurveData, [&](const AnimationCurveData& curve) {
    return curve.relativePath == relativePath && curve.propertyPath == propertyPath;
  });
  if (found == data.CurveData.end()) return;
  AnimationCurveData curve = *found;
  const size_t count = curve.FrameData.size();
  // A negative index means the last key. For a curve without frames, count - 1 wraps round to a
  // huge number, which the next check turns away; an index past the end likewise leaves the values
  // as they are, and the curve is still set.
  const size_t changed = index < 0 ? count - 1 : static_cast<size_t>(index);
  if (changed < count) curve.FrameData[changed].m_Value = value;
  SetCustomCurve(clips, clip, curve);
}

void CustomAnimationPathMethod::SetCustomCurve(ClipSet& clips, const std::string& clip, const AnimationData& data,
                                               const std::string& relativePath, Vec2 finalPos, int index) {
  // Each axis is looked up by itself, so data with only one of the two curves still moves along
  // that one.
  SetAnimationCurveInfo(clips, clip, data, relativePath, AcrossProperty, finalPos.X, index);
  SetAnimationCurveInfo(clips, clip, data, relativePath, UpProperty, finalPos.Y, index);
}

}  // namespace UiKit
