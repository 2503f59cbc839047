// What the shop and the strips in other popups offer, from tables of the test's own.

#include "home/store/banner/IAPBannerManager.h"
#include "home/store/shop/IAPCellMeta.h"
#include "home/store/shop/IAPShopMetasCreator.h"
#include "player/PlayerFixture.h"
#include "support/TestSettings.h"

using Home::IAPBannerManager;
using testing::ElementsAre;

// Fills the product and shop tables with five products at rising prices, then reads back which of
// them the shop and the banner strips offer, and in which order. Each test adds its own layout
// table and only then calls StartGame. Offers come back as group ids, which equal the product
// names here, so a whole list can be compared at once.
class OffersTest : public PlayerFixture {
 protected:
  OffersTest() {
    const std::pair<std::string, std::string> prices[] = {
        {"small", "1.99"}, {"middle", "4.99"}, {"starter", "6.99"}, {"big", "9.99"}, {"bundle", "14.99"}};
    std::vector<std::string> products, windows;
    for (const auto& [name, price] : prices) {
      // Gives "small,small,1,100_1000,1.99,0" for the first product.
      products.push_back(name + "," + name + ",1,100_1000," + price + ",0");
      windows.push_back(name + ",T,1,0,0,0,0,0");
    }
    SetRows("config_server_iap", products);
    SetRows("config_server_shop", windows);
  }
  ~OffersTest() override { IAPBannerManager::Reset(); }

  // Keeps the order of the shop. The cell that leads to further products has no group of its own
  // and appears as "more"; other kinds of cells are passed over.
  static std::vector<std::string> InShop(bool isRecommended) {
    std::vector<std::string> groups;
    for (const auto& meta : Home::IAPShopMetasCreator::GetCellMetas(isRecommended)) {
      if (auto* cell = dynamic_cast<const Home::IAPCellMeta*>(meta.get())) groups.push_back(cell->Product.GroupId);
      if (meta->CellType() == Home::IAPCellMeta::MoreProductsType) groups.emplace_back("more");
    }
    return groups;
  }
  static std::vector<std::string> InStrip(const char* chance) {
    std::vector<std::string> groups;
    for (const auto& meta : IAPBannerManager::Instance().GetBannerMetasByChance(chance)) {
      groups.push_back(meta->Product.GroupId);
    }
    return groups;
  }
};

// The number after each name sets the order, so the rows are listed out of order on purpose. With
// a limit of 4, small drops out and "more" comes on top of the four. Once big is bought for 9.99,
// only the bundle at 14.99 is still recommended.
TEST_F(OffersTest, TheShopRecommendsWhatSuitsThePlayer) {
  SetRows("config_client_shop_u0_0", {"bundle,1,12,0,0,0,1", "big,5,1,0,0,0,3", "starter,2,10,0,0,0,2",
                                      "small,3,1,0,0,0,3", "middle,4,1,0,0,0,3"});
  StartGame();
  TestSettings settings;
  settings.Set("shop_recommend_max_count", 4);
  EXPECT_THAT(InShop(false), ElementsAre("bundle", "starter", "small", "middle", "big"));
  EXPECT_THAT(InShop(true), ElementsAre("bundle", "starter", "middle", "big", "more"));
  Do("product_iap_purchased", "big");  // dearer than the starter bundle
  EXPECT_THAT(InShop(true), ElementsAre("bundle", "more"));
}

// Two offers fit a limit of two, so nothing is held back and no "more" follows.
TEST_F(OffersTest, TheShopOffersMoreOnlyWhereThereIsMore) {
  SetRows("config_client_shop_u0_0", {"bundle,1,12,0,0,0,1", "small,2,1,0,0,0,1"});
  StartGame();
  TestSettings settings;
  settings.Set("shop_recommend_max_count", 2);
  EXPECT_THAT(InShop(true), ElementsAre("bundle", "small"));
}

// At 499 coins the condition coin<500 holds and small takes the first place. At 500 it fails and
// starter steps in, while bundle stays second. The lists are asked for again without a restart, so
// they must follow the coins at once.
TEST_F(OffersTest, StripsSuitTheCoins) {
  SetRows("config_client_iap_banner",
          {"lives,middle,coin_buy_life,,1,,,,0,1,1,0,0,0,0,", "poor,small,no_more_space,coin<500,1,,,,0,15,1,0,0,0,0,",
           "rich,starter,no_more_space,,1,,,,0,15,2,0,0,0,0,", "second,bundle,no_more_space,,2,,,,0,15,3,0,0,0,0,"});
  StartGame();
  Root().currency.current_coin = 499;
  EXPECT_THAT(InStrip("no_more_space"), ElementsAre("small", "bundle"));
  Root().currency.current_coin = 500;
  EXPECT_THAT(InStrip("no_more_space"), ElementsAre("starter", "bundle"));
  EXPECT_THAT(InStrip("coin_buy_life"), ElementsAre("middle"));
  // A place without rows gets an empty list.
  EXPECT_THAT(InStrip("nowhere"), ElementsAre());
}
