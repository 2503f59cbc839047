/*
 * Enters the drawing components in ComponentTypes, so it has to run before a template that uses
 * them is read; the two box types go in together, by type alone.
 */
#include "engine/draw/DrawComponents.h"

#include "engine/draw/CanvasBox.h"
#include "engine/draw/GroupAlpha.h"
#include "engine/draw/Mask.h"
#include "engine/draw/SpriteView.h"
#include "engine/template/ComponentTypes.h"
#include "engine/text/TextView.h"

namespace Engine {

void RegisterDrawComponents() {
  ComponentTypes::Register<SpriteView>("SpriteView", "Sprite");
  ComponentTypes::Register<TextView>("TextView", "Text");
  ComponentTypes::Register<Mask>("Mask", "Size");
  ComponentTypes::Register<GroupAlpha>("GroupAlpha", "Alpha");
  ComponentTypes::Register<CanvasBox, ScreenBox>();
}

}  // namespace Engine
