/*
 * Builds atlases from a JSON file or from single textures, and finds them again by name. Named
 * asks the package's store first and then the guests, which are the atlases made by FromPictures.
 * Guests are held weakly, so the list does not keep them alive. Pages are cached apart from the
 * atlases, by path, so an atlas that is read again can share its pages with sprites still in use.
 */
#include "engine/draw/Atlas.h"

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/NamedAssets.h"

namespace Engine {
namespace {

Insets ReadInsets(const Value& value) {
  return {value[0].AsFloat(), value[1].AsFloat(), value[2].AsFloat(), value[3].AsFloat()};
}

// Of pictures from elsewhere, the newest last.
std::vector<std::weak_ptr<const Atlas>>& Guests() {
  // Never destroyed, so that code running at the program's end can still reach it.
  static auto& guests = *new std::vector<std::weak_ptr<const Atlas>>;
  return guests;
}

}  // namespace

Atlas::Ptr Atlas::FromFile(const std::filesystem::path& file) {
  const auto text = Files::ReadText(file);
  if (!text) {
    Log::Error("The atlas " + file.string() + " cannot be read");
    return nullptr;
  }
  Value content;
  try {
    content = Json::Parse(*text);
  } catch (const Json::Error& error) {
    Log::Error("The atlas " + file.string() + " is damaged: " + error.what());
    return nullptr;
  }
  // The pages have a store of their own: those of an atlas that was given back may still be shown.
  static auto& allPages = *new NamedAssets<Texture>;
  std::vector<Texture::Ptr> pages;
  for (const Value& page : content["pages"].AsList()) {
    // The key includes the atlas's folder, so pages of the same name in two folders stay apart.
    const std::string path = file.parent_path() / page.AsText();
    pages.push_back(allPages.Get(path, [&] { return Texture::FromFileLater(path); }));
  }
  auto atlas = std::make_shared<Atlas>();
  atlas->_name = file.stem().string();
  for (const auto& [name, part] : content["sprites"].AsObject()) {
    // A negative number turns into a huge one here, so the single comparison below catches both
    // ends. Only that sprite is left out; the rest of the atlas is still usable.
    const auto page = static_cast<size_t>(part["page"].AsInt());
    if (page >= pages.size()) {
      Log::Error("The atlas " + file.string() + " has no page for " + name);
      continue;
    }
    // The key is the short name, "tile_1001", while the sprite itself carries the atlas's name
    // too: "Common/tile_1001".
    atlas->_sprites.Set(name, std::make_shared<Sprite>(Sprite{
                                  atlas->_name + "/" + name, pages[page], part["x"].AsFloat(), part["y"].AsFloat(),
                                  part["w"].AsFloat(), part["h"].AsFloat(), ReadInsets(part["slice"]),
                                  ReadInsets(part["margin"]), ReadInsets(part["solid"])}));
  }
  return atlas;
}

Atlas::Ptr Atlas::FromPictures(std::string name, const OrderedMap<std::string, Texture::Ptr>& pictures) {
  auto atlas = std::make_shared<Atlas>();
  for (const auto& [picture, texture] : pictures) {
    // A copy, so that the new name does not change the sprite that Sprite::Of returned.
    auto sprite = std::make_shared<Sprite>(*Sprite::Of(texture));
    sprite->Name = name + "/" + picture;
    atlas->_sprites.Set(picture, std::move(sprite));
  }
  // Moved only now, because the loop above still needs the name.
  atlas->_name = std::move(name);
  // Clearing the expired entries at each addition keeps the list from growing with atlases long
  // gone.
  std::erase_if(Guests(), [](const auto& guest) { return guest.expired(); });
  Guests().push_back(atlas);
  return atlas;
}

Atlas::Ptr Atlas::Named(std::string_view name) {
  static auto& atlases = *new NamedAssets<const Atlas>;
  const Ptr known = atlases.Get(name, [&]() -> Ptr {
    const auto file = Folders::Package() / "pictures" / (std::string(name) + ".json");
    // The test for the file comes first because FromFile would log an error, and the name of a
    // guest normally has no file.
    return std::filesystem::exists(file) ? FromFile(file) : nullptr;
  });
  if (known) return known;
  // From the newest back, so of two living guests with one name the later wins. The lock keeps the
  // atlas alive from the comparison to the return.
  for (auto guest = Guests().rbegin(); guest != Guests().rend(); ++guest) {
    const Ptr atlas = guest->lock();
    if (atlas && atlas->Name() == name) return atlas;
  }
  return nullptr;
}

Sprite::Ptr Atlas::Find(std::string_view sprite) const { return _sprites.GetOr(sprite, nullptr); }

}  // namespace Engine
