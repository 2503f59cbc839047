/*
 * Puts together a text about the device from its profile, the screen and the strings of the
 * graphics driver. Without open graphics the driver's strings are empty, and the rest is still
 * reported.
 */
#include "app/debug/DeviceInfo.h"

#include <GLES2/gl2.h>

#include "engine/device/DeviceProfile.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Screen.h"
#include "foundation/system/QVFAppInfo.h"

namespace App {

namespace {

// What the driver says of itself; nothing without one.
std::string DriverText(unsigned what) {
  // glGetString needs a current context, and may return null even then, which must not reach
  // std::string.
  if (!Engine::Graphics::Instance().IsOpen()) return "";
  const auto* text = reinterpret_cast<const char*>(glGetString(what));
  return text ? text : "";
}

// A plain search for a part of the text, so an empty driver string gives "False".
const char* Supports(const std::string& text, const char* what) {
  return text.find(what) == std::string::npos ? "False" : "True";
}

}  // namespace

std::string BuildDeviceInfo() {
  const Engine::DeviceProfile device = Engine::DeviceProfile::Current();
  const Engine::Vec2 pixels = Engine::Screen::Instance().PixelSize();
  // The version also answers for ETC2, which is part of OpenGL ES from 3.0 on: "OpenGL ES 3.2"
  // counts as support, "OpenGL ES 2.0" does not.
  const std::string version = DriverText(GL_VERSION);
  const std::string extensions = DriverText(GL_EXTENSIONS);
  // Cuts off fractions, so 59.9 is shown as 59.
  const auto number = [](auto value) { return std::to_string(static_cast<int>(value)); };
  return "设备型号 : " + Foundation::QVFAppInfo::GetDeviceModel() + "\n" +           //
         "分辨率 : " + number(pixels.X) + " * " + number(pixels.Y) + "\n" +          //
         "GPU显存 : unknown\n" +                                                     // the driver does not tell
         "GPU版本：" + version + "\n" +                                              //
         "CPU 核心数 : " + number(device.ProcessorCount) + "\n" +                    //
         "CPU 频率 : " + number(device.ProcessorMegahertz) + "MHz\n" +               //
         "ASTC 支持 : " + Supports(extensions, "texture_compression_astc") + "\n" +  //
         "ETC2 支持 : " + Supports(version, "OpenGL ES 3") + "\n" +                  //
         "TextureCopy 支持 : TextureToRT=True; RTToTexture=True\n";
}

}  // namespace App
