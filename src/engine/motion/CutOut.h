#pragma once

#include "engine/motion/Animator.h"

namespace Engine {

// A character of several pictures that turn about joints. A rig file names the parts and the animations; the parts
// become objects below this one, and the Animator on this node plays the animations by their names:
//   character->Get<Animator>()->Play("cheer", {.End = 0.8f, .Completed = ...});
// In a rig lengths are pixels, y points down and turns go clockwise; keys have the eases of clips. Its animations may
// name events, "events": [[0.4, "jump"]], which Animator::Called tells. "states" are those of clips. A part may show
// another one's "picture".
class CutOut : public Component {
 public:
  const Value& Rig() const { return _rig; }
  // The rig itself, or a file of the package without its ending. A missing or damaged one is logged and gives no parts.
  void SetRig(Value rig) { _rig = std::move(rig); }
  const std::string& Pictures() const { return _pictures; }
  void SetPictures(std::string pictures) {
    _pictures = std::move(pictures);
  }  // the atlas that has a picture for each part

  void Build(const Value& rig);

  void OnCreated() override;
  static void Describe(TypeBuilder<CutOut>& type);

 private:
  Value _rig;
  std::string _pictures;
};

}  // namespace Engine
