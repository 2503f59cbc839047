#pragma once

#include <cstdint>
#include <filesystem>

#include "engine/base/Value.h"
#include "story/core/FileRequest.h"

namespace Story {

// The player's copy of a file that ships with the game, and its way to the present version. Any thread.
class ShippedCopy {
 public:
  // Tells versions of a file apart without reading it.
  struct Stamp {
    int64_t Size = -1;  // of a missing file
    int64_t Date = 0;

    static Stamp Of(const std::filesystem::path& file);
    static Stamp From(const Engine::Value& value) { return {value[0].AsLong(-1), value[1].AsLong()}; }
    Engine::Value ToValue() const { return Engine::Value::List{Size, Date}; }
    bool operator==(const Stamp&) const = default;
  };

  explicit ShippedCopy(const FileRequest& file);

  std::string Name() const { return _own.filename(); }
  Stamp Shipped() const { return Stamp::Of(_shipped); }
  // shippedBefore: of the file as it shipped at the last start. A copy that came newer from a server is not old.
  bool IsOld(const Stamp& shippedBefore) const;

  // Puts the present version beside the copy; false on a full disk. Replace then takes no more room.
  bool Prepare() const;
  void Replace() const;
  void Forget() const;  // what was prepared
  void Delete() const;

 private:
  std::filesystem::path _shipped;
  std::filesystem::path _own;
  std::filesystem::path _next;
};

}  // namespace Story
