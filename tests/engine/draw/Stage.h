#pragma once

#include <gtest/gtest.h>

#include <string>

#include "engine/draw/Screen.h"
#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"

// A small screen of 117 x 200 pixels, ten to a world unit, that shows what the test puts below Root.
class Stage : public testing::Test {
 protected:
  Stage() {
    Engine::Screen::Instance().SetPixelSize(117, 200);
    Engine::Screen::Instance().Fit();
    Engine::Screen::Instance().SetBackground({0, 0, 1, 1});
    Root = Engine::Node::Create("Root");
  }
  ~Stage() override { Root->DestroyNow(); }

  template <class T>
  T* Add(Engine::Vec2 at, Engine::Node* parent = nullptr) {
    Engine::Node* node = Engine::Node::Create("It", parent ? parent : Root);
    node->SetLocalPosition(at);
    return node->AddComponent<T>();
  }

  Engine::SpriteView* AddSquare(Engine::Vec2 at, Engine::Vec2 size, const std::string& color,
                                Engine::Node* parent = nullptr) {
    auto* view = Add<Engine::SpriteView>(at, parent);
    view->SetTexture(Engine::Texture::White());
    view->SetSize(size);
    view->SetColor(*Engine::Color::FromHex(color));
    return view;
  }

  void Draw() { _picture = Engine::Screen::Instance().Picture(); }

  // The colour at a point of the world in the picture drawn last, as "#rrggbb".
  std::string ColorAt(Engine::Vec2 world) const {
    const Engine::Vec2 pixel = Engine::Screen::Instance().ToPixels(world);
    const uint8_t* parts = _picture.At(static_cast<int>(pixel.X), _picture.Height - 1 - static_cast<int>(pixel.Y));
    return Engine::Color{parts[0] / 255.0f, parts[1] / 255.0f, parts[2] / 255.0f, 1}.ToHex();
  }

  Engine::Node* Root;

 private:
  Engine::Pixels _picture;
};
