#pragma once

#include "remote/records/DMRecordKitBase.h"

namespace Ads {

// Records for the collection of ad events. Each travels alone.
class GERecordKit : public Remote::DMRecordKitBase {
 protected:
  int BatchCount() const override { return 1; }
  std::string Url() const override;
  std::string Key() const override;
  Remote::HeaderMap RequestHeaderDict() const override { return {{"group", "Tile"}}; }
  std::string CombineBatch(const std::vector<std::string>& records) const override;
  virtual const char* Path() const = 0;
};

// What happens to adverts.
class GEAdLogKit : public GERecordKit {
 public:
  static constexpr const char* ModuleName = "GEAdLogKit";
  std::string Id() const override { return ModuleName; }

 protected:
  const char* Path() const override { return "/event_info"; }
};

// The device that shows them.
class GEDeviceInfoKit : public GERecordKit {
 public:
  static constexpr const char* ModuleName = "GEDeviceInfoKit";
  std::string Id() const override { return ModuleName; }

 protected:
  const char* Path() const override { return "/device_info"; }
};

}  // namespace Ads
