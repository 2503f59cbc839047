#pragma once

#include "engine/base/Describe.h"
#include "remote/config/IGroupGameConfigRawMata.h"
#include "remote/config/IPrimaryKey.h"

namespace Player {

// Base of the rows of tables: the key is the column that the row's description marks with Key().
template <class Row, class Interface = Remote::IPrimaryKey>
struct KeyedRow : Interface {
  Engine::Value GetKey() const override {
    return Engine::TypeOf<Row>().KeyMember()->Get(static_cast<const Row*>(this));
  }
};

// Rows of settings, whose value may depend on the user group.
template <class Row>
using GroupedRow = KeyedRow<Row, Remote::IGroupGameConfigRawMata>;

}  // namespace Player
