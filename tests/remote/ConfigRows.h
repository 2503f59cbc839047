/*
 * Row types shared by the table tests. Describe ties each CSV column to a member by name, and the
 * member marked with Key() is the one that GetKey returns, so both must be changed together.
 */
#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "remote/config/IGroupGameConfigRawMata.h"

// A settings table with a column for a group of players.
struct SettingRow : Remote::IGroupGameConfigRawMata {
  std::string Key;
  std::string Value;
  std::string U1;

  Engine::Value GetKey() const override { return Key; }
  // Group 1 reads U1; any other number reads Value.
  const std::string& Predicate(int group) const override { return group == 1 ? U1 : Value; }

  static void Describe(Engine::TypeBuilder<SettingRow>& type) {
    // The cells stay texts, because the type is chosen at each look-up.
    type.Member("Key", &SettingRow::Key).Key();
    type.Member("Value", &SettingRow::Value);
    type.Member("U1", &SettingRow::U1);
  }
};

struct ShopRow : Remote::IPrimaryKey {
  int Id = 0;
  std::string Name;
  int Price = 0;

  Engine::Value GetKey() const override { return Id; }

  static void Describe(Engine::TypeBuilder<ShopRow>& type) {
    type.Member("Id", &ShopRow::Id).Key();
    type.Member("Name", &ShopRow::Name);
    type.Member("Price", &ShopRow::Price);
  }
};

enum class Size { Small, Large };
// The unnamed parameter only selects the overload for this enum.
inline const Engine::EnumNames<Size>& NamesOf(Size) {
  static const Engine::EnumNames<Size> names{{"Small", Size::Small}, {"Large", Size::Large}};
  return names;
}

// The member Size hides the enum of that name inside the struct, hence "::Size".
struct BoxRow : Remote::IPrimaryKey {
  int Id = 0;
  ::Size Size = ::Size::Small;

  Engine::Value GetKey() const override { return Id; }

  static void Describe(Engine::TypeBuilder<BoxRow>& type) {
    type.Member("Id", &BoxRow::Id).Key();
    type.Member("Size", &BoxRow::Size);
  }
};
