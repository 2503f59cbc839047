#pragma once

#include <string>
#include <vector>

#include "engine/base/Describe.h"

namespace UiKit {

// Curves for clips that code builds. They ship as JSON resources.
struct AnimationKeyFrameData {
  float m_Time = 0;
  float m_Value = 0;
  float m_InTangent = 0;
  float m_OutTangent = 0;
  // How far the tangents reach towards the neighbours, in parts of the way there.
  float m_InWeight = PlainWeight;
  float m_OutWeight = PlainWeight;

  static constexpr float PlainWeight = 1.0f / 3;

  static void Describe(Engine::TypeBuilder<AnimationKeyFrameData>& type) {
    type.Member("m_Time", &AnimationKeyFrameData::m_Time);
    type.Member("m_Value", &AnimationKeyFrameData::m_Value);
    type.Member("m_InTangent", &AnimationKeyFrameData::m_InTangent);
    type.Member("m_OutTangent", &AnimationKeyFrameData::m_OutTangent);
    type.Member("m_InWeight", &AnimationKeyFrameData::m_InWeight);
    type.Member("m_OutWeight", &AnimationKeyFrameData::m_OutWeight);
  }
};

struct AnimationCurveData {
  std::string relativePath;  // of the object, below the animator's node
  // One number of its box, "m_AnchoredPosition.x" or ".y", "m_SizeDelta.x", "m_Pivot.x", "m_AnchorMin.x",
  // "m_LocalScale.x" and so on; or "scale", "rotation", "alpha".
  std::string propertyPath;
  std::vector<AnimationKeyFrameData> FrameData;

  static void Describe(Engine::TypeBuilder<AnimationCurveData>& type) {
    type.Member("relativePath", &AnimationCurveData::relativePath);
    type.Member("propertyPath", &AnimationCurveData::propertyPath);
    type.Member("FrameData", &AnimationCurveData::FrameData);
  }
};

struct AnimationData {
  std::vector<AnimationCurveData> CurveData;

  static void Describe(Engine::TypeBuilder<AnimationData>& type) {
    type.Member("CurveData", &AnimationData::CurveData);
  }
};

}  // namespace UiKit
