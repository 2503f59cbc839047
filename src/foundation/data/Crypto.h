#pragma once

#include <string>
#include <string_view>

namespace Foundation {

// Hashing, signing and encrypting of texts and bytes, as the game's servers expect it.
class Crypto {
 public:
  static std::string ToHex(std::string_view bytes);  // lower-case digits, as in what the next two answer
  static std::string Md5(std::string_view text);
  static std::string HmacSha256(std::string_view text, std::string_view key);

  // ECB mode, padded after PKCS#7. The key has 16, 24 or 32 bytes. Both throw: on a key of another length, on bytes
  // that the key did not encrypt.
  static std::string AesEcbEncrypt(std::string_view plain, std::string_view key);
  static std::string AesEcbDecrypt(std::string_view cipher, std::string_view key);

  // The same in CBC mode. The initial vector has 16 bytes and is needed again for reading.
  static std::string AesCbcEncrypt(std::string_view plain, std::string_view key, std::string_view initial);
  static std::string AesCbcDecrypt(std::string_view cipher, std::string_view key, std::string_view initial);

  static std::string ToBase64(std::string_view bytes);   // standard alphabet, padded
  static std::string FromBase64(std::string_view text);  // throws on any other text
};

}  // namespace Foundation
