#include "services/gameserver/GsCommonFields.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/device/DeviceProfile.h"
#include "foundation/data/DateTimeUtils.h"
#include "services/gameserver/GsLanguage.h"

namespace Services {

using Foundation::DateTime;

namespace {

// "14" of "Android OS 14 / API-34".
std::string VersionIn(const std::string& text, const std::string& otherwise) {
  constexpr const char* Version = "0123456789.";
  const size_t begin = text.find_first_of(Version);
  if (begin == std::string::npos) return otherwise;
  return text.substr(begin, text.find_first_not_of(Version, begin) - begin);
}

// The clock is put forward in summer, north or south.
int StandardOffsetHours() {
  const int year = DateTime::Now().Year();
  const auto offset = [](const DateTime& day) {
    return Engine::Clock::Current().LocalOffsetSeconds(Foundation::DateTimeUtils::DateTimeToUnixMs(day) / 1000);
  };
  return std::min(offset({year, 1, 1}), offset({year, 7, 1})) / 3600;
}

}  // namespace

GsCommonFields GsCommonFields::OfThisDevice() {
  const auto device = Engine::DeviceProfile::Current();
  GsCommonFields fields;
  fields.AppVersion = device.AppVersion;
  fields.CountryCode = Engine::Invariant::ToUpper(device.Region);
  fields.Model = device.Model;
  fields.OSVersion = VersionIn(device.OperatingSystem, device.EngineVersion);
  fields.Language = GsLanguage::Codes[static_cast<int>(device.Language)];
  fields.Timezone = StandardOffsetHours();
  fields.FontSize = device.FontSize;
  fields.Locale = device.RegionName;
  fields.CPUMaxFreq = device.ProcessorMegahertz;
  fields.CPUCores = device.ProcessorCount;
  fields.MemSize = device.MemoryMegabytes;
  fields.AppPackage = device.AppIdentifier;
  return fields;
}

void GsCommonFields::Describe(Engine::TypeBuilder<GsCommonFields>& type) {
  type.Member("AppId", &GsCommonFields::AppId).Alias("app_id");
  type.Member("DeviceType", &GsCommonFields::DeviceType).Alias("device");
  type.Member("AppVersion", &GsCommonFields::AppVersion).Alias("v");
  type.Member("CountryCode", &GsCommonFields::CountryCode).Alias("region");
  type.Member("Model", &GsCommonFields::Model).Alias("model");
  type.Member("OSVersion", &GsCommonFields::OSVersion).Alias("os_v");
  type.Member("Language", &GsCommonFields::Language).Alias("language");
  type.Member("Source", &GsCommonFields::Source).Alias("source");
  type.Member("Timezone", &GsCommonFields::Timezone).Alias("time_zone");
  type.Member("FontSize", &GsCommonFields::FontSize).Alias("font");
  type.Member("SIM", &GsCommonFields::SIM).Alias("sim");
  type.Member("Locale", &GsCommonFields::Locale).Alias("locale");
  type.Member("CPUMaxFreq", &GsCommonFields::CPUMaxFreq).Alias("cpu_max_freq");
  type.Member("CPUCores", &GsCommonFields::CPUCores).Alias("cpu_cores");
  type.Member("MemSize", &GsCommonFields::MemSize).Alias("mem_size");
  type.Member("AppPackage", &GsCommonFields::AppPackage).Alias("pkg");
}

}  // namespace Services
