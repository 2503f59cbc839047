#pragma once

#include <cstdint>

#include "framework/data/attributes/AttrMember.h"
#include "framework/data/attributes/AttrValue.h"

namespace Framework {

// A leaf of the player's tree as the store sees it; Leaf<T> is what nodes declare.
class AttrLeaf : public AttrMember {
 public:
  using AttrMember::AttrMember;

  // An assignment like any other, range-checked and recorded. Throws on a value of another type.
  virtual void Assign(const AttrValue& value) = 0;
  // Puts a former value back: not range-checked, since the limits may have moved, and not recorded.
  virtual void Restore(const AttrValue& value) = 0;
  // Puts the entries of a collection back, from their stored form.
  virtual void RestoreEntries(std::string_view) {}

  // Periodic resets. The period is in days, 0 for leaves that keep their value.
  virtual int ResetPeriod() const = 0;
  virtual void Reset() = 0;
  bool CanReset() const { return ResetPeriod() > 0; }
  int64_t LastResetDate() const { return _lastResetDate; }  // seconds since 1970 UTC, 0 when never reset
  void SetLastResetDate(int64_t seconds) { _lastResetDate = seconds; }

 protected:
  // Tells the store what this leaf is about to change to. Leaves that are not stored change silently.
  void RecordChange(AttrValue from, AttrValue to);
  // Entries of this leaf are about to change one by one.
  void KeepEntries();

 private:
  int64_t _lastResetDate = 0;
};

}  // namespace Framework
