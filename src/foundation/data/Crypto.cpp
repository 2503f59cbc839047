/*
 * Wraps OpenSSL's hashing, AES and Base64 functions so that callers pass and get whole strings.
 * The AES methods differ only in direction and initial vector and all end in one helper, which
 * picks the cipher by the key's length and runs it from start to finish. The hashes come back as
 * hexadecimal text, AES results as raw bytes. Nothing is kept between calls, and failures are
 * thrown.
 */
#include "foundation/data/Crypto.h"

#include <openssl/evp.h>
#include <openssl/hmac.h>

#include <memory>
#include <stdexcept>

namespace Foundation {

namespace {

unsigned char* BytesOf(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }
const unsigned char* BytesOf(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

struct AesModes {
  size_t KeyBytes;
  const EVP_CIPHER* (*Ecb)();
  const EVP_CIPHER* (*Cbc)();
};
constexpr AesModes Aes[] = {{16, EVP_aes_128_ecb, EVP_aes_128_cbc},
                            {24, EVP_aes_192_ecb, EVP_aes_192_cbc},
                            {32, EVP_aes_256_ecb, EVP_aes_256_cbc}};

// Without an initial vector in ECB mode, else in CBC mode.
const EVP_CIPHER* AesFor(std::string_view key, std::string_view initial) {
  for (const AesModes& modes : Aes) {
    // OpenSSL gets bare pointers and reads as many bytes as the cipher needs, so the lengths of
    // key and initial vector must be checked before it runs.
    if (modes.KeyBytes != key.size()) continue;
    if (initial.empty()) return modes.Ecb();
    if (initial.size() == 16) return modes.Cbc();
    throw std::invalid_argument("an AES initial vector of " + std::to_string(initial.size()) + " bytes");
  }
  throw std::invalid_argument("an AES key of " + std::to_string(key.size()) + " bytes");
}

std::string RunAes(std::string_view from, std::string_view key, std::string_view initial, bool encrypts) {
  const std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
  // Padding adds up to a whole block: 16 bytes of plain text become 32 of cipher text.
  std::string to(from.size() + EVP_MAX_BLOCK_LENGTH, '\0');
  int size = 0;
  int rest = 0;
  // The order is fixed: the update sets size, and the final step writes behind those bytes. When
  // decrypting, the final step also checks the padding.
  const bool isDone =
      EVP_CipherInit_ex(context.get(), AesFor(key, initial), nullptr, BytesOf(key), BytesOf(initial), encrypts) &&
      EVP_CipherUpdate(context.get(), BytesOf(to), &size, BytesOf(from), static_cast<int>(from.size())) &&
      EVP_CipherFinal_ex(context.get(), BytesOf(to) + size, &rest);
  if (!isDone) throw std::runtime_error(encrypts ? "AES encryption failed" : "AES decryption failed");
  to.resize(size + rest);
  return to;
}

}  // namespace

std::string Crypto::ToHex(std::string_view bytes) {
  constexpr char Digits[] = "0123456789abcdef";
  std::string text;
  // Unsigned, since a negative char would give a negative index. The byte 0xAF becomes "af".
  for (const unsigned char byte : bytes) text += {Digits[byte >> 4], Digits[byte & 15]};
  return text;
}

std::string Crypto::Md5(std::string_view text) {
  unsigned char hash[EVP_MAX_MD_SIZE];
  unsigned size = 0;
  if (!EVP_Digest(text.data(), text.size(), hash, &size, EVP_md5(), nullptr)) {
    throw std::runtime_error("MD5 is not available");
  }
  return ToHex({reinterpret_cast<char*>(hash), size});
}

std::string Crypto::HmacSha256(std::string_view text, std::string_view key) {
  unsigned char hash[EVP_MAX_MD_SIZE];
  unsigned size = 0;
  if (!HMAC(EVP_sha256(), key.data(), static_cast<int>(key.size()), BytesOf(text), text.size(), hash, &size)) {
    throw std::runtime_error("HMAC failed");
  }
  return ToHex({reinterpret_cast<char*>(hash), size});
}

std::string Crypto::AesEcbEncrypt(std::string_view plain, std::string_view key) { return RunAes(plain, key, {}, true); }
std::string Crypto::AesEcbDecrypt(std::string_view cipher, std::string_view key) {
  return RunAes(cipher, key, {}, false);
}

std::string Crypto::AesCbcEncrypt(std::string_view plain, std::string_view key, std::string_view initial) {
  return RunAes(plain, key, initial, true);
}
std::string Crypto::AesCbcDecrypt(std::string_view cipher, std::string_view key, std::string_view initial) {
  return RunAes(cipher, key, initial, false);
}

std::string Crypto::ToBase64(std::string_view bytes) {
  // Each group of three bytes, even a begun one, takes four characters: 5 bytes give 7 / 3 * 4 =
  // 8, plus one.
  std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // and the zero that OpenSSL adds
  text.resize(EVP_EncodeBlock(BytesOf(text), BytesOf(bytes), static_cast<int>(bytes.size())));
  return text;
}

std::string Crypto::FromBase64(std::string_view text) {
  std::string bytes(text.size() / 4 * 3, '\0');
  const int size = EVP_DecodeBlock(BytesOf(bytes), BytesOf(text), static_cast<int>(text.size()));
  // OpenSSL ignores white space at the end, so a text of four characters and a line break would
  // decode; the test of the length rejects it.
  if (size < 0 || text.size() % 4 != 0) throw std::invalid_argument("no Base64 text");
  // OpenSSL counts the padding as zero bytes: "TQ==" decodes to 3 bytes, of which 2 are dropped
  // and "M" stays.
  const size_t padding = text.ends_with("==") ? 2 : text.ends_with("=") ? 1 : 0;
  bytes.resize(size - padding);
  return bytes;
}

}  // namespace Foundation
