/*
 * Makes a driver program for an effect when it is first used, from one vertex text and the
 * fragment text that the effect's number picks, and keeps it. Use then binds the textures, sets
 * the uniforms and describes the corners for the draw call that follows. Make and Use must agree
 * on two things: the attribute places 0 to 3, and the picture in texture unit 0 with the second
 * one in unit 1.
 */
#include "engine/draw/Effects.h"

#include <GLES2/gl2.h>

#include <array>
#include <cstddef>
#include <string>

#include "engine/base/Log.h"
#include "engine/draw/TextureTraits.h"
#include "engine/text/LetterSheet.h"

namespace Engine {
namespace {

// The extension brings fwidth, dFdx and dFdy to OpenGL ES 2. Its line must come before any other
// code of the shader, so this text goes first.
constexpr const char* Head = R"(
#extension GL_OES_standard_derivatives : enable
precision highp float;
)";

// Projection holds the factor in xy and the shift in zw. With a factor of 0.1 and a shift of -1, a
// world X of 20 lands at 1, the right edge.
constexpr const char* VertexText = R"(
attribute vec2 At;
attribute vec2 Uv;
attribute vec4 Tint;
attribute vec2 Extra;
uniform vec4 Projection;
varying vec4 tint;
varying vec2 uv;
varying vec2 extra;
void main() {
  tint = Tint;
  uv = Uv;
  extra = Extra;
  gl_Position = vec4(At * Projection.xy + Projection.zw, 0.0, 1.0);
}
)";

constexpr const char* FragmentHead = R"(
uniform highp sampler2D Picture;
uniform highp sampler2D Next;
uniform vec4 Settings;
varying vec4 tint;
varying vec2 uv;
varying vec2 extra;
)";

constexpr const char* PlainText = "void main() { gl_FragColor = texture2D(Picture, uv) * tint; }";

// The weights add up to 1, so a colour already multiplied by its alpha stays within that alpha
// when it turns grey.
constexpr const char* GreyText = R"(
void main() {
  vec4 colour = texture2D(Picture, uv) * tint;
  float grey = dot(colour.rgb, vec3(0.299, 0.587, 0.114));
  gl_FragColor = vec4(mix(colour.rgb, vec3(grey), Settings.x), colour.a);
}
)";

// extra: the place in the second picture, which may lie otherwise than the first in its texture.
constexpr const char* FadeText = R"(
void main() { gl_FragColor = mix(texture2D(Picture, uv), texture2D(Next, extra), Settings.x) * tint; }
)";

// extra: the place seen from the middle of the nearest corner's circle, in radii.
constexpr const char* RoundedText = R"(
void main() {
  float reach = length(max(extra, 0.0));
  float inside = clamp((1.0 - reach) / max(fwidth(reach), 0.0001) + 0.5, 0.0, 1.0);
  gl_FragColor = texture2D(Picture, uv) * tint * inside;
}
)";

// extra: the place seen from the middle of the ring, y upwards.
constexpr const char* RingText = R"(
void main() {
  float turn = degrees(atan(extra.x, extra.y));
  turn += turn < 0.0 ? 360.0 : 0.0;
  float pixel = degrees(length(fwidth(extra)) / max(length(extra), 0.0001));
  float inside = Settings.x >= 360.0 ? 1.0 : clamp((Settings.x - turn) / pixel + 0.5, 0.0, 1.0);
  gl_FragColor = texture2D(Picture, uv) * tint * inside * step(0.001, Settings.x);
}
)";

// extra: the place seen from the picture's middle, y upwards.
constexpr const char* RotateText = R"(
void main() {
  float turn = radians(Settings.x);
  vec2 at = mat2(cos(turn), -sin(turn), sin(turn), cos(turn)) * extra;
  vec2 inside = step(abs(at), vec2(0.5));
  gl_FragColor = texture2D(Picture, vec2(0.5 + at.x, 0.5 - at.y)) * tint * inside.x * inside.y;
}
)";

// The texture holds distances from the letter's edge. extra: the distance where the drawn edge lies, and how soft
// it is at least. Four samples a pixel keep small letters crisp. Settings.x: the distance across the whole texture.
constexpr const char* LettersText = R"(
float cover(vec2 at, float soft) {
  return clamp((texture2D(Picture, at).a - extra.x) / soft + 0.5, 0.0, 1.0);
}
void main() {
  vec2 across = dFdx(uv) * 0.25;
  vec2 along = dFdy(uv) * 0.25;
  float soft = max(length(across) * 2.8 * Settings.x, extra.y);
  float inside = cover(uv + across + along, soft) + cover(uv + across - along, soft) +
                 cover(uv - across + along, soft) + cover(uv - across - along, soft);
  gl_FragColor = tint * (inside * 0.25);
}
)";

// The order must be that of the numbers in Effect, and the count also sizes the table of programs
// in Use.
constexpr std::array FragmentTexts{PlainText, GreyText, FadeText, RoundedText, RingText, RotateText, LettersText};

struct Program {
  GLuint Handle = 0;
  GLint Projection = -1;
  GLint Settings = -1;
};

GLuint Compile(GLenum kind, std::initializer_list<const char*> texts) {
  const GLuint shader = glCreateShader(kind);
  // Without lengths, each text has to end with a zero; the driver reads them joined in the order
  // given.
  glShaderSource(shader, static_cast<GLsizei>(texts.size()), texts.begin(), nullptr);
  glCompileShader(shader);
  GLint isSound = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &isSound);
  if (!isSound) {
    // Filled with zeros, so it reads as an empty text if the driver writes nothing; a longer
    // message is cut off.
    std::array<char, 1024> text{};
    glGetShaderInfoLog(shader, text.size(), nullptr, text.data());
    Log::Error(std::string("The graphics driver refuses an effect: ") + text.data());
  }
  return shader;
}

Program Make(Effect effect) {
  Program program{glCreateProgram()};
  glAttachShader(program.Handle, Compile(GL_VERTEX_SHADER, {VertexText}));
  glAttachShader(program.Handle,
                 Compile(GL_FRAGMENT_SHADER, {Head, FragmentHead, FragmentTexts[static_cast<size_t>(effect)]}));
  GLuint place = 0;
  // Places count only from the next linking on, so they are given before it: At 0, Uv 1, Tint 2,
  // Extra 3, as Use lays them out.
  for (const char* name : {"At", "Uv", "Tint", "Extra"}) glBindAttribLocation(program.Handle, place++, name);
  glLinkProgram(program.Handle);
  // glUniform1i writes to the program in use. The values stay with the program, so naming the
  // texture units once is enough.
  glUseProgram(program.Handle);
  glUniform1i(glGetUniformLocation(program.Handle, "Picture"), 0);
  glUniform1i(glGetUniformLocation(program.Handle, "Next"), 1);
  // The place is -1 for a uniform that the effect doesn't use, and glUniform4f ignores that place.
  program.Projection = glGetUniformLocation(program.Handle, "Projection");
  program.Settings = glGetUniformLocation(program.Handle, "Settings");
  return program;
}

float SettingOf(const Paint& paint) {
  // Letters come first because they need no material. Grey without an amount is fully grey, and a
  // ring whose material names no angle is a full one.
  if (paint.How == Effect::Letters) return LetterSheet::ScaleAcross;
  if (paint.How == Effect::Grey) return paint.With ? paint.With->Number("Amount", 1) : 1;
  if (!paint.With) return 0;
  if (paint.How == Effect::Rotate) return paint.With->Number("Angle");
  return paint.How == Effect::Ring ? paint.With->Number("Angle", 360) : paint.With->Number("Ratio");
}

void Bind(GLenum unit, GLuint texture, bool isShrunk) {
  // Binding acts on the active unit, so the unit is chosen first.
  glActiveTexture(unit);
  glBindTexture(GL_TEXTURE_2D, texture);
  TextureTraits::UseCopies(texture, isShrunk);
}

void Layout(GLuint place, GLint parts, GLenum kind, size_t offset) {
  glEnableVertexAttribArray(place);
  // Bytes are scaled from 0 to 255 down to 0 to 1, floats go as they are. The offset counts from
  // the start of the buffer bound at this moment, so the caller must have bound the corners'
  // buffer before.
  glVertexAttribPointer(place, parts, kind, kind == GL_UNSIGNED_BYTE, sizeof(Corner),
                        reinterpret_cast<const void*>(offset));
}

}  // namespace

void Effects::Use(const Paint& paint, const Projection& projection, size_t offset, bool isShrunk) {
  static std::array<Program, FragmentTexts.size()> programs;
  Program& program = programs[static_cast<size_t>(paint.How)];
  // Zero marks a program that was not made yet, as the driver gives out no such number for one.
  if (program.Handle == 0) program = Make(paint.How);
  const Texture::Ptr next = paint.How == Effect::Fade && paint.With ? paint.With->Picture("Next") : nullptr;
  // Both handles are fetched before anything is bound: Handle may still send a picture to the
  // driver, and binding a texture for that could push out one bound here.
  const GLuint nextHandle = next ? next->Handle() : 0;
  const GLuint handle = paint.Picture->Handle();
  Bind(GL_TEXTURE1, nextHandle, true);
  // Comes second so that unit 0 is left active.
  Bind(GL_TEXTURE0, handle, isShrunk);
  glUseProgram(program.Handle);
  glUniform4f(program.Projection, projection.Factor.X, projection.Factor.Y, projection.Shift.X, projection.Shift.Y);
  glUniform4f(program.Settings, SettingOf(paint), 0, 0, 0);
  // With two floats to a Vec2, the parts start at 0, 8, 16 and 20 of a corner's 28 bytes; for an
  // offset of 2800 the first tint is read at 2816.
  Layout(0, 2, GL_FLOAT, offset + offsetof(Corner, At));
  Layout(1, 2, GL_FLOAT, offset + offsetof(Corner, Uv));
  Layout(2, 4, GL_UNSIGNED_BYTE, offset + offsetof(Corner, Tint));
  Layout(3, 2, GL_FLOAT, offset + offsetof(Corner, Extra));
}

}  // namespace Engine
