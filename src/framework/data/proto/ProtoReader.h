#pragma once

#include <cstdint>
#include <stdexcept>
#include <string_view>

namespace Framework {

// Bytes that are no message, or a field of another kind than asked for.
class ProtoError : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Walks the fields of a message in the protocol-buffers encoding. The message's bytes must outlive it.
class ProtoReader {
 public:
  enum Wire { WireVarint = 0, WireFixed64 = 1, WireBytes = 2, WireFixed32 = 5 };

  explicit ProtoReader(std::string_view message) : _rest(message) {}

  // Goes on to the next field; false at the end of the message.
  bool Next();

  int Number() const { return _number; }
  int64_t Integer() const;
  float Float() const;
  double Double() const;
  std::string_view Text() const;  // also the bytes of an embedded message

 private:
  void Expect(Wire wire) const;
  uint64_t Varint();
  uint64_t Fixed(int bytes);

  std::string_view _rest;
  int _number = 0;
  int _wire = 0;
  uint64_t _bits = 0;
  std::string_view _text;
};

}  // namespace Framework
