/*
 * Makes random identifiers from 16 bytes of OpenSSL's generator; the hyphenated form is the plain
 * one with hyphens put in.
 */
#include "foundation/system/Guid.h"

#include <openssl/rand.h>

#include <array>
#include <stdexcept>

namespace Foundation {

std::string NewPlainGuid() {
  std::array<unsigned char, 16> bytes;
  // The array starts uninitialised, so any result but 1 must stop here.
  if (RAND_bytes(bytes.data(), bytes.size()) != 1) throw std::runtime_error("No random bytes for an identifier");
  bytes[6] = (bytes[6] & 0x0F) | 0x40;  // version 4
  // Keeps six random bits and sets the top two to 10, the standard variant: 0xFF becomes 0xBF.
  bytes[8] = (bytes[8] & 0x3F) | 0x80;
  constexpr char Digits[] = "0123456789abcdef";
  std::string text;
  for (const unsigned char byte : bytes) text += {Digits[byte >> 4], Digits[byte & 15]};
  return text;
}

std::string NewGuid() {
  std::string text = NewPlainGuid();
  // Goes from the back, so that an insertion does not shift the places still to come.
  for (const size_t at : {20, 16, 12, 8}) text.insert(at, 1, '-');
  return text;
}

}  // namespace Foundation
