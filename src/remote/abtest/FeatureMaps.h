#pragma once

#include <future>
#include <optional>
#include <string>

#include "foundation/data/FileUtils.h"
#include "remote/abtest/FeatureModel.h"

namespace Remote {

// The three sets of combinations on the device: those that the game ships, those in effect, and those received that
// are not in effect yet.
class FeatureMaps {
 public:
  explicit FeatureMaps(bool ignoresShipped);

  const FeatureMap& Shipped();  // only features with a combination
  FeatureMap Applied() { return Read(_applied); }
  FeatureMap Unapplied() { return Read(_unapplied); }
  void SaveApplied(const FeatureMap& features) { Save(_applied, features); }
  void SaveUnapplied(const FeatureMap& features) { Save(_unapplied, features); }

  // Copies what was received over what is in effect.
  void ApplyReceived();
  bool DropReceived();  // whether there was anything

 private:
  struct Stored {
    std::string Folder;
    std::optional<FeatureMap> Features;  // as read or saved last
    std::shared_future<Foundation::WriteResult> Writing;
  };
  static std::string FileOf(const Stored& stored) { return stored.Folder + "AbTestConfig.json"; }
  static FeatureMap Read(Stored& stored);
  static void Save(Stored& stored, const FeatureMap& features);

  bool _ignoresShipped;
  std::optional<FeatureMap> _shipped;
  Stored _applied;
  Stored _unapplied;
};

}  // namespace Remote
