/*
 * Writes an mp4 file in memory as three boxes in a row: the file type, the bytes of all pictures,
 * and the description of the film. Boxes nest by value: Add copies the finished bytes of a box, so
 * an inner box must be complete before it is added. The description finds the pictures by one
 * offset and a list of sizes, which ties it to the order in which the boxes are joined at the end.
 */
#include "FilmFile.h"

#include <cstdint>
#include <string_view>

namespace {

// Builds the file's boxes: a size, a name, the content. Numbers have their highest byte first.
class Box {
 public:
  // The four zero bytes keep room for the size, which Done fills in.
  explicit Box(std::string_view name) { _bytes.append(4, '\0').append(name); }

  // Writes the lowest bytes of the number: 0x1234 in two bytes gives 12 34.
  Box& Number(uint32_t number, int bytes = 4) {
    for (int i = bytes - 1; i >= 0; --i) _bytes += static_cast<char>(number >> (8 * i));
    return *this;
  }
  Box& Zeros(int bytes) {
    _bytes.append(static_cast<size_t>(bytes), '\0');
    return *this;
  }
  Box& Text(std::string_view text) {
    _bytes += text;
    return *this;
  }
  // The identity: ones with 16 bits of fraction, but the last one with 30.
  Box& Matrix() { return Number(0x10000).Zeros(12).Number(0x10000).Zeros(12).Number(0x40000000); }
  Box& Add(const Box& box) { return Text(box.Done()); }

  // The size counts its own four bytes and the name. It goes into a copy, so the box can still
  // grow.
  std::string Done() const {
    std::string done = _bytes;
    for (int i = 0; i < 4; ++i) done[i] = static_cast<char>(_bytes.size() >> (24 - 8 * i));
    return done;
  }

 private:
  std::string _bytes;
};

// "mp4v" with the object type 0x6C means JPEG pictures.
Box Format(int width, int height) {
  Box stream("esds");
  // Each length counts what follows it: 21 is 3 zeros, 2 + 13 for the next descriptor and 2 + 1
  // for the last.
  stream.Zeros(4).Number(3, 1).Number(21, 1).Zeros(3);
  stream.Number(4, 1).Number(13, 1).Number(0x6C, 1).Number(0x11, 1).Zeros(11);
  stream.Number(6, 1).Number(1, 1).Number(2, 1);
  Box format("mp4v");
  format.Zeros(6).Number(1, 2).Zeros(16).Number(width, 2).Number(height, 2).Number(0x480000).Number(0x480000);
  format.Zeros(4).Number(1, 2).Zeros(32).Number(24, 2).Number(0xFFFF, 2).Add(stream);
  return format;
}

}  // namespace

std::string FilmFile(const std::vector<std::string>& pictures, int width, int height, int picturesPerSecond) {
  const auto count = static_cast<uint32_t>(pictures.size());
  const std::string kind = Box("ftyp").Text("isom").Number(512).Text("isommp41").Done();

  Box data("mdat");
  Box sizes("stsz");
  // The zeros include a common size of 0, which means that each picture has its own in the list.
  sizes.Zeros(8).Number(count);
  for (const std::string& picture : pictures) {
    data.Text(picture);
    sizes.Number(static_cast<uint32_t>(picture.size()));
  }

  Box table("stbl");
  table.Add(Box("stsd").Zeros(4).Number(1).Add(Format(width, height)));
  // One entry for all: each picture lasts one tick, and a second has picturesPerSecond ticks. 100
  // pictures at 20 last 5 seconds.
  table.Add(Box("stts").Zeros(4).Number(1).Number(count).Number(1));
  table.Add(Box("stsc").Zeros(4).Number(1).Number(1).Number(count).Number(1));
  table.Add(sizes);
  // Where the first picture begins: after the first box, 24 bytes, and the 8 bytes that head
  // "mdat". Anything put between them would shift it.
  table.Add(Box("stco").Zeros(4).Number(1).Number(static_cast<uint32_t>(kind.size()) + 8));

  const Box files = Box("dinf").Add(Box("dref").Zeros(4).Number(1).Add(Box("url ").Number(1)));
  const Box information = Box("minf").Add(Box("vmhd").Number(1).Zeros(8)).Add(files).Add(table);
  const Box handler = Box("hdlr").Zeros(8).Text("vide").Zeros(13);
  const Box mediaHead = Box("mdhd").Zeros(12).Number(picturesPerSecond).Number(count).Number(0x55C4, 2).Zeros(2);
  const Box media = Box("mdia").Add(mediaHead).Add(handler).Add(information);

  Box trackHead("tkhd");
  trackHead.Number(7).Zeros(8).Number(1).Zeros(4).Number(count).Zeros(16).Matrix();
  trackHead.Number(width << 16).Number(height << 16);
  Box head("mvhd");
  head.Zeros(12).Number(picturesPerSecond).Number(count).Number(0x10000).Number(0x100, 2).Zeros(10).Matrix();
  head.Zeros(24).Number(2);
  const Box film = Box("moov").Add(head).Add(Box("trak").Add(trackHead).Add(media));
  return kind + data.Done() + film.Done();
}
