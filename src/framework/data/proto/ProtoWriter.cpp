/*
 * Appends fields in the protocol-buffers encoding to one string, each as a tag and then its value.
 */
#include "framework/data/proto/ProtoWriter.h"

#include <bit>

#include "framework/data/proto/ProtoReader.h"

namespace Framework {

void ProtoWriter::Integer(int number, int64_t value) {
  Tag(number, ProtoReader::WireVarint);
  // A negative value becomes a huge unsigned one and takes ten bytes.
  Varint(static_cast<uint64_t>(value));
}

void ProtoWriter::Float(int number, float value) {
  Tag(number, ProtoReader::WireFixed32);
  Fixed(std::bit_cast<uint32_t>(value), 4);
}

void ProtoWriter::Double(int number, double value) {
  Tag(number, ProtoReader::WireFixed64);
  Fixed(std::bit_cast<uint64_t>(value), 8);
}

void ProtoWriter::Text(int number, std::string_view value) {
  Tag(number, ProtoReader::WireBytes);
  Varint(value.size());
  _bytes += value;
}

size_t ProtoWriter::Open(int number) {
  Tag(number, ProtoReader::WireBytes);
  return _bytes.size();
}

void ProtoWriter::Close(size_t start) {
  // The length's own width depends on the content, so it is inserted in front once the content is
  // complete. Nested messages must therefore close innermost first, or the outer length would be
  // wrong.
  ProtoWriter length;
  length.Varint(_bytes.size() - start);
  _bytes.insert(start, length._bytes);
}

void ProtoWriter::Varint(uint64_t value) {
  // 300 becomes AC 02: the low byte of 300 | 0x80 is AC, then 300 >> 7 is 2.
  for (; value >= 0x80; value >>= 7) _bytes += static_cast<char>(value | 0x80);
  _bytes += static_cast<char>(value);
}

void ProtoWriter::Fixed(uint64_t value, int bytes) {
  for (int i = 0; i < bytes; ++i) _bytes += static_cast<char>(value >> (8 * i));
}

}  // namespace Framework
