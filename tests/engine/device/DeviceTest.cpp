#include <gtest/gtest.h>
#include <stdlib.h>

#include <fstream>

#include "engine/device/DeviceProfile.h"
#include "engine/device/WebPages.h"
#include "support/AwaitText.h"
#include "support/Folders.h"
#include "support/TestFolder.h"

namespace Engine {
namespace {

TEST(DeviceProfile, StartsFromTheDesktopAndTakesWhatTheFileSets) {
  TestSupport::TestFolder folder;
  setenv("LC_ALL", "de_AT.UTF-8", 1);
  DeviceProfile::Reset();
  EXPECT_EQ(DeviceProfile::Current().Language, SystemLanguage::German);
  EXPECT_EQ(DeviceProfile::Current().SettingsCountry, "AT");
  EXPECT_GT(DeviceProfile::Current().MemoryMegabytes, 0);

  Files::WriteSafely(Folders::Persistent() / "device.json",
                     R"({"Language": "Thai", "SafeAreaTop": 132, "Network": "CarrierData", "Model": 5})");
  DeviceProfile::Reset();
  const DeviceProfile profile = DeviceProfile::Current();
  EXPECT_EQ(profile.Language, SystemLanguage::Thai);
  EXPECT_EQ(profile.SafeAreaTop, 132);
  EXPECT_EQ(profile.Reachability(), NetworkKind::CarrierData);
  EXPECT_EQ(profile.Model, "Velmora Desktop");
  unsetenv("LC_ALL");
  DeviceProfile::Reset();
}

TEST(SystemLanguage, IsKnownFromTheLocaleAndKeepsItsNumber) {
  const std::pair<const char*, int> cases[] = {{"af", 0},           {"en_US.UTF-8", 10}, {"nb_NO", 26},   {"vi_VN", 39},
                                               {"zh_CN.UTF-8", 40}, {"zh_TW", 41},       {"C.UTF-8", 42}, {"", 42}};
  for (const auto& [locale, number] : cases) EXPECT_EQ(static_cast<int>(LanguageOfLocale(locale)), number) << locale;
}

// A browser that writes down what it is told to open.
TEST(WebPages, HandsOnlyWebAddressesToTheBrowserAndThemAsTheyAre) {
  TestSupport::TestFolder folder;
  const std::filesystem::path programs = TestSupport::BuildFolder() + "/test_browser";
  std::filesystem::create_directories(programs);
  std::ofstream(programs / "xdg-open") << "#!/bin/sh\nprintf '%s\\n' \"$@\" >> '" << (folder / "opened") << "'\n";
  std::filesystem::permissions(programs / "xdg-open", std::filesystem::perms::owner_all);
  const std::string path = getenv("PATH");
  setenv("PATH", (programs.string() + ":" + path).c_str(), 1);
  const std::string address = "https://example.org/?a=$(touch%20x)&b='; echo x";
  EXPECT_FALSE(WebPages::Current().Open("file:///etc/passwd"));
  EXPECT_FALSE(WebPages::Current().Open("--help"));
  EXPECT_TRUE(WebPages::Current().Open(address));
  EXPECT_EQ(TestSupport::AwaitText(folder / "opened"), address + "\n");
  setenv("PATH", path.c_str(), 1);
}

}  // namespace
}  // namespace Engine
