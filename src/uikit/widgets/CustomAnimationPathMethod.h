#pragma once

#include "engine/motion/ClipSet.h"
#include "uikit/widgets/AnimationData.h"

namespace UiKit {

// Gives a clip curves whose end is only known at run time:
//   auto clips = std::make_shared<ClipSet>(animator->Set());
//   CustomAnimationPathMethod::SetCustomCurve(*clips, "Fly", data, "Icon", target, -1);
//   animator->SetClips(clips);
class CustomAnimationPathMethod {
 public:
  static void SetCustomCurve(Engine::ClipSet& clips, const std::string& clip, const AnimationCurveData& curveData);

  // The key at the index gets the value; below 0: the last one. Nothing happens where the data has no such curve.
  static void SetAnimationCurveInfo(Engine::ClipSet& clips, const std::string& clip, const AnimationData& data,
                                    const std::string& relativePath, const std::string& propertyPath, float value,
                                    int index);
  static void SetCustomCurve(Engine::ClipSet& clips, const std::string& clip, const AnimationData& data,
                             const std::string& relativePath, Engine::Vec2 finalPos, int index);
};

}  // namespace UiKit
