/*
 * Keeps the entries in a vector, in order, and adds a hash index from key to position once there
 * are more than twelve. Lookups go through IndexOf, which picks the walk or the index; Append and
 * Index keep the two in step. Up to twelve entries the index stays empty. Values live inside the
 * vector, so pointers and references to them hold only until the next addition or removal.
 */
#pragma once

#include <functional>
#include <initializer_list>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

namespace Engine {

// Hashes texts of any kind alike, so that a map of strings can be asked with a string_view.
struct KeyHash {
  using is_transparent = void;
  size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
  template <class Key>
  requires(!std::is_convertible_v<const Key&, std::string_view>) size_t operator()(const Key& key) const {
    return std::hash<Key>()(key);
  }
};

// A map that is walked in the order in which its keys were first set. Setting an existing key keeps its place.
template <class Key, class Mapped>
class OrderedMap {
 public:
  using Entry = std::pair<Key, Mapped>;

  OrderedMap() = default;
  OrderedMap(std::initializer_list<Entry> entries) {
    // A key given twice keeps its first place and gets its last value.
    for (const Entry& entry : entries) Set(entry.first, entry.second);
  }

  template <class Asked>
  Mapped* Find(const Asked& key) {
    const size_t at = IndexOf(key);
    return at == None ? nullptr : &_entries[at].second;
  }
  template <class Asked>
  const Mapped* Find(const Asked& key) const {
    // The cast only shares the code: the other Find changes nothing.
    return const_cast<OrderedMap*>(this)->Find(key);
  }
  template <class Asked>
  bool Contains(const Asked& key) const {
    return IndexOf(key) != None;
  }

  // The value of a key that must be there.
  template <class Asked>
  const Mapped& At(const Asked& key) const {
    const Mapped* found = Find(key);
    if (!found) throw std::out_of_range("no such key in the map");
    return *found;
  }
  template <class Asked>
  Mapped& At(const Asked& key) {
    return const_cast<Mapped&>(std::as_const(*this).At(key));
  }

  template <class Asked>
  Mapped GetOr(const Asked& key, Mapped otherwise) const {
    // Returns a copy, so unlike Find the result stays valid when the map changes.
    const Mapped* found = Find(key);
    return found ? *found : std::move(otherwise);
  }

  // A missing key is added with a default value, so asking this way can grow the map. Use Find or
  // GetOr to look only.
  Mapped& operator[](const Key& key) {
    if (Mapped* found = Find(key)) return *found;
    return Append(key, Mapped());
  }

  void Set(const Key& key, Mapped value) {
    if (Mapped* found = Find(key)) {
      *found = std::move(value);
    } else {
      Append(key, std::move(value));
    }
  }

  // Adds only when the key is new.
  bool Add(const Key& key, Mapped value) {
    if (Contains(key)) return false;
    Append(key, std::move(value));
    return true;
  }

  template <class Asked>
  bool Erase(const Asked& key) {
    const size_t at = IndexOf(key);
    if (at == None) return false;
    _entries.erase(_entries.begin() + at);
    // Every entry behind the erased one has moved forward by one, so its indexed position would be
    // wrong. This makes erasing from a large map cost a full rebuild.
    Index();
    return true;
  }

  void Clear() {
    _entries.clear();
    _index.clear();
  }

  size_t Count() const { return _entries.size(); }
  bool IsEmpty() const { return _entries.empty(); }

  // Keys must not be changed through these.
  auto begin() { return _entries.begin(); }
  auto end() { return _entries.end(); }
  auto begin() const { return _entries.begin(); }
  auto end() const { return _entries.end(); }
  const Entry& EntryAt(size_t index) const { return _entries.at(index); }

  // Order counts: maps with the same entries set in a different order are not equal.
  friend bool operator==(const OrderedMap& a, const OrderedMap& b) { return a._entries == b._entries; }

 private:
  static constexpr size_t None = static_cast<size_t>(-1);
  static constexpr size_t Small = 12;  // up to here a walk is faster than hashing

  template <class Asked>
  size_t IndexOf(const Asked& key) const {
    if (_entries.size() <= Small) {
      for (size_t i = 0; i < _entries.size(); ++i) {
        if (_entries[i].first == key) return i;
      }
      return None;
    }
    auto found = _index.find(key);
    return found == _index.end() ? None : found->second;
  }

  // The key must be new; callers look it up first. Otherwise the vector would hold it twice.
  Mapped& Append(const Key& key, Mapped value) {
    _entries.emplace_back(key, std::move(value));
    // The thirteenth entry builds the index for all so far; from the fourteenth on, only the new
    // one is added.
    if (_entries.size() == Small + 1) {
      Index();
    } else if (_entries.size() > Small) {
      _index.emplace(key, _entries.size() - 1);
    }
    return _entries.back().second;
  }

  void Index() {
    _index.clear();
    // A map that shrinks back to twelve entries is left with an empty index, and the next growth
    // past that builds it afresh.
    if (_entries.size() <= Small) return;
    for (size_t i = 0; i < _entries.size(); ++i) _index.emplace(_entries[i].first, i);
  }

  std::vector<Entry> _entries;
  // Both the hash and equal_to<> are transparent, so find can take a string_view without making a
  // string.
  std::unordered_map<Key, size_t, KeyHash, std::equal_to<>> _index;
};

}  // namespace Engine
