#pragma once

#include <string>
#include <vector>

#include "engine/base/Describe.h"
#include "engine/base/OrderedMap.h"

namespace Remote {

// One parameter of an experiment's combination.
struct Support {
  std::vector<Engine::Value> Values;
  std::string Type;

  static void Describe(Engine::TypeBuilder<Support>& type) {
    type.Member("values", &Support::Values);
    type.Member("type", &Support::Type);
  }
};

}  // namespace Remote

namespace Engine {

// Each parameter stands for itself: one that cannot be read holds nothing, and the others are there all the same.
template <>
struct ValueTraits<Remote::Support> {
  static Value ToValue(const Remote::Support& support) { return Describe(support); }
  static bool FromValue(const Value& value, Remote::Support& out) {
    ReadInto(value, out);
    return true;
  }
};

}  // namespace Engine

namespace Remote {

// The combination that the player has of one feature. Ids that begin with "comb" are experiments, all others the
// feature's default.
struct FeatureModel {
  std::string FeatureId;
  std::string CombId;
  std::string FeatureName;
  std::string FeatureType;
  Engine::OrderedMap<std::string, Support> Supports;

  bool IsExperiment() const { return CombId.starts_with("comb"); }

  static void Describe(Engine::TypeBuilder<FeatureModel>& type) {
    type.Member("FeatureId", &FeatureModel::FeatureId);
    type.Member("CombId", &FeatureModel::CombId);
    type.Member("FeatureName", &FeatureModel::FeatureName);
    type.Member("FeatureType", &FeatureModel::FeatureType);
    type.Member("Supports", &FeatureModel::Supports);
  }
};

using FeatureMap = Engine::OrderedMap<std::string, FeatureModel>;  // by FeatureId

}  // namespace Remote
