#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace GameCore {

class LevelPlayData;

// The content of a level file: one board as it was authored.
struct LevelSaveData {
  struct Tile {
    int X = 0;
    int Y = 0;
    int Z = 0;
    int TileId = 0;
    int DebuffDataIndex = -1;  // into DebuffDatas
    bool operator==(const Tile&) const = default;

    template <class Form>
    void StoredForm(Form& form) {
      form(1, X);
      form(2, Y);
      form(3, Z);
      form(4, TileId);
      form.Optional(5, DebuffDataIndex, -1);
    }
  };
  struct Tower {
    int X = 0;
    int Y = 0;
    int Direction = 0;
    bool operator==(const Tower&) const = default;

    template <class Form>
    void StoredForm(Form& form) {
      form.Optional(1, X);
      form.Optional(2, Y);
      form.Optional(3, Direction);
    }
  };
  struct Debuff {
    int DebuffId = 0;
    bool operator==(const Debuff&) const = default;

    template <class Form>
    void StoredForm(Form& form) {
      form(1, DebuffId);
    }
  };

  int Version = 0;
  std::optional<std::string> TemplateId;
  std::optional<std::string> DuplicateId;
  int LevelWidth = 0;
  int LevelHeight = 0;
  std::vector<Tile> LevelData;
  std::vector<Tower> StackData;
  std::vector<Debuff> DebuffDatas;

  LevelSaveData() = default;
  explicit LevelSaveData(const LevelPlayData& board);  // the record of an edited board, tiles from below
  bool operator==(const LevelSaveData&) const = default;

  // A sequence of protocol-buffers fields without anything around it.
  static LevelSaveData Decode(std::string_view bytes);  // throws std::runtime_error on a damaged file
  std::string Encode() const;

  template <class Form>
  void StoredForm(Form& form) {
    form.Optional(1, Version);
    form(2, TemplateId);
    form(3, DuplicateId);
    form.Optional(4, LevelWidth);
    form.Optional(5, LevelHeight);
    form(6, LevelData);
    form(7, StackData);
    form(8, DebuffDatas);
  }
};

}  // namespace GameCore
