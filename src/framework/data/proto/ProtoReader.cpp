/*
 * Decodes a protocol-buffers message field by field. Next takes a tag and its whole value off the
 * front of the remaining bytes, so a caller skips an unwanted field just by calling Next again.
 * The getters reinterpret what Next stored and throw when the wire type differs.
 */
#include "framework/data/proto/ProtoReader.h"

#include <bit>
#include <string>

namespace Framework {

bool ProtoReader::Next() {
  if (_rest.empty()) return false;
  const uint64_t tag = Varint();
  _wire = static_cast<int>(tag & 7);
  // The low three bits are the wire type, the rest the number: tag 0x12 is field 2 holding bytes.
  // The upper bound also keeps the number within an int.
  if (tag >> 3 == 0 || tag >> 3 > 0x1FFFFFFF) throw ProtoError("damaged message: no field number");
  _number = static_cast<int>(tag >> 3);
  switch (_wire) {
    case WireVarint: _bits = Varint(); return true;
    case WireFixed32: _bits = Fixed(4); return true;
    case WireFixed64: _bits = Fixed(8); return true;
    case WireBytes: {
      const uint64_t size = Varint();
      if (size > _rest.size()) throw ProtoError("damaged message: it ends inside a field");
      // A view into the caller's bytes, not a copy.
      _text = _rest.substr(0, size);
      _rest.remove_prefix(size);
      return true;
    }
    default: throw ProtoError("damaged message: unknown kind of field");
  }
}

int64_t ProtoReader::Integer() const {
  Expect(WireVarint);
  return static_cast<int64_t>(_bits);
}

float ProtoReader::Float() const {
  Expect(WireFixed32);
  return std::bit_cast<float>(static_cast<uint32_t>(_bits));
}

double ProtoReader::Double() const {
  Expect(WireFixed64);
  return std::bit_cast<double>(_bits);
}

std::string_view ProtoReader::Text() const {
  Expect(WireBytes);
  return _text;
}

void ProtoReader::Expect(Wire wire) const {
  if (_wire != wire) throw ProtoError("field " + std::to_string(_number) + " is of another kind");
}

uint64_t ProtoReader::Varint() {
  uint64_t value = 0;
  // Ten groups of seven bits, lowest first, cover 64 bits: AC 02 gives 44 + (2 << 7) = 300.
  for (int shift = 0; shift < 70; shift += 7) {
    if (_rest.empty()) break;
    const uint8_t byte = static_cast<uint8_t>(_rest.front());
    _rest.remove_prefix(1);
    value |= static_cast<uint64_t>(byte & 0x7F) << shift;
    if (byte < 0x80) return value;
  }
  throw ProtoError("damaged message: a number does not end");
}

uint64_t ProtoReader::Fixed(int bytes) {
  if (_rest.size() < static_cast<size_t>(bytes)) throw ProtoError("damaged message: it ends inside a number");
  uint64_t value = 0;
  // Lowest byte first; going through uint8_t prevents sign extension from a signed char.
  for (int i = 0; i < bytes; ++i) value |= static_cast<uint64_t>(static_cast<uint8_t>(_rest[i])) << (8 * i);
  _rest.remove_prefix(bytes);
  return value;
}

}  // namespace Framework
