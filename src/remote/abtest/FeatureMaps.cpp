/*
 * Holds three sets of feature combinations: the shipped one from the game's resources, and the
 * applied and unapplied ones, each a JSON file in its own folder with a copy in memory. Reads
 * prefer the copy, while saves replace it and write the file in the background. Moving or dropping
 * the received set works on the folders, so it first waits for a pending write.
 */
#include "remote/abtest/FeatureMaps.h"

#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"

namespace Remote {

using namespace Engine;
using Foundation::FatalLevel;
using Foundation::FileUtils;
using Foundation::LogManager;
using Foundation::LogModules;
using Foundation::QVPreferences;

FeatureMaps::FeatureMaps(bool ignoresShipped) : _ignoresShipped(ignoresShipped) {
  const std::string folder = FileUtils::InternalPersistentDataPath() + "/AbTestConfig/";
  _applied.Folder = folder + "Applied/";
  _unapplied.Folder = folder + "UnApplied/";
}

const FeatureMap& FeatureMaps::Shipped() {
  if (_shipped) return *_shipped;
  _shipped.emplace();
  if (_ignoresShipped) return *_shipped;
  const Value root = Json::Parse(Resources::Text("ABTest/ABTestConfig").value_or("{}"));
  // Loading also publishes these two settings, which requests and action records read.
  QVPreferences::SetInt("AbtestCode", root["AbtestCode"].AsInt());
  QVPreferences::SetString("AbconfigId", root["AbconfigId"].AsText());
  for (const Value& stored : root["Features"].AsList()) {
    FeatureModel feature;
    ReadInto(stored, feature);
    // A feature without a combination offers no default to fall back on.
    if (!feature.CombId.empty()) _shipped->Set(feature.FeatureId, feature);
  }
  return *_shipped;
}

FeatureMap FeatureMaps::Read(Stored& stored) {
  if (stored.Features) return *stored.Features;
  if (!std::filesystem::exists(FileOf(stored))) {
    // An absent file is remembered as an empty set, so the disk is not asked again.
    stored.Features.emplace();
    return {};
  }
  LogManager::Guard("AB GetSavedFeatureDict failed", LogModules::Auspex, FatalLevel::P2, [&] {
    FeatureMap features;
    const Value file = Json::Parse(FileUtils::ReadAllTextAsync(FileOf(stored)).get());
    if (!file.IsObject()) throw Json::Error("no object of features");
    for (const auto& [id, feature] : file.AsObject()) ReadInto(feature, features[id]);
    // Set only once the whole file is read, so a failure leaves no half-filled set behind.
    stored.Features = std::move(features);
  });
  return stored.Features.value_or(FeatureMap());
}

void FeatureMaps::Save(Stored& stored, const FeatureMap& features) {
  LogManager::Guard("SaveUpdatedFeatureToDisk failed", LogModules::Auspex, FatalLevel::P2, [&] {
    const std::string text = Json::Write(ValueTraits<FeatureMap>::ToValue(features));
    // Replaced before the write begins, so a read right after a save sees the new set without
    // waiting for the disk.
    stored.Features = features;
    stored.Writing = FileUtils::WriteAllTextAsync(FileOf(stored), text);
  });
}

void FeatureMaps::ApplyReceived() {
  // Without the wait the copy could pick up an old or half-written file.
  if (_unapplied.Writing.valid()) _unapplied.Writing.wait();
  if (!std::filesystem::exists(_unapplied.Folder)) return;
  FileUtils::CopyFolder(_unapplied.Folder, _applied.Folder);
  // The copy in memory predates the new file; emptying it makes Read go to the disk.
  _applied.Features.reset();
  Read(_applied);
}

bool FeatureMaps::DropReceived() {
  // A write still under way could otherwise bring the file back or disturb the deletion.
  if (_unapplied.Writing.valid()) _unapplied.Writing.wait();
  if (!std::filesystem::exists(_unapplied.Folder)) return false;
  FileUtils::DeleteFolder(_unapplied.Folder);
  // Otherwise Unapplied would go on returning the dropped set from memory.
  _unapplied.Features.reset();
  return true;
}

}  // namespace Remote
