#pragma once

#include <string>

#include "remote/config/IPrimaryKey.h"

namespace Remote {

// A row of a settings table that has a cell for each group of players.
class IGroupGameConfigRawMata : public IPrimaryKey {
 public:
  // The text that applies to the group, given as the number of its enumeration value.
  virtual const std::string& Predicate(int userGroup) const = 0;
};

}  // namespace Remote
