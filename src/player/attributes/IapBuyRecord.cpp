/*
 * Keeps a purchase's moment as text and parses it back whenever it is asked for.
 */
#include "player/attributes/IapBuyRecord.h"

#include "player/TimeHelper.h"

namespace Player {

// The strings come by value and are moved in.
IapBuyRecord::IapBuyRecord(std::string product, float cataloguePrice, const Foundation::DateTime& time,
                           std::string group)
    : productId(std::move(product)),
      price(cataloguePrice),
      DateTimeString(TimeHelper::DateTimeToString(time)),
      groupId(std::move(group)) {}

Foundation::DateTime IapBuyRecord::DateTime() const { return TimeHelper::DateTimeFromString(DateTimeString); }

}  // namespace Player
