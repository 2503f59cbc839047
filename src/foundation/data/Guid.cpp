/*
 * Makes random identifiers: NewCompact draws 16 bytes and writes them as hex, and New puts hyphens
 * into that text.
 */
#include "foundation/data/Guid.h"

#include <openssl/rand.h>

#include <stdexcept>

#include "foundation/data/Crypto.h"

namespace Foundation {

std::string Guid::New() {
  std::string text = NewCompact();
  // Each position counts the hyphens before it: 8, 12 + 1, 16 + 2, 20 + 3.
  for (const size_t hyphen : {8, 13, 18, 23}) text.insert(hyphen, 1, '-');
  return text;
}

std::string Guid::NewCompact() {
  unsigned char bytes[16];
  if (RAND_bytes(bytes, sizeof(bytes)) != 1) throw std::runtime_error("no random bytes for an identifier");
  bytes[6] = (bytes[6] & 0x0f) | 0x40;  // version 4: random
  // The two top bits become 10, the variant that goes with the version.
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  return Crypto::ToHex({reinterpret_cast<char*>(bytes), sizeof(bytes)});
}

}  // namespace Foundation
