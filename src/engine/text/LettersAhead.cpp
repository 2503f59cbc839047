/*
 * Draws the characters of given texts on a pool thread, with a FreeType library and faces of its
 * own, and posts the results to the main thread. There Take puts them among the letters of the
 * shared faces.
 */
#include "engine/text/LettersAhead.h"

#include <ft2build.h>
#include FT_FREETYPE_H

#include <algorithm>
#include <set>
#include <utility>

#include "engine/base/MainThread.h"
#include "engine/base/ThreadPool.h"
#include "engine/text/Fonts.h"
#include "engine/text/TextMarks.h"

namespace Engine {
namespace {

struct Ahead {
  // Position in the list of faces, as the worker's FontFace objects are not those of the main
  // thread.
  size_t Face;
  unsigned Glyph;
  DrawnLetter Drawn;
};

void HandOver(std::vector<Ahead> letters) {
  MainThread::Post([letters = std::move(letters)] {
    const auto& faces = Fonts::All();
    for (const Ahead& letter : letters) {
      if (letter.Face < faces.size()) faces[letter.Face]->Take(letter.Glyph, letter.Drawn);
    }
  });
}

void DrawAll(const Fonts::Faces& faces, const std::vector<std::string>& texts) {
  constexpr size_t atOnce = 32;
  std::set<char32_t> known;
  std::vector<Ahead> letters;
  for (const std::string& text : texts) {
    for (const MarkedCharacter& character : ReadMarks(text)) {
      // Each character is looked up once per call, however often the texts repeat it.
      if (!known.insert(character.Code).second) continue;
      const auto face = std::ranges::find_if(faces, [&](const auto& each) { return each->Has(character.Code); });
      if (face == faces.end()) continue;
      const unsigned glyph = (*face)->GlyphOf(character.Code);
      letters.push_back({static_cast<size_t>(face - faces.begin()), glyph, (*face)->Draw(glyph)});
      // Handing over in portions of 32 lets the first letters be used early and keeps each task on
      // the main thread short.
      if (letters.size() == atOnce) HandOver(std::exchange(letters, {}));
    }
  }
  HandOver(std::move(letters));
}

}  // namespace

void LettersAhead::Draw(std::vector<std::string> texts) {
  ThreadPool::Run([texts = std::move(texts)] {
    FT_Library library = nullptr;
    if (FT_Init_FreeType(&library) != 0) return;
    // The faces are a temporary that ends with this statement, as they must be closed before their
    // library.
    DrawAll(Fonts::Open(library), texts);
    FT_Done_FreeType(library);
  });
}

}  // namespace Engine
