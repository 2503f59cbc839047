#pragma once

#include <string>

#include "foundation/data/DateTime.h"

namespace Player {

// One purchase.
struct IapBuyRecord {
  IapBuyRecord() = default;
  IapBuyRecord(std::string product, float cataloguePrice, const Foundation::DateTime& time, std::string group);

  std::string productId;
  float price = 0;
  std::string DateTimeString;  // local time, as TimeHelper writes it
  std::string groupId;

  Foundation::DateTime DateTime() const;  // in whole seconds

  template <class Form>
  void StoredForm(Form& form) {
    form(1, productId);
    form(2, price);
    form(3, DateTimeString);
    form(4, groupId);
  }
};

}  // namespace Player
