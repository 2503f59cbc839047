/*
 * Examines the device profile that a desktop reports and the opening of web pages. A profile
 * starts from the machine's own values and takes over the usable entries of device.json; Reset has
 * to follow a change of the file or the locale before the change shows. For the pages, a script
 * named xdg-open is put first on PATH and writes down its arguments, which the tests compare with
 * the address they asked for.
 */
#include <gtest/gtest.h>
#include <stdlib.h>
#include <unistd.h>

#include <fstream>

#include "engine/base/MainThread.h"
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

  // Model is a number where a text belongs, so this entry alone is passed over and the default
  // name stays.
  Files::WriteSafely(Folders::Persistent() / "device.json",
                     R"({"Language": "Thai", "SafeAreaTop": 132, "Network": "CarrierData", "Model": 5})");
  DeviceProfile::Reset();
  const DeviceProfile profile = DeviceProfile::Current();
  EXPECT_EQ(profile.Language, SystemLanguage::Thai);
  EXPECT_EQ(profile.SafeAreaTop, 132);
  EXPECT_EQ(profile.Reachability(), NetworkKind::CarrierData);
  EXPECT_EQ(profile.Model, "Velmora Desktop");

  // 99 and -1 are no values of their enums, so the language falls back to that of the locale and
  // the network to Automatic.
  Files::WriteSafely(Folders::Persistent() / "device.json", R"({"Language": 99, "Network": -1})");
  DeviceProfile::Reset();
  EXPECT_EQ(DeviceProfile::Current().Language, SystemLanguage::German);
  EXPECT_EQ(DeviceProfile::Current().Network, NetworkKind::Automatic);
  unsetenv("LC_ALL");
  DeviceProfile::Reset();
}

TEST(SystemLanguage, IsKnownFromTheLocaleAndKeepsItsNumber) {
  // The two Chinese locales differ only in their country, which therefore has to be looked at too.
  // "C" and the empty text share the number 42.
  const std::pair<const char*, int> cases[] = {{"af", 0},           {"en_US.UTF-8", 10}, {"nb_NO", 26},   {"vi_VN", 39},
                                               {"zh_CN.UTF-8", 40}, {"zh_TW", 41},       {"C.UTF-8", 42}, {"", 42}};
  for (const auto& [locale, number] : cases) EXPECT_EQ(static_cast<int>(LanguageOfLocale(locale)), number) << locale;
}

// A desktop whose opener writes down what it is told to open.
class WebPagesTest : public testing::Test {
 protected:
  WebPagesTest() : _path(getenv("PATH")) {
    std::filesystem::create_directories(_programs);
    setenv("PATH", (_programs.string() + ":" + _path).c_str(), 1);
    SetOpener("");
  }
  ~WebPagesTest() override {
    setenv("PATH", _path.c_str(), 1);
    std::filesystem::remove_all(_programs);
    DeviceProfile::Reset();
  }

  void SetOpener(const std::string& end) {
    const auto opener = _programs / "xdg-open";
    // Each argument gets a line of its own, so an address that was split on the way would show as
    // several lines. The given end runs after the writing, which lets a test choose the exit code.
    std::ofstream(opener) << "#!/bin/sh\nprintf '%s\\n' \"$@\" > '" << (Folder / "opened") << "'\n" << end << "\n";
    std::filesystem::permissions(opener, std::filesystem::perms::owner_all);
  }
  std::string Opened(const std::string& address) {
    std::filesystem::remove(Folder / "opened");
    WebPages::Current().Open(address, [this] { HasFailed = true; });
    // After a failure reported at once there is no text to wait for. Otherwise the script runs as
    // a process of its own, and its file may come later.
    return HasFailed ? "" : TestSupport::AwaitText(Folder / "opened");
  }

  TestSupport::TestFolder Folder;
  bool HasFailed = false;

 private:
  const std::string _path;
  // Programs may be forbidden to run where tests have their folders.
  const std::filesystem::path _programs = TestSupport::BuildFolder() + "/test_browser" + std::to_string(getpid());
};

TEST_F(WebPagesTest, WebAddressesReachTheBrowserAsTheyAre) {
  // A shell would act on the dollar sign, the quote and the semicolon, so the address must arrive
  // as one untouched argument.
  const std::string address = "https://example.org/?a=$(touch%20x)&b='; echo x";
  EXPECT_EQ(Opened(address), address + "\n");
}

TEST_F(WebPagesTest, ShippedPagesAreFoundByNameInThePlayersLanguage) {
  const std::string package = Folder / "a player's games";
  Folders::SetPackage(package);
  // Terms exist in German and English, privacy only in English, which tests the fallback. The page
  // secret.html lies outside the pages folder: from pages/de the name "../../secret.html" does
  // lead to it and must still be refused.
  for (const char* page : {"/pages/en/privacy.html", "/pages/en/terms.html", "/pages/de/terms.html", "/secret.html"}) {
    Files::WriteSafely(package + page, "page");
  }
  DeviceProfile profile;
  profile.Language = SystemLanguage::German;
  DeviceProfile::SetCurrent(profile);
  EXPECT_EQ(Opened("terms.html"), package + "/pages/de/terms.html\n");
  EXPECT_EQ(Opened("privacy.html"), package + "/pages/en/privacy.html\n");
  for (const char* other :
       {"../../secret.html", "file:///etc/passwd", "/etc/passwd", "--help", "..", "none.html", ""}) {
    HasFailed = false;
    EXPECT_EQ(Opened(other), "") << other;
    EXPECT_TRUE(HasFailed) << other;
  }
}

TEST_F(WebPagesTest, ADesktopWithoutABrowserIsTold) {
  // The script writes the address before it exits with 3, so the text arrives first and the
  // failure follows as work posted to the main thread.
  SetOpener("exit 3");
  EXPECT_NE(Opened("https://example.org"), "");
  while (!HasFailed) MainThread::RunPosted();
  HasFailed = false;
  setenv("PATH", (Folder / "").c_str(), 1);
  WebPages::Current().Open("https://example.org", [this] { HasFailed = true; });
  while (!HasFailed) MainThread::RunPosted();
}

}  // namespace
}  // namespace Engine
