/*
 * Builds the description of the device once and hands out copies of it. The first question starts
 * from the defaults, lays over them what the desktop tells, then what device.json sets, and last
 * fills in the region's name if it is still missing. One lock guards the shared profile, so
 * questions may come from several threads. Reachability stands apart: unless the profile names a
 * network, it looks at the network interfaces at each call.
 */
#include "engine/device/DeviceProfile.h"

#include <ifaddrs.h>
#include <net/if.h>
#include <sys/utsname.h>
#include <unistd.h>

#include <cstdlib>
#include <fstream>
#include <memory>
#include <mutex>
#include <thread>

#include "engine/base/Describe.h"
#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"

namespace Engine {

namespace {

// Held while the profile is built, so nothing on that path may ask for DeviceProfile::Current: the
// thread would wait for itself.
std::mutex ProfileLock;
// Null until the first question and again after a reset.
std::shared_ptr<const DeviceProfile> Profile;

// LC_ALL overrides the others, as is usual on Unix, so it is asked first. A variable that is set
// but empty counts as not set.
std::string LocaleName() {
  for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
    const char* value = std::getenv(name);
    if (value && *value) return value;
  }
  return "en_US";
}

// From the list that comes with the time zones; without one the region's own letters.
std::string EnglishNameOf(const std::string& region) {
  std::ifstream list("/usr/share/zoneinfo/iso3166.tab");
  for (std::string line; std::getline(list, line);) {
    // The tab keeps the match to the whole code: for "DE" the line "DE", tab, "Germany" matches,
    // and what follows the third character is the name.
    if (line.starts_with(region + "\t")) return line.substr(region.size() + 1);
  }
  return region;
}

void TakeFromDesktop(DeviceProfile& profile) {
  const std::string locale = LocaleName();
  const SystemLanguage language = LanguageOfLocale(locale);
  if (language != SystemLanguage::Unknown) profile.Language = language;
  // "de_AT.UTF-8" gives "AT". A locale without a two-letter language and a region, such as "C",
  // leaves the default region.
  if (locale.size() >= 5 && locale[2] == '_') profile.Region = locale.substr(3, 2);
  profile.SettingsCountry = profile.Region;

  utsname system{};
  uname(&system);
  profile.OperatingSystem = std::string(system.sysname) + " " + system.release;
  // Dividing before multiplying keeps the numbers small: 4194304 pages of 4096 bytes become 4096,
  // then 16777216 kilobytes, then 16384 megabytes.
  profile.MemoryMegabytes = static_cast<int>(sysconf(_SC_PHYS_PAGES) / 1024 * sysconf(_SC_PAGE_SIZE) / 1024);
  profile.ProcessorCount = static_cast<int>(std::thread::hardware_concurrency());
  int kilohertz = 0;
  // Not every machine has this file; without it the speed stays 0. 3600000 kilohertz give 3600.
  if (std::ifstream("/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq") >> kilohertz) {
    profile.ProcessorMegahertz = kilohertz / 1000;
  }
}

// Any number can be read, also one that stands for nothing.
template <NamedEnum T>
void KeepNamed(T& read, T otherwise) {
  // A value that has a name is written as text, so anything else here is a number outside the
  // enum.
  if (!ValueTraits<T>::ToValue(read).IsText()) read = otherwise;
}

void TakeFromFile(DeviceProfile& profile) {
  const auto path = Folders::Persistent() / "device.json";
  const auto text = Files::ReadText(path);
  if (!text) return;
  // Kept from before the file is read, as what to fall back on if the file sets a number without a
  // name.
  const DeviceProfile desktop = profile;
  Guarded("device profile " + path.string(), [&] {
    if (!ReadInto(Json::Parse(*text), profile)) Log::Warn(path.string() + " holds a value of the wrong kind");
  });
  KeepNamed(profile.Language, desktop.Language);
  KeepNamed(profile.Network, desktop.Network);
}

bool HasConnection() {
  // When the interfaces cannot be listed, the device counts as not connected.
  ifaddrs* first = nullptr;
  if (getifaddrs(&first) != 0) return false;
  bool isConnected = false;
  for (const ifaddrs* one = first; one; one = one->ifa_next) {
    const bool isRunning = (one->ifa_flags & IFF_UP) && (one->ifa_flags & IFF_RUNNING);
    // An interface may have no address at all, so the pointer is tested before the family.
    const bool hasAddress =
        one->ifa_addr && (one->ifa_addr->sa_family == AF_INET || one->ifa_addr->sa_family == AF_INET6);
    // Loopback is up even on a machine without a network and would make every device seem
    // connected.
    if (isRunning && hasAddress && !(one->ifa_flags & IFF_LOOPBACK)) isConnected = true;
  }
  // The list belongs to the caller, which is why the loop has no early return.
  freeifaddrs(first);
  return isConnected;
}

}  // namespace

const OrderedMap<std::string, NetworkKind>& NamesOf(NetworkKind) {
  static const auto* names = new OrderedMap<std::string, NetworkKind>{{"CarrierData", NetworkKind::CarrierData},
                                                                      {"LocalNetwork", NetworkKind::LocalNetwork},
                                                                      {"None", NetworkKind::None},
                                                                      {"Automatic", NetworkKind::Automatic}};
  return *names;
}

// These names are the keys of device.json; renaming one makes existing files lose that setting.
void DeviceProfile::Describe(TypeBuilder<DeviceProfile>& type) {
  type.Member("Language", &DeviceProfile::Language);
  type.Member("Region", &DeviceProfile::Region);
  type.Member("RegionName", &DeviceProfile::RegionName);
  type.Member("SimCountry", &DeviceProfile::SimCountry);
  type.Member("SettingsCountry", &DeviceProfile::SettingsCountry);
  type.Member("StoreCountry", &DeviceProfile::StoreCountry);
  type.Member("Model", &DeviceProfile::Model);
  type.Member("OperatingSystem", &DeviceProfile::OperatingSystem);
  type.Member("EngineVersion", &DeviceProfile::EngineVersion);
  type.Member("ApiLevel", &DeviceProfile::ApiLevel);
  type.Member("FontSize", &DeviceProfile::FontSize);
  type.Member("MemoryMegabytes", &DeviceProfile::MemoryMegabytes);
  type.Member("ProcessorCount", &DeviceProfile::ProcessorCount);
  type.Member("ProcessorMegahertz", &DeviceProfile::ProcessorMegahertz);
  type.Member("ScreenWidth", &DeviceProfile::ScreenWidth);
  type.Member("ScreenHeight", &DeviceProfile::ScreenHeight);
  type.Member("ScreenDpi", &DeviceProfile::ScreenDpi);
  type.Member("SafeAreaTop", &DeviceProfile::SafeAreaTop);
  type.Member("SafeAreaBottom", &DeviceProfile::SafeAreaBottom);
  type.Member("SafeAreaLeft", &DeviceProfile::SafeAreaLeft);
  type.Member("SafeAreaRight", &DeviceProfile::SafeAreaRight);
  type.Member("AdvertisingId", &DeviceProfile::AdvertisingId);
  type.Member("Network", &DeviceProfile::Network);
  type.Member("AppIdentifier", &DeviceProfile::AppIdentifier);
  type.Member("AppVersion", &DeviceProfile::AppVersion);
  type.Member("AppVersionCode", &DeviceProfile::AppVersionCode);
}

// Returns a copy, which a later SetCurrent or Reset does not touch.
DeviceProfile DeviceProfile::Current() {
  std::lock_guard lock(ProfileLock);
  if (!Profile) {
    auto profile = std::make_shared<DeviceProfile>();
    TakeFromDesktop(*profile);
    TakeFromFile(*profile);
    // Only after the file, so that a region set there gets its own name and a name set there is
    // kept.
    if (profile->RegionName.empty()) profile->RegionName = EnglishNameOf(profile->Region);
    // Stored only when complete: if something throws before, the next question starts over.
    Profile = std::move(profile);
  }
  return *Profile;
}

void DeviceProfile::SetCurrent(DeviceProfile profile) {
  std::lock_guard lock(ProfileLock);
  Profile = std::make_shared<DeviceProfile>(std::move(profile));
}

void DeviceProfile::Reset() {
  std::lock_guard lock(ProfileLock);
  Profile = nullptr;
}

NetworkKind DeviceProfile::Reachability() const {
  if (Network != NetworkKind::Automatic) return Network;
  // The interfaces do not tell what kind of network it is, so any connection counts as a local
  // one.
  return HasConnection() ? NetworkKind::LocalNetwork : NetworkKind::None;
}

}  // namespace Engine
