/*
 * Keeps keys sorted by time and joins them with cubic pieces that meet each key at its given
 * slopes. FromValue checks a list and fills in slopes left out, the constructor sorts, and At
 * relies on that order for its search.
 */
#include "engine/motion/Curve.h"

#include <algorithm>

namespace Engine {

Curve::Curve(std::vector<Key> keys) : _keys(std::move(keys)) {
  std::stable_sort(_keys.begin(), _keys.end(), [](const Key& a, const Key& b) { return a.Time < b.Time; });
}

std::optional<Curve> Curve::FromValue(const Value& value) {
  std::vector<Key> keys;
  for (const Value& item : value.AsList()) {
    if (item.Count() < 2 || item.Count() > 4) return {};
    for (const Value& number : item.AsList()) {
      if (!number.IsNumber()) return {};
    }
    const float slope = item[2].AsFloat();
    keys.push_back({item[0].AsFloat(), item[1].AsFloat(), slope, item[3].AsFloat(slope)});
  }
  if (keys.empty()) return {};
  const auto slopeBetween = [&](size_t a, size_t b) {
    const float time = keys[b].Time - keys[a].Time;
    return time > 0 ? (keys[b].Value - keys[a].Value) / time : 0;
  };
  // Here keys and the entries of value still share their indices; sorting waits for the
  // constructor. The keys (0, 0), (1, 2), (3, 4) get the slopes 2, 4/3 and 1.
  for (size_t i = 0; i < keys.size(); ++i) {
    if (value[i].Count() > 2) continue;
    keys[i].SlopeIn = keys[i].SlopeOut = slopeBetween(i > 0 ? i - 1 : i, i + 1 < keys.size() ? i + 1 : i);
  }
  return Curve(std::move(keys));
}

Value Curve::ToValue() const {
  Value::List list;
  for (const Key& key : _keys) list.push_back(Value::List{key.Time, key.Value, key.SlopeIn, key.SlopeOut});
  return list;
}

float Curve::At(float time) const {
  if (_keys.empty()) return 0;
  // Finds the first key strictly later than time, so the length below is above 0 even where keys
  // share a time.
  auto next = std::upper_bound(_keys.begin(), _keys.end(), time, [](float t, const Key& key) { return t < key.Time; });
  if (next == _keys.begin()) return _keys.front().Value;
  if (next == _keys.end()) return _keys.back().Value;
  const Key& from = *std::prev(next);
  const Key& to = *next;
  const float length = to.Time - from.Time;
  const float t = (time - from.Time) / length;
  const float rest = 1 - t;
  // Slopes are per unit of time but t runs from 0 to 1, hence the factor length.
  return rest * rest * ((1 + 2 * t) * from.Value + t * length * from.SlopeOut) +
         t * t * ((3 - 2 * t) * to.Value - rest * length * to.SlopeIn);
}

}  // namespace Engine
