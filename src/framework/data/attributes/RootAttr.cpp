/*
 * Turns the tree into bytes and back, with the game's members nested in one field under the game's
 * number and the root's own members beside it.
 */
#include "framework/data/attributes/RootAttr.h"

namespace Framework {

// Fields are initialised in declaration order, so the two leaves above exist when _ownCount is
// taken, while the derived class adds its nodes later. With 2 own members and 5 of the game, the
// ranges are 0 to 2 and 2 to 7.
RootAttr::RootAttr(int gameNumber) : AttrNode(nullptr, "", 0), _gameNumber(gameNumber), _ownCount(Members().size()) {}

std::string RootAttr::ToBytes() const {
  ProtoWriter out;
  out.Message(_gameNumber, [this](ProtoWriter& game) { PutMembers(game, _ownCount, Members().size()); });
  PutMembers(out, 0, _ownCount);
  return out.Bytes();
}

RootAttr::Content RootAttr::Read(std::string_view bytes) {
  bool hasGame = false;
  bool hasOtherGame = false;
  for (ProtoReader field(bytes); field.Next();) {
    if (field.Number() == _gameNumber) {
      hasGame = true;
      for (ProtoReader game(field.Text()); game.Next();) TakeMember(game, _ownCount, Members().size());
    } else if (field.Number() == 10000 || field.Number() == 20000 || field.Number() == 30000) {
      hasOtherGame = true;
    } else {
      TakeMember(field, 0, _ownCount);
    }
  }
  if (hasGame) return Content::Whole;
  // Every stored tree names its game, so a file without one has lost its content.
  if (!hasOtherGame) throw ProtoError("the file holds no player's tree");
  return Content::OtherGame;
}

}  // namespace Framework
