#include "foundation/data/Guid.h"

#include <openssl/rand.h>

#include <algorithm>
#include <stdexcept>

namespace Foundation {

std::string Guid::New() {
  unsigned char bytes[16];
  if (RAND_bytes(bytes, sizeof(bytes)) != 1) throw std::runtime_error("no random bytes for an identifier");
  bytes[6] = (bytes[6] & 0x0f) | 0x40;  // version 4: random
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  std::string text;
  for (int i = 0; i < 16; ++i) {
    if (i == 4 || i == 6 || i == 8 || i == 10) text += '-';
    text += "0123456789abcdef"[bytes[i] >> 4];
    text += "0123456789abcdef"[bytes[i] & 15];
  }
  return text;
}

std::string Guid::NewCompact() {
  std::string text = New();
  std::erase(text, '-');
  return text;
}

}  // namespace Foundation
