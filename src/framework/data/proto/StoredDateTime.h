#pragma once

#include "foundation/data/DateTime.h"
#include "framework/data/proto/StoredForm.h"

namespace Framework {

// An embedded message: the steps of 100 nanoseconds since the first day of the year 1, and the kind.
template <>
struct StoredTraits<Foundation::DateTime> {
  static void Put(ProtoWriter& out, int number, const Foundation::DateTime& value) {
    out.Message(number, [&](ProtoWriter& inner) {
      inner.Integer(1, value.Ticks());
      inner.Integer(2, static_cast<int>(value.Kind()));
    });
  }
  static void Take(const ProtoReader& field, Foundation::DateTime& value) {
    int64_t ticks = 0;
    int64_t kind = 0;
    for (ProtoReader inner(field.Text()); inner.Next();) {
      if (inner.Number() == 1) ticks = inner.Integer();
      if (inner.Number() == 2) kind = inner.Integer();
    }
    value = Foundation::DateTime::FromTicks(ticks, static_cast<Foundation::DateTimeKind>(kind));
  }
};

}  // namespace Framework
