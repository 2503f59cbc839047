#include "uikit/widgets/CustomAnimationPathMethod.h"

#include <algorithm>
#include <stdexcept>

namespace UiKit {

using Engine::Clip;
using Engine::ClipProperty;
using Engine::ClipSet;

namespace {

constexpr const char* AcrossProperty = "m_AnchoredPosition.x";
constexpr const char* UpProperty = "m_AnchoredPosition.y";

}  // namespace

void CustomAnimationPathMethod::SetCustomCurve(ClipSet& clips, const std::string& clip,
                                               const AnimationCurveData& curveData) {
  if (curveData.propertyPath != AcrossProperty && curveData.propertyPath != UpProperty) {
    throw std::invalid_argument("Clips do not change " + curveData.propertyPath);
  }
  std::vector<Engine::Curve::Key> keys;
  for (const auto& key : curveData.FrameData)
    keys.push_back({key.m_Time, key.m_Value, key.m_InTangent, key.m_OutTangent});
  if (keys.empty()) return;
  const bool isAcross = curveData.propertyPath == AcrossProperty;
  const size_t slot = clips.SlotFor({curveData.relativePath, isAcross ? ClipProperty::X : ClipProperty::Y});
  if (!clips.States.Contains(clip)) clips.States.Set(clip, {clip, 1, {}});
  Clip& changed = clips.Clips[clip];
  std::erase_if(changed.Tracks, [slot](const Clip::Track& track) { return track.Slot == slot; });
  changed.Seconds = std::max(changed.Seconds, keys.back().Time);
  changed.Tracks.push_back({slot, {}, Engine::Curve(std::move(keys))});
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
  const size_t changed = index < 0 ? count - 1 : static_cast<size_t>(index);
  if (changed < count) curve.FrameData[changed].m_Value = value;
  SetCustomCurve(clips, clip, curve);
}

void CustomAnimationPathMethod::SetCustomCurve(ClipSet& clips, const std::string& clip, const AnimationData& data,
                                               const std::string& relativePath, Engine::Vec2 finalPos, int index) {
  SetAnimationCurveInfo(clips, clip, data, relativePath, AcrossProperty, finalPos.X, index);
  SetAnimationCurveInfo(clips, clip, data, relativePath, UpProperty, finalPos.Y, index);
}

}  // namespace UiKit
