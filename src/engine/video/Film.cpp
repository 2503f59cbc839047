#include "engine/video/Film.h"

#include <algorithm>
#include <stdexcept>
#include <string_view>

#include "engine/base/Files.h"

namespace Engine {
namespace {

[[noreturn]] void Fail(const char* what) { throw std::runtime_error(what); }

// A piece of the file: a box's content, or a table in it. Never reads beyond its end.
class Box {
 public:
  explicit Box(std::string_view content) : _content(content) {}

  uint64_t Number(size_t at, size_t bytes = 4) const {
    if (at + bytes > _content.size()) Fail("it is cut");
    uint64_t number = 0;
    for (size_t i = 0; i < bytes; ++i) number = number << 8 | static_cast<uint8_t>(_content[at + i]);
    return number;
  }
  std::string_view Name(size_t at) const { return at + 4 <= _content.size() ? _content.substr(at, 4) : ""; }

  // The boxes in it of that name.
  std::vector<Box> All(std::string_view name) const {
    std::vector<Box> found;
    for (size_t at = 0; at + 8 <= _content.size();) {
      uint64_t size = Number(at);
      size_t head = 8;
      if (size == 1) size = Number(at + 8, 8), head = 16;
      if (size == 0) size = _content.size() - at;
      if (size < head || size > _content.size() - at) Fail("it is cut");
      if (Name(at + 4) == name) found.emplace_back(_content.substr(at + head, size - head));
      at += size;
    }
    return found;
  }
  Box Find(std::string_view name) const {
    const std::vector<Box> found = All(name);
    if (found.empty()) Fail("a part is missing");
    return found.front();
  }

  // How many entries the table has whose count stands at `at`; each takes that many bytes.
  size_t Count(size_t at, size_t entrySize) const {
    const uint64_t count = Number(at);
    if (count * entrySize > _content.size()) Fail("it is cut");
    return count;
  }

 private:
  std::string_view _content;
};

Box VideoTrack(const Box& file) {
  for (const Box& track : file.Find("moov").All("trak")) {
    const Box media = track.Find("mdia");
    if (media.Find("hdlr").Name(8) == "vide") return media;
  }
  Fail("it has no pictures");
}

// How many bytes each picture takes.
std::vector<size_t> SizesOf(const Box& table, size_t fileSize) {
  const Box sizes = table.Find("stsz");
  const uint64_t common = sizes.Number(4);
  const size_t count = sizes.Count(8, common == 0 ? 4 : 0);
  // Even the smallest picture takes some bytes, so damage cannot ask for a list without end.
  if (count > fileSize / 16) Fail("it is cut");
  std::vector<size_t> all(count, common);
  for (size_t i = 0; common == 0 && i < count; ++i) all[i] = sizes.Number(12 + i * 4);
  return all;
}

// When each picture begins, and last when the film ends.
std::vector<float> TimesOf(const Box& table, size_t count, double unit) {
  const Box runs = table.Find("stts");
  std::vector<float> all;
  double time = 0;
  for (size_t i = 0, runCount = runs.Count(4, 8); i < runCount; ++i) {
    const uint64_t length = runs.Number(12 + i * 8);
    for (uint64_t n = runs.Number(8 + i * 8); n > 0 && all.size() < count; --n) {
      all.push_back(static_cast<float>(time));
      time += static_cast<double>(length) * unit;
    }
  }
  all.resize(count);
  all.push_back(static_cast<float>(time));
  return all;
}

// Where in the file each picture lies. They lie in chunks; a run tells from which chunk on each holds so many.
std::vector<size_t> PlacesOf(const Box& table, const std::vector<size_t>& sizes) {
  const std::vector<Box> wide = table.All("co64");
  const Box chunks = wide.empty() ? table.Find("stco") : wide.front();
  const size_t width = wide.empty() ? 4 : 8;
  const Box runs = table.Find("stsc");
  const size_t runCount = runs.Count(4, 12);
  std::vector<size_t> all;
  size_t run = 0;
  for (size_t chunk = 0, chunkCount = chunks.Count(4, width); chunk < chunkCount && runCount > 0; ++chunk) {
    while (run + 1 < runCount && runs.Number(8 + (run + 1) * 12) <= chunk + 1) ++run;
    size_t at = chunks.Number(8 + chunk * width, width);
    for (uint64_t n = runs.Number(12 + run * 12); n > 0 && all.size() < sizes.size(); --n) {
      all.push_back(at);
      at += sizes[all.size() - 1];
    }
  }
  return all;
}

}  // namespace

Film Film::Read(const std::string& path) {
  Film film;
  film._bytes = Files::ReadText(path).value_or("");
  const size_t fileSize = film._bytes.size();
  const Box media = VideoTrack(Box(film._bytes));
  const Box head = media.Find("mdhd");
  const double unit = 1.0 / std::max<double>(1, head.Number(head.Number(0, 1) == 1 ? 20 : 12));
  const Box table = media.Find("minf").Find("stbl");

  const std::vector<size_t> sizes = SizesOf(table, fileSize);
  const std::vector<float> times = TimesOf(table, sizes.size(), unit);
  const std::vector<size_t> places = PlacesOf(table, sizes);
  if (places.size() != sizes.size() || sizes.empty()) Fail("pictures are missing");
  for (size_t i = 0; i < sizes.size(); ++i) {
    if (places[i] > fileSize || sizes[i] > fileSize - places[i]) Fail("it is cut");
    film._pictures.push_back({places[i], sizes[i], times[i]});
  }
  film._seconds = times.back();
  return film;
}

int Film::IndexAt(float seconds) const {
  const auto next = std::ranges::upper_bound(_pictures, seconds, {}, &Place::Begin);
  return std::max(static_cast<int>(next - _pictures.begin()) - 1, 0);
}

Pixels Film::Picture(int index) const {
  const Place& place = _pictures.at(index);
  auto pixels = PictureFile::Read(std::string_view(_bytes).substr(place.At, place.Size));
  if (!pixels) Fail("a picture is damaged");
  return std::move(*pixels);
}

}  // namespace Engine
