/*
 * Checks how the shop writes numbers, times and prices, at the values where the format changes.
 */
#include <gtest/gtest.h>

#include "engine/device/DeviceProfile.h"
#include "home/store/IAPHelper.h"
#include "home/store/LocalNumber.h"
#include "home/store/cells/IAPUtil.h"

using Home::IAPUtil;
using Home::LocalNumber;

// Spaces are counted from the right, so six digits get a leading one too. Hours are made from
// minutes, and a countdown turns to days only past 86400 seconds.
TEST(ShopTexts, NumbersAndTimes) {
  EXPECT_EQ(IAPUtil::ThousandsPlusSpace("1000"), "1 000 ");
  EXPECT_EQ(IAPUtil::ThousandsPlusSpace("100000"), " 100 000 ");
  EXPECT_EQ(IAPUtil::GetHourStr(90), "1.5");
  EXPECT_EQ(IAPUtil::GetHourStr(120), "2");
  EXPECT_EQ(IAPUtil::GetCountDownText(86400), "24:00:00");
  EXPECT_EQ(IAPUtil::GetCountDownText(86401), "1d0h");
}

// The language picks the separators and the currency only the sign. The factor applies before
// formatting: 1234.5 times 0.1 gives 123.45.
TEST(ShopTexts, PricesInThePlayersLanguage) {
  const auto price = [](Engine::SystemLanguage language, const char* currency, double multi) {
    auto device = Engine::DeviceProfile::Current();
    device.Language = language;
    Engine::DeviceProfile::SetCurrent(device);
    return Home::IAPHelper::ToPriceStr({1234.5, 0, currency}, multi);
  };
  using Engine::SystemLanguage;
  EXPECT_EQ(price(SystemLanguage::English, "USD", 1), "$ 1,234.50");
  EXPECT_EQ(price(SystemLanguage::German, "EUR", 1), "EUR 1.234,50");
  EXPECT_EQ(price(SystemLanguage::French, "EUR", 1000), "EUR 1\u00A0234\u00A0500,00");
  EXPECT_EQ(price(SystemLanguage::English, "USD", 0.1), "$ 123.45");
  // The profile is global, so the last language must not stay behind.
  Engine::DeviceProfile::Reset();
}
