/*
 * Builds a scrolling list of debug controls from a table of row builders. OnCreated runs the
 * builders in the order of their keys, each adds its row through one of the Add methods, and
 * PlaceRows then sets their positions once all heights are known. Rows are copies of templates
 * inside the scroll content, and _rows remembers their nodes and heights. A row added later would
 * stay unplaced until PlaceRows runs again.
 */
#include "app/debug/DebugMainUi.h"

#include "app/debug/DeviceInfo.h"
#include "engine/base/Invariant.h"
#include "engine/device/AdMediation.h"
#include "engine/input/TextField.h"
#include "engine/text/TextView.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "framework/component/UiButton.h"
#include "remote/config/QVRemoteConfigDebugTool.h"

namespace App {

using Engine::Node;
using Foundation::QVFAppInfo;
using Foundation::QVPreferences;
using Remote::QVRemoteConfigDebugTool;
using Remote::TestUrlType;

namespace {

// The height of a single row and also the distance between the fields of a row with several.
constexpr float RowHeight = 1.35f;

void OnPress(Node& button, std::function<void()> pressed) {
  button.Get<Framework::UiButton>()->OnClick = Engine::Action(std::move(pressed));
}

Engine::TextView& Label(const Node& node) { return *node.Find("Label")->Get<Engine::TextView>(); }

// The folder of a developer's own tables.
void AddFolderRow(DebugMainUi& panel, TestUrlType type, const std::string& name, const std::string& placeholder,
                  const std::string& button) {
  // Asks for the setting at each call, and falls back to the placeholder while none is set.
  const auto folder = [type, placeholder] {
    const std::string used = QVRemoteConfigDebugTool::GetTestRemoteUrl(type);
    return used.empty() ? placeholder : used;
  };
  // The handlers capture by copy because they run long after this function has returned.
  panel.AddInputItem({folder()}, button, [=](const DebugMainUi::Texts& texts, const DebugMainUi::ShowText& show) {
    QVRemoteConfigDebugTool::SetTestRemoteUrl(type, texts[0], [=](bool isSet) {
      DebugMainUi::Toast(isSet ? "设置" + name + "成功，再次打开查看完整url" : "不允许空字符串");
    });
    // Reads the setting again, so the field shows the value in use and not simply what was typed.
    show(folder());
  });
}

void SetCountry(const std::string& country) {
  if (!country.empty()) {
    // The code is stored in lower case, together with a note that it came from the debug panel.
    QVPreferences::SetString("UserInfoKeyOriginalCountryCode", Engine::Invariant::ToLower(country));
    QVPreferences::SetString("UserInfoKeyOriginalCountrySource", "debug");
  }
  DebugMainUi::Toast("Country Set " + country + " Success");
}

}  // namespace

// The map is made at the first call and shared from then on. Its keys decide the order, so a row
// under 4 would come between 3 and 6, and assigning to a key in use replaces that row. Changes
// must come before OnCreated, which reads the map once.
std::map<int, std::function<void(DebugMainUi&)>>& DebugMainUi::Rows() {
  using Panel = DebugMainUi;
  static const auto nothing = [](const Texts&, const ShowText&) {};
  static std::map<int, std::function<void(Panel&)>> rows{
      {1,
       [](Panel& panel) {
         AddFolderRow(panel, TestUrlType::ConfigUrl, "ConfigUrl", "请输入Remote Config私有文件夹名", "设置Config");
       }},
      {2,
       [](Panel& panel) {
         AddFolderRow(panel, TestUrlType::CmsUrl, "CmsUrl", "请输入Remote Cms私有文件夹名", "设置Cms");
       }},
      {3,
       [](Panel& panel) {
         const std::string days = std::to_string(QVFAppInfo::GetLoginDaysRelative());
         panel.AddInputItem({"当前" + days + ",设置后只有清数据才会恢复实际值"}, "设置相对登录天数", nothing);
       }},
      {6,
       [](Panel& panel) {
         panel.AddToggleItem(EnableAdReward, "动态id-启用Reward(否则是全屏）",
                             [](bool isOn) { EnableAdReward = isOn; });
       }},
      {7,
       [](Panel& panel) {
         panel.AddInputItem({QVFAppInfo::GetOriginalCountryCodeBySimThenSettings()}, "设置国家",
                            [](const Texts& texts, const ShowText&) { SetCountry(texts[0]); });
       }},
      {8, [](Panel& panel) { panel.AddInputItem({"动态id-请求（1成功 0失败, 空格分开）"}, "保存", nothing); }},
      {9, [](Panel& panel) { panel.AddInputItem({"动态id-ecpm（int，空格分开）"}, "保存", nothing); }},
      {10,
       [](Panel& panel) {
         panel.AddButtonItem("Adverts", [](const ShowText&) { Engine::AdMediation::Current().ShowDebugger(); });
       }},
  };
  return rows;
}

void DebugMainUi::OnCreated() {
  for (const auto& [place, add] : Rows()) add(*this);
  // The device text goes last, below all rows from the map. It starts with height 0 because its
  // real height depends on the text wrapped to the box's width, so the text has to be set first.
  // One RowHeight is added as room.
  auto& info = *AddRow("TempText", 0).Get<Engine::TextView>();
  info.SetText(BuildDeviceInfo());
  _rows.back().Height = info.PreferredSize(info.Box().X).Y + RowHeight;
  PlaceRows();
}

Node& DebugMainUi::AddRow(const char* sample, float height) {
  Node* content = _scroll->GetContentTransform();
  Node* row = content->Find(sample)->Copy(content);
  // Makes the copy visible even if its template is switched off.
  row->SetActive(true);
  _rows.push_back({row, height});
  return *row;
}

// One below another from the content's upper edge.
void DebugMainUi::PlaceRows() {
  // Positions count from the middle of the content. With two rows of 1.35 in a view 10 high, top
  // is 5 and the rows lie at 4.325 and 2.975. Taking the larger of content and view keeps a short
  // list at the upper edge. A taller row is still placed by its first line, and the rest of it
  // hangs below.
  float height = 0;
  for (const Row& row : _rows) height += row.Height;
  _scroll->SetContentSize({0, height});
  float top = std::max(height, _scroll->GetViewSize().Y) / 2;
  for (const Row& row : _rows) {
    row.Place->SetLocalPosition({0, top - RowHeight / 2});
    top -= row.Height;
  }
}

void DebugMainUi::AddInputItem(const Texts& placeholders, const std::string& button,
                               std::function<void(const Texts&, const ShowText&)> pressed) {
  // Needs at least one placeholder, since the template brings one field. Three placeholders give a
  // height of 4.05.
  Node& row = AddRow("TempInput", RowHeight * static_cast<float>(placeholders.size()));
  std::vector<Engine::TextField*> inputs{row.Find("Input")->Get<Engine::TextField>()};
  // Further fields are copies of the first, each one RowHeight below the last, so field i belongs
  // to placeholder i.
  while (inputs.size() < placeholders.size()) {
    Node* next = inputs.front()->Owner()->Copy(&row);
    const Engine::Vec2 place = inputs.back()->Owner()->LocalPosition();
    next->SetLocalPosition(place - Engine::Vec2{0, RowHeight});
    inputs.push_back(next->Get<Engine::TextField>());
  }
  for (size_t i = 0; i < inputs.size(); ++i) {
    inputs[i]->Owner()->Find("Hint")->Get<Engine::TextView>()->SetText(placeholders[i]);
  }
  Node* control = row.Find("Button");
  Label(*control).SetText(button);
  // The texts are read at the press, not when the row is built. The captured fields belong to the
  // row and must live as long as its button.
  OnPress(*control, [inputs, pressed = std::move(pressed)] {
    Texts texts;
    for (const Engine::TextField* input : inputs) texts.push_back(input->Text());
    pressed(texts, [inputs](const std::string& text) {
      inputs.size() == 1 ? inputs.front()->SetText(text) : Toast("设置成功");
    });
  });
}

void DebugMainUi::AddToggleItem(bool isOn, const std::string& label, std::function<void(bool)> changed) {
  Node& row = AddRow("TempToggle", RowHeight);
  Label(row).SetText(label);
  Node* mark = row.Find("Mark");
  mark->SetActive(isOn);
  // The mark itself holds the state. It is flipped first, so the handler receives the new value.
  OnPress(row, [mark, changed = std::move(changed)] {
    mark->SetActive(!mark->IsActive());
    changed(mark->IsActive());
  });
}

void DebugMainUi::AddButtonItem(const std::string& label, std::function<void(const ShowText&)> pressed) {
  Node& row = AddRow("TempBtn", RowHeight);
  Label(row).SetText(label);
  // Capturing the reference is sound while the node lives: it points into the scene tree and not
  // into _rows, whose elements move as it grows.
  OnPress(row, [&row, pressed = std::move(pressed)] {
    pressed([&row](const std::string& text) { Label(row).SetText(text); });
  });
}

void DebugMainUi::Describe(Engine::TypeBuilder<DebugMainUi>& type) {
  type.Base<DebugPanel>();
  type.Members<&DebugMainUi::_scroll>();
}

}  // namespace App
