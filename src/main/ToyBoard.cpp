/*
 * Builds a pile of tiles from the Toys/Tile template, layer by layer, and lets them drop into
 * place. ToyBoard gives each Toy its picture and layer once; from then on a tile answers the
 * pointer by itself, with tweens, a sound and particles.
 */
#include "main/ToyBoard.h"

#include <algorithm>
#include <array>

#include "engine/asset/Catalogue.h"
#include "engine/draw/Screen.h"
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Drawn.h"
#include "engine/scene/Node.h"
#include "engine/sound/SoundSource.h"

using namespace Engine;

namespace Main {

namespace {
constexpr Vec2 TileSize{1.44f, 1.68f};
constexpr int Pictures = 12;

struct Layer {
  int Columns;
  int Rows;
};
constexpr std::array<Layer, 4> Layers{{{7, 6}, {6, 5}, {5, 3}, {2, 1}}};
}  // namespace

void ToyBoard::Describe(TypeBuilder<ToyBoard>& type) {
  type.Member("Title", &ToyBoard::_title);
  type.Member("Hint", &ToyBoard::_hint);
}

// Below the upper and above the lower edge, at most this far from the middle.
void ToyBoard::PlaceTexts() {
  constexpr float furthest = 8.6f;
  // A top edge at 7 gives 6, one at 12 gives 8.6.
  const float place = std::min(Screen::Instance().View().Top() - 1, furthest);
  _title->SetLocalPosition({0, place});
  _hint->SetLocalPosition({0, -place});
}

void ToyBoard::OnStart() {
  PlaceTexts();
  int number = 0;
  for (int layer = 0; layer < static_cast<int>(Layers.size()); ++layer) {
    const auto [columns, rows] = Layers[layer];
    for (int row = 0; row < rows; ++row) {
      for (int column = 0; column < columns; ++column, ++number) {
        Node* node = Catalogue::Create("Toys/Tile", Owner());
        // Without the template the layout stops here, as no other tile could be made either.
        if (!node) return;
        // Centres each layer on the board: the first of 7 columns and 6 rows lies at -3 and 2.5
        // tiles, which is (-4.32, 4.2).
        const Vec2 place = TileSize * Vec2{column - (columns - 1) / 2.0f, (rows - 1) / 2.0f - row};
        // 7 and 12 share no factor, so twelve tiles in a row get twelve different pictures,
        // beginning with 1, 8, 3.
        node->Get<Toy>()->Show(1 + number * 7 % Pictures, layer);
        node->SetLocalPosition(place + Vec2{0, 20});
        Tween::Move(*node, place, 0.5f).Delay(0.3f * layer + 0.02f * (row + column)).Ease(Ease::OutBack);
        if (layer + 1 == static_cast<int>(Layers.size())) node->SetName("Top");
      }
    }
  }
}

void Toy::Describe(TypeBuilder<Toy>& type) { type.Member("Picture", &Toy::_picture); }

void Toy::Show(int picture, int layer) {
  _picture->SetSprite("Common/tile_" + std::to_string(1000 + picture));
  Owner()->Get<SortingGroup>()->SetOrder(layer);
}

void Toy::OnPointerPress(const PointerEvent&) { Tween::Scale(*Owner(), 0.95f, 0.08f); }
// Goes to a fixed scale of 1, so a template with another resting scale would lose it after the
// first touch.
void Toy::OnPointerRelease(const PointerEvent&) { Tween::Scale(*Owner(), 1, 0.15f).Ease(Ease::OutBack); }

void Toy::OnPointerClick(const PointerEvent&) {
  Owner()->Get<SoundSource>()->Play();
  Owner()->GetInChildren<Particles>()->Play();
  Node& picture = *_picture->Owner();
  Tween::Rotate(picture, picture.LocalRotation() + 360, 0.5f).Ease(Ease::OutBack);
}

}  // namespace Main
