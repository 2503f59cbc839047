#pragma once

#include <vector>

#include "engine/base/Color.h"

// The colours of the game's menus by name. The number in a name need not be a part of its colour.
namespace UiKit::UIColorHelper {

inline constexpr float Scale = 0.0039215f;
constexpr Engine::Color Color255(int r, int g, int b, float a) { return {r * Scale, g * Scale, b * Scale, a}; }
constexpr Engine::Color Of(int r, int g, int b, float a = 1) { return {r / 255.0f, g / 255.0f, b / 255.0f, a}; }

inline constexpr Engine::Color DefaultBlackAlpha20{0, 0, 0, 0.2f};
inline constexpr Engine::Color DefaultBlackAlpha40{0, 0, 0, 0.4f};
inline constexpr Engine::Color Bellwort05MainColor = Of(51, 145, 164);
inline constexpr Engine::Color Bellwort05DeepGoldTextColor = Of(63, 34, 2);
inline constexpr Engine::Color Bellwort05DeepSliverTextColor = Of(40, 53, 71);

inline constexpr Engine::Color LastSelectedColor = Of(232, 235, 247);
inline constexpr Engine::Color LoadingColor = Of(255, 242, 195);
inline constexpr Engine::Color Green = Of(113, 202, 20);
inline constexpr Engine::Color Green113 = Of(113, 202, 20);
inline constexpr Engine::Color Black = Of(30, 33, 36);
inline constexpr Engine::Color BlackCpn2 = Of(30, 33, 36);
inline constexpr Engine::Color BlackAlpha25 = Of(30, 33, 36, 0.25f);
inline constexpr Engine::Color BlackAlpha50 = Of(30, 33, 36, 0.5f);
inline constexpr Engine::Color BlackAlpha70 = Of(30, 33, 36, 0.7f);
inline constexpr Engine::Color BlackAlpha85 = Of(30, 33, 36, 0.85f);
inline constexpr Engine::Color WhiteAlpha70 = Of(255, 255, 255, 0.7f);
inline constexpr Engine::Color WhiteAlpha50 = Of(255, 255, 255, 0.5f);
inline constexpr Engine::Color WhiteAlpha20 = Of(255, 255, 255, 0.2f);
inline constexpr Engine::Color WhiteAlpha0 = Of(255, 255, 255, 0);
inline constexpr Engine::Color White252 = Of(255, 252, 245);
inline constexpr Engine::Color BlackCpn1 = Of(22, 22, 22);
inline constexpr Engine::Color Black34Alpha70 = Of(34, 34, 34, 0.7f);
inline constexpr Engine::Color Gray235 = Of(22, 22, 22, 0.04f);
inline constexpr Engine::Color Gray235Alpha100 = Of(235, 235, 235);
inline constexpr Engine::Color Gray216 = Of(216, 216, 216);
inline constexpr Engine::Color Gray203 = Of(22, 22, 22, 0.18f);
inline constexpr Engine::Color Gray174 = Of(22, 22, 22, 0.3f);
inline constexpr Engine::Color Gray151 = Of(22, 22, 22, 0.4f);
inline constexpr Engine::Color Gray157 = Of(157, 157, 157);
inline constexpr Engine::Color Gray127 = Of(22, 22, 22, 0.5f);
inline constexpr Engine::Color Gray190 = Of(190, 190, 190);
inline constexpr Engine::Color Green39 = Of(39, 220, 66);
inline constexpr Engine::Color Yellow192 = Of(255, 192, 61);
inline constexpr Engine::Color Yellow197 = Of(246, 197, 3);
inline constexpr Engine::Color Yellow206 = Of(254, 206, 24);
inline constexpr Engine::Color Blue89 = Of(89, 124, 255);
inline constexpr Engine::Color Blue59 = Of(59, 139, 235);
inline constexpr Engine::Color Purple207 = Of(207, 55, 228);
inline constexpr Engine::Color CanvasMainBgGray248 = Of(248, 239, 224);
inline constexpr Engine::Color BlackCpn2Alpha30 = Of(30, 33, 36, 0.3f);
inline constexpr Engine::Color Purple225 = Of(225, 52, 247);
inline constexpr Engine::Color Yellow169 = Of(247, 169, 52);
inline constexpr Engine::Color Blue52 = Of(52, 175, 247);
inline constexpr Engine::Color SkyBlue51 = Of(51, 145, 164);
inline constexpr Engine::Color White249 = Of(249, 250, 253);
inline constexpr Engine::Color White192 = Of(190, 222, 195, 0);
inline constexpr Engine::Color White224 = Of(224, 222, 255);
inline constexpr Engine::Color Red255 = Of(255, 38, 15);
inline constexpr Engine::Color Red253 = Of(253, 91, 96);
inline constexpr Engine::Color Golden215 = Of(255, 215, 74);
inline constexpr Engine::Color Golden207 = Of(255, 207, 32);
inline constexpr Engine::Color Golden199 = Of(243, 199, 107);
inline constexpr Engine::Color Golden190 = Of(245, 190, 0);
inline constexpr Engine::Color Sliver193 = Of(171, 193, 219);
inline constexpr Engine::Color Copper180 = Of(221, 180, 126);
inline constexpr Engine::Color BlackAlpha64 = Of(0, 0, 0, 64 / 255.0f);
inline constexpr Engine::Color BlackAlpha51 = Of(0, 0, 0, 0.2f);
inline constexpr Engine::Color PinkAlpha20 = Of(246, 60, 60, 0.2f);
inline constexpr Engine::Color Yellow112{1.0f, 0.827f, 0.439f, 1};
inline constexpr Engine::Color Yellow163 = Of(255, 163, 61);
inline constexpr Engine::Color Yellow183 = Of(213, 183, 120);
inline constexpr Engine::Color Yellow225 = Of(255, 225, 165);
inline constexpr Engine::Color GreenishYellow = Of(173, 213, 126);
inline constexpr Engine::Color Orange = Of(255, 120, 0);
inline constexpr Engine::Color Orange187 = Of(187, 90, 11);
inline constexpr Engine::Color Orange247 = Of(247, 97, 52);
inline constexpr Engine::Color Green102 = Of(102, 178, 63);
inline constexpr Engine::Color DeepPurple122 = Of(122, 46, 234);
inline constexpr Engine::Color DeepPurple101 = Of(101, 45, 235);
inline constexpr Engine::Color SkyBlue61 = Of(61, 144, 227);
inline constexpr Engine::Color SkyBlue = Of(0, 116, 228);
inline constexpr Engine::Color BLue24 = Of(24, 118, 242);
inline constexpr Engine::Color DeepBlue = Of(21, 28, 97);
inline constexpr Engine::Color Brown125 = Of(125, 52, 34);
inline constexpr Engine::Color Brown92 = Of(92, 53, 41);
inline constexpr Engine::Color Red232 = Of(232, 130, 70);
inline constexpr Engine::Color Brown100 = Of(100, 62, 51, 0.8f);
inline constexpr Engine::Color Brown193 = Of(193, 155, 98);
inline constexpr Engine::Color Brown127 = Of(127, 70, 47);
inline constexpr Engine::Color Brown193Alpha05 = Of(193, 155, 98, 0.5f);
inline constexpr Engine::Color Yellow255 = Of(255, 223, 168);
inline constexpr Engine::Color TextMainColor = Of(92, 53, 41);
inline constexpr Engine::Color TextSecondColor = Of(92, 53, 41, 0.5f);
inline constexpr Engine::Color BtnMainColor = Of(255, 223, 168);
inline constexpr Engine::Color BtnSecondColor = Of(92, 53, 41, 0.5f);
inline constexpr Engine::Color BtnSecondBgColor = Of(248, 239, 224);
inline constexpr Engine::Color IconTintColor = Of(193, 155, 98, 0.8f);
inline constexpr Engine::Color ItemBgColor = Of(252, 249, 242);
inline constexpr Engine::Color TopBrnSelectColor = Of(216, 177, 108);
inline constexpr Engine::Color TopBrnSelectAlpha01 = Of(216, 177, 108, 0.1f);
inline constexpr Engine::Color TopBrnSelectAlpha02 = Of(216, 177, 108, 0.2f);
inline constexpr Engine::Color TopBrnSelectAlpha08 = Of(216, 177, 108, 0.8f);
inline constexpr Engine::Color YellowAlpha20 = Of(147, 93, 0, 0.2f);
inline constexpr Engine::Color YellowAlpha50 = Of(181, 146, 109, 0.5f);
inline constexpr Engine::Color QuillonGreyMaskColor = Of(188, 188, 188, 0.77f);
inline constexpr Engine::Color QuillonFullMaskColor = Of(219, 219, 219, 0.77f);
inline constexpr Engine::Color White = Of(255, 255, 255);
inline constexpr Engine::Color CanvasMainBgGray244 = Of(244, 244, 244);
inline constexpr Engine::Color Clear = Of(0, 0, 0, 0);

inline constexpr const Engine::Color& GetDownLoadingColor() { return LoadingColor; }
constexpr Engine::Color BlackWithAlpha(float alpha) { return {Black.R, Black.G, Black.B, alpha}; }
constexpr Engine::Color CreatClearColor(const Engine::Color& color) { return {color.R, color.G, color.B, 0}; }
constexpr Engine::Color SetColorAlpha(const Engine::Color& color, float alpha) {
  return {color.R, color.G, color.B, alpha};
}
// Parts of 0 or less stay those of the source. r, g and b go up to 255.
Engine::Color Copy(const Engine::Color& source, int r, int g, int b, float a);
Engine::Color GetRandom();

std::vector<Engine::Color> ColorDailyList();
Engine::Color GetDailyColor(int index);  // the first one behind the list's end

}  // namespace UiKit::UIColorHelper
