/*
 * Builds the settings key of the day from a prefix and the local date: 5 March 2024 ends in
 * "20240305". A new day therefore starts with no stored count.
 */
#include "foundation/system/QVFConstants.h"

#include "foundation/data/DateTime.h"

namespace Foundation {

std::string QVFConstants::KeyAppFocusCountToday() {
  return "SessionKeyLoginDayCountPrefix" + DateTime::Now().ToText("yyyyMMdd");
}

}  // namespace Foundation
