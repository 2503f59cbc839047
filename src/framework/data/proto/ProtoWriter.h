#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Framework {

// Writes a message in the protocol-buffers encoding, field by field.
class ProtoWriter {
 public:
  void Integer(int number, int64_t value);  // booleans and enumerations too
  void Float(int number, float value);
  void Double(int number, double value);
  void Text(int number, std::string_view value);

  // What `write` puts into this writer becomes the embedded message.
  template <class Write>
  void Message(int number, Write&& write) {
    const size_t start = Open(number);
    write(*this);
    Close(start);
  }

  const std::string& Bytes() const { return _bytes; }

 private:
  size_t Open(int number);
  void Close(size_t start);
  void Tag(int number, int wire) { Varint(static_cast<uint64_t>(number) << 3 | wire); }
  void Varint(uint64_t value);
  void Fixed(uint64_t value, int bytes);

  std::string _bytes;
};

}  // namespace Framework
