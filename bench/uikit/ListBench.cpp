/*
 * Times a scroll event in a recycling list of 100 and of 10,000 cards, which shows whether the
 * cost grows with the length. The list is put together by hand from a root, a viewport and a
 * content box. Cards makes and fills the views that RecycleView asks for, and the loop moves the
 * content and then raises ValueChanged itself.
 */
#include <benchmark/benchmark.h>

#include "engine/draw/Mask.h"
#include "engine/text/TextView.h"
#include "uikit/list/LayoutManager.h"
#include "uikit/list/RecycleView.h"
#include "uikit/list/ScrollRectFaster.h"

using namespace UiKit;
using Engine::CanvasBox;
using Engine::Node;

namespace {

class Card : public ViewHolder {
 public:
  // The height that OnCreateView gave the box; the value passed in plays no part.
  float GetSize(const Engine::Value&) override { return Rect()->Size().Y; }
};

class Cards : public RecycleAdapter {
 public:
  int Count = 0;
  int GetItemCount() override { return Count; }
  int GetItemViewType(int position) override { return position % 2; }
  ViewHolder* OnCreateView(Node* parent, int viewType) override {
    Node* node = parent->AddChild("Card");
    auto* box = node->AddComponent<CanvasBox>();
    box->SetAnchorMin({0.5f, 1});
    box->SetAnchorMax({0.5f, 1});
    // The two kinds alternate, so a card is 210 high on average, which the end of the scrolling is
    // reckoned from.
    box->SetSize({900, viewType == 0 ? 280.0f : 140.0f});
    for (const char* part : {"Picture", "Frame", "Title"}) node->AddChild(part)->AddComponent<CanvasBox>();
    // OnBindView finds the text by this child's name.
    node->Find("Title")->AddComponent<Engine::TextView>();
    return node->AddComponent<Card>();
  }
  void OnBindView(ViewHolder* view, int position) override {
    view->Owner()->Find("Title")->Get<Engine::TextView>()->SetText(std::to_string(position));
  }
};

// One scroll event each: a page of 1000 units moved by 150, down the list and up again.
void ScrollEvent(benchmark::State& state) {
  Node* root = Node::Create("List");
  root->AddComponent<CanvasBox>()->SetSize({1000, 1600});
  Node* viewport = root->AddChild("Viewport");
  viewport->AddComponent<CanvasBox>()->SetSize({1000, 1600});
  auto* content = viewport->AddChild("Content")->AddComponent<CanvasBox>();
  content->SetAnchorMin({0, 1});
  content->SetAnchorMax({1, 1});
  content->SetPivot({0.5f, 1});
  auto* scroll = root->AddComponent<ScrollRectFaster>();
  scroll->Horizontal = false;
  auto* cards = root->AddComponent<Cards>();
  cards->Count = static_cast<int>(state.range(0));
  auto* list = root->AddComponent<RecycleView>();
  list->Init(scroll, cards, 0, 0);
  // For 100 cards this is 21000 - 3000 = 18000, so the list turns before its bottom.
  const float end = static_cast<float>(cards->Count) * 210 - 3000;
  float place = 0;
  float step = 150;
  for (auto _ : state) {
    place += step;
    // Turns one step past either end, at 18150 and at -150 for 100 cards. The next step is back
    // inside, so the direction does not flip twice.
    if (place > end || place < 0) step = -step;
    content->SetAnchoredPosition({0, place});
    scroll->ValueChanged({});
  }
  root->DestroyNow();
}
BENCHMARK(ScrollEvent)->Arg(100)->Arg(10'000);

}  // namespace
