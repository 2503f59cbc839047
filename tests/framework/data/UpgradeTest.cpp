/*
 * Checks when the upgrade manager runs a module's numbered steps and which version it leaves in
 * the preferences. The fixture registers one shared module with version 3, whose steps record
 * their own numbers; the tests prepare the stored preferences, call DoUpgrade and look at the
 * record.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "framework/data/upgrade/UpgraderMgr.h"
#include "support/FaultRecorder.h"
#include "support/TestFolder.h"

using namespace Framework;
using Foundation::QVPreferences;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// There is no step 2, so an upgrade has a gap to pass. Step 3 throws before it records itself, so
// a failed run leaves no 3 in Ran.
struct Module : UpgradableModule {
  Module() : UpgradableModule("sample", 3) {
    Steps[1] = [this] { Ran.push_back(1); };
    Steps[3] = [this] {
      if (Fails) throw std::runtime_error("broken");
      Ran.push_back(3);
    };
  }
  std::vector<int> Ran;
  bool Fails = false;
};

class UpgradeTest : public testing::Test {
 protected:
  UpgradeTest() {
    // Preferences and app info are static and outlive a test, so both are reset before and after.
    QVPreferences::Reset();
    Foundation::QVFAppInfo::Reset();
    Manager.AddUpgradeModule(Sample);
  }
  ~UpgradeTest() override {
    QVPreferences::Reset();
    Foundation::QVFAppInfo::Reset();
  }
  TestSupport::TestFolder Folder;
  std::shared_ptr<Module> Sample = std::make_shared<Module>();
  UpgraderMgr Manager;
};

}  // namespace

TEST_F(UpgradeTest, RunsNothingOnAFreshInstall) {
  Manager.DoUpgrade();
  EXPECT_THAT(Sample->Ran, IsEmpty());
  // No step ran, yet version 3 is stored, so the next start has nothing to catch up on.
  EXPECT_EQ(QVPreferences::GetInt("sample_ver_x"), 3);
}

// Old steps would put old data in the place of the player's.
TEST_F(UpgradeTest, RunsNothingAgainWhenTheSettingsAreDamaged) {
  QVPreferences::SetInt("UserInfoKeyFirstLoginAppVersion", 1);
  QVPreferences::SetString("sample_ver_x", "damaged");
  TestSupport::FaultRecorder log;
  Manager.DoUpgrade();
  EXPECT_THAT(Sample->Ran, IsEmpty());
}

TEST_F(UpgradeTest, GoesOnWhereAStepHasFailed) {
  // This entry is what differs from the fresh install: with it and no sample_ver_x, the steps run
  // from the first.
  QVPreferences::SetString("UserInfoKeyFirstLoginAppVersion", "0.0.1");
  TestSupport::FaultRecorder log;
  Sample->Fails = true;
  Manager.DoUpgrade();
  EXPECT_THAT(Sample->Ran, ElementsAre(1));
  // Step 1 has run and 2 had nothing to do, so 2 is the version reached. The second run resumes at
  // 3 and does not repeat step 1.
  EXPECT_EQ(QVPreferences::GetInt("sample_ver_x"), 2);
  EXPECT_THAT(log.Faults(),
              ElementsAre("upgrader - sample升级到3失败|broken|P0", "upgrader - sample从 2 升级到 3 失败|broken|P0"));
  Sample->Fails = false;
  Manager.DoUpgrade();
  EXPECT_THAT(Sample->Ran, ElementsAre(1, 3));
  EXPECT_EQ(QVPreferences::GetInt("sample_ver_x"), 3);
}
