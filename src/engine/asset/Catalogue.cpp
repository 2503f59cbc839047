/*
 * Reads templates from JSON files, keeps each under its address and makes copies of them on
 * request. Template fills the shelf on first use, Create copies from it, and Release drops an
 * entry so that the next use reads the file again. Failures are kept too, with their mistakes,
 * which Check gathers for the whole folder. ReadTemplate takes a text directly and leaves no entry
 * on the shelf.
 */
#include "engine/asset/Catalogue.h"

#include <algorithm>
#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/MainThread.h"
#include "engine/base/OrderedMap.h"
#include "engine/scene/Node.h"
#include "engine/template/TemplateReader.h"

namespace Engine {

namespace {

struct Entry {
  Ref<Node> Root;  // empty while it is being read, and when there is no such file
  std::vector<std::string> Mistakes;
};

struct Shelf {
  Node* Root;  // inactive, so no hook of a template ever runs
  OrderedMap<std::string, Entry> Templates;

  static Shelf& Get() {
    // Never deleted, so code that runs while the program ends can still reach it.
    static Shelf& shelf = *new Shelf;
    return shelf;
  }

 private:
  Shelf() : Root(Node::Create("Templates")) {
    Root->SetActive(false);
    Root->Keep();
  }
};

std::filesystem::path Folder() { return Folders::Package() / "templates"; }

Node* ReadWith(TemplateReader reader, std::string_view text, const std::string& name) {
  Node* made = reader.Read(text, name, Shelf::Get().Root);
  for (const std::string& mistake : reader.Mistakes()) Log::Error(mistake);
  return made;
}

}  // namespace

Node* Catalogue::Template(std::string_view address) {
  Shelf& shelf = Shelf::Get();
  // Also returns null for an entry known to be missing, so its file isn't sought and its mistake
  // isn't logged again.
  if (const Entry* known = shelf.Templates.Find(address)) return known->Root.Get();
  const std::string name(address);
  // Marks the address as being read. Should reading it ask for the same template again, it finds
  // this empty entry and gets null instead of going round without end.
  shelf.Templates.Set(name, {});
  Entry made;
  if (const auto text = Files::ReadText(Folder() / (name + ".json"))) {
    TemplateReader reader;
    // The braces guarantee the order from left to right, so the mistakes are taken after Read has
    // found them.
    made = {reader.Read(*text, name, shelf.Root), reader.Mistakes()};
  } else {
    made.Mistakes.push_back("There is no template \"" + name + "\"");
  }
  for (const std::string& mistake : made.Mistakes) Log::Error(mistake);
  // Stored afresh rather than through a reference held from before, as reading may have added
  // other entries to the map.
  shelf.Templates.Set(name, made);
  return made.Root.Get();
}

Node* Catalogue::Create(std::string_view address, Node* parent) {
  const Node* source = Template(address);
  return source ? source->Copy(parent) : nullptr;
}

// A known template is handed over before this returns, an unknown one later on the main thread.
// Callers must be ready for both.
void Catalogue::TemplateLater(std::string address, Delegate<void(Node*)> done) {
  if (Shelf::Get().Templates.Contains(address)) return done(Template(address));
  MainThread::Post([address = std::move(address), done = std::move(done)] { done(Template(address)); });
}

Node* Catalogue::ReadTemplate(std::string_view text, const std::string& name) {
  return ReadWith(TemplateReader(), text, name);
}

Node* Catalogue::ReadTemplate(std::string_view text, const std::string& name, const std::vector<std::string>& allowed) {
  return ReadWith(TemplateReader(allowed), text, name);
}

void Catalogue::Release(std::string_view address) {
  auto& templates = Shelf::Get().Templates;
  if (const auto* known = templates.Find(address)) {
    // The node hangs under the shelf's root, so erasing the entry alone would leave it there.
    if (Node* node = known->Root.Get()) node->DestroyNow();
    templates.Erase(address);
  }
}

std::vector<std::string> Catalogue::Check() {
  std::vector<std::string> addresses;
  std::error_code error;
  // With the error code a missing folder gives an empty list instead of an exception.
  for (const auto& entry : std::filesystem::recursive_directory_iterator(
           Folder(), std::filesystem::directory_options::follow_directory_symlink, error)) {
    const auto relative = entry.path().lexically_relative(Folder());
    // Only the styles.json at the top is left out; one in a subfolder counts as a template.
    if (entry.path().extension() == ".json" && relative != "styles.json") {
      // The address is the path without its ending, with forward slashes: "home/button.json"
      // becomes "home/button".
      addresses.push_back((relative.parent_path() / relative.stem()).generic_string());
    }
  }
  // Folders come in no fixed order; sorting keeps the report the same from run to run.
  std::sort(addresses.begin(), addresses.end());
  // All are released before the first is read. Done in one loop, it could destroy a template that
  // an earlier one had just caused to be read.
  for (const std::string& address : addresses) Release(address);
  std::vector<std::string> mistakes;
  for (const std::string& address : addresses) {
    Template(address);
    // Template leaves an entry even for a failure, so the address is there.
    const auto& found = Shelf::Get().Templates.At(address).Mistakes;
    mistakes.insert(mistakes.end(), found.begin(), found.end());
  }
  return mistakes;
}

}  // namespace Engine
