/*
 * Checks how JSON templates become node trees: references, events, reuse, styles, error messages
 * and restrictions. Each test writes its templates into a folder of its own, which
 * Folders::SetPackage makes the source for Catalogue. Button and Popup stand in for real
 * components; through Describe they name the fields and methods that JSON may use. Popup counts
 * its closings, so a test can tell which copy an event has reached.
 */
#include <gmock/gmock.h>

#include <filesystem>

#include "engine/asset/Catalogue.h"
#include "engine/base/Files.h"
#include "engine/input/BoxArea.h"
#include "engine/scene/BoundEvent.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"

using namespace Engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Button : Component {
  BoundEvent Clicked;
  std::string Label;
  static void Describe(TypeBuilder<Button>& type) {
    type.Member("Clicked", &Button::Clicked);
    type.Member("Label", &Button::Label);
  }
};

struct Popup : Component {
  Ref<Node> Window;
  Ref<Button> Close;
  std::vector<Ref<Button>> Buttons;
  int Closed = 0;
  void OnClose() { ++Closed; }
  static void Describe(TypeBuilder<Popup>& type) {
    type.Member("Window", &Popup::Window);
    type.Member("Close", &Popup::Close);
    type.Member("Buttons", &Popup::Buttons);
    // Registered as a method, so that a BoundEvent in a template can name it as its target.
    type.Method("OnClose", &Popup::OnClose);
  }
};

class TemplateTest : public testing::Test {
 protected:
  TemplateTest() {
    // Clears what an earlier run with the same process number may have left behind.
    std::filesystem::remove_all(Folder);
    Folders::SetPackage(Folder);
    RegisterEngineComponents();
    // Label is the field meant when a template gives a bare value instead of an object, as in
    // "Button": "red".
    ComponentTypes::Register<Button>("Button", "Label");
    ComponentTypes::Register<Popup>("Popup");
  }
  ~TemplateTest() override {
    Root->DestroyNow();
    // Catalogue outlives the fixture, so the templates of this test are released before their
    // files go.
    for (const std::string& address : _written) Catalogue::Release(address);
    std::filesystem::remove_all(Folder);
  }

  void Write(const std::string& address, const std::string& text) {
    // A failed assertion leaves only this function, not the test, and the address is then not
    // noted.
    ASSERT_TRUE(Files::WriteSafely(Folder / "templates" / (address + ".json"), text));
    _written.push_back(address);
  }

  // The process number keeps test runs at the same time out of each other's folder.
  const std::filesystem::path Folder = std::filesystem::temp_directory_path() / ("velmora-" + std::to_string(getpid()));
  Node* Root = Node::Create("Root");

 private:
  std::vector<std::string> _written;
};

TEST_F(TemplateTest, ACopyHasItsOwnObjectsFieldsAndReferences) {
  // A path leads to a node, and the part after the colon picks a component there by its label or
  // names a method. With a leading slash the path starts at the root of the template. The three
  // ways of writing OnClose all have to reach the Popup on the root, two levels above the buttons.
  Write("Home/Popup", R"({
    "Popup": {"Window": "Window", "Close": "Window/Buttons:close", "Buttons": ["/Window/Buttons:close", "Window/Buttons:more"]},
    "children": {
      "Window": {
        "at": [1, -2], "turn": 30, "scale": 2, "active": false, "input": "Ignore Raycast",
        "BoxArea": [3, 1],
        "children": {"Buttons": {
          "Button:close": {"Label": "Close", "Clicked": "Popup.OnClose"},
          "Button:more": {"Label": "More", "Clicked": ["OnClose", "/:OnClose"], "enabled": false}
        }}
      }
    }
  })");
  Popup* first = Catalogue::Create("Home/Popup", Root)->Get<Popup>();
  // Copied from the finished first popup rather than from the template, so its references must be
  // turned towards its own nodes.
  Popup* second = first->Owner()->Copy(Root)->Get<Popup>();
  for (Popup* popup : {first, second}) {
    Node* window = popup->Owner()->Find("Window");
    EXPECT_EQ(popup->Window, window);
    EXPECT_EQ(window->LocalPosition(), (Vec2{1, -2}));
    EXPECT_EQ(window->LocalRotation(), 30);
    EXPECT_EQ(window->LocalScale(), (Vec2{2, 2}));
    EXPECT_FALSE(window->IsActive());
    EXPECT_EQ(window->GetInputLayer(), InputLayer::IgnoreRaycast);
    EXPECT_EQ(window->Get<BoxArea>()->Size(), (Vec2{3, 1}));
    const auto buttons = window->Find("Buttons")->GetAll<Button>();
    EXPECT_THAT(popup->Buttons, ElementsAre(buttons[0], buttons[1]));
    EXPECT_EQ(popup->Close, buttons[0]);
    EXPECT_EQ(popup->Close->Label, "Close");
    EXPECT_FALSE(buttons[1]->IsEnabled());
  }
  second->Buttons[0]->Clicked();
  // The first button calls OnClose once and the second twice, 3 in all, and none may reach the
  // popup that was copied. Being disabled does not keep the event from being called directly.
  second->Buttons[1]->Clicked();
  EXPECT_EQ(first->Closed, 0);
  EXPECT_EQ(second->Closed, 3);
}

TEST_F(TemplateTest, UsedTemplatesAndStylesAreOverwrittenFieldByField) {
  // For First the layers are the used template, then the styles, then its own entries. Size goes
  // from 1 to 5 to 2, while Offset stays (0, 1) from the style, because no later layer names it.
  Write("styles", R"({"Big": {"scale": 3, "BoxArea": {"Size": 5, "Offset": [0, 1]}}, "Red": {"Button": "red"}})");
  Write("Button", R"({"BoxArea": 1, "Button": {"Label": "?", "Clicked": "/Icon:OnClose"},
                      "children": {"Icon": {"Popup": {}, "children": {"Glow": {"at": [1, 1]}}}}})");
  // "Icon/Glow" reaches into the used template and changes a node there, while "New" adds one.
  // Second uses the same template and must not see either change.
  Write("Page", R"({"children": {
    "First": {"use": "Button", "style": ["Big", "Red"], "BoxArea": {"Size": 2},
              "children": {"Icon/Glow": {"at": [0, 7]}, "New": {}}},
    "Second": {"use": "Button", "Button": "Second"}
  }})");
  Node* page = Catalogue::Create("Page", Root);
  Node* first = page->Find("First");
  EXPECT_EQ(first->LocalScale(), (Vec2{3, 3}));
  EXPECT_EQ(first->Get<BoxArea>()->Size(), (Vec2{2, 2}));
  EXPECT_EQ(first->Get<BoxArea>()->Offset(), (Vec2{0, 1}));
  EXPECT_EQ(first->Get<Button>()->Label, "red");
  EXPECT_EQ(first->Find("Icon/Glow")->LocalPosition(), (Vec2{0, 7}));
  EXPECT_NE(first->Find("New"), nullptr);
  Node* second = page->Find("Second");
  EXPECT_EQ(second->Get<Button>()->Label, "Second");
  EXPECT_EQ(second->Find("Icon/Glow")->LocalPosition(), (Vec2{1, 1}));
  // The slash in "/Icon:OnClose" means the root of the used template, not of the page, so each use
  // calls its own Icon.
  second->Get<Button>()->Clicked();
  EXPECT_EQ(second->Find("Icon")->Get<Popup>()->Closed, 1);
  EXPECT_EQ(first->Find("Icon")->Get<Popup>()->Closed, 0);
}

TEST_F(TemplateTest, MistakesNameFileObjectAndField) {
  Write("A/Wrong", R"({
    "Popup": {"Window": "Nowhere", "Close": "."},
    "children": {"Window": {
      "colour": 1, "at": "left", "style": "None", "use": "A/Missing",
      "Nothing": {}, "BoxArea": {"Size": "big", "Wide": 2}, "Button": {"Clicked": "OnOpen"},
      "children": {"Fine": {"at": [1, 2]}}
    }}
  })");
  Write("B/Damaged", "{\"at\": [1,\n 2}");
  Write("C/Twice", R"({"children": {"One": {}, "One": {}}})");
  // A template that uses itself would never end; inside itself it counts as not there.
  Write("D/Circle", R"({"children": {"In": {"use": "D/Circle"}}})");
  Write("E/Fine", "{}");
  const auto mistakes = Catalogue::Check();
  // Files come in order of their names. Within one, the structure of all objects is reported
  // first, such as unknown keys, components and fields; field values that do not fit follow.
  // "Close": "." fails because the node itself has no Button. E/Fine adds nothing.
  EXPECT_THAT(
      mistakes,
      ElementsAre(
          R"(A/Wrong.json: Window: use: there is no template "A/Missing")",
          R"(A/Wrong.json: Window: style: there is no "None")", R"(A/Wrong.json: Window: colour: no such key)",
          R"(A/Wrong.json: Window: at: cannot be "left")", R"(A/Wrong.json: Window: Nothing: no such component)",
          R"(A/Wrong.json: Window: BoxArea.Wide: no such field)", R"(A/Wrong.json: Popup.Window: cannot be "Nowhere")",
          R"(A/Wrong.json: Popup.Close: cannot be ".")", R"(A/Wrong.json: Window: BoxArea.Size: cannot be "big")",
          R"(A/Wrong.json: Window: Button.Clicked: cannot be "OnOpen")",
          testing::AllOf(testing::StartsWith("B/Damaged.json: "), testing::HasSubstr("line 2")),
          R"(C/Twice.json: "One" is there twice)", R"(D/Circle.json: In: use: there is no template "D/Circle")"));
  // Mistakes do not stop the rest of a template from being made.
  EXPECT_EQ(Catalogue::Template("A/Wrong")->Find("Window/Fine")->LocalPosition(), (Vec2{1, 2}));
  EXPECT_EQ(Catalogue::Template("A/Missing"), nullptr);
}

TEST_F(TemplateTest, TextsOfOthersMayOnlyUseWhatIsAllowed) {
  Write("Home/Quit", R"({"Popup": {}})");
  // The list names the only component allowed here. Popup is dropped both where the text names it
  // and where "use" brings it in, but the node Quit remains. The two areas are those of the root
  // and Fine.
  Node* made = Catalogue::ReadTemplate(
      R"({"BoxArea": 2, "Popup": {}, "children": {"Quit": {"use": "Home/Quit"}, "Fine": {"BoxArea": 1}}})", "Theirs",
      {"BoxArea"});
  EXPECT_FALSE(made->GetInChildren<Popup>(true));
  EXPECT_EQ(made->GetAllInChildren<BoxArea>(true).size(), 2u);
  EXPECT_TRUE(made->Find("Quit"));
  // Made without a parent, so the fixture would not destroy it along with Root.
  made->DestroyNow();
}

}  // namespace
