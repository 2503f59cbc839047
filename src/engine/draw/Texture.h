#pragma once

#include <chrono>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "engine/draw/Pixels.h"

namespace Engine {

// A picture that can be drawn. Owned together by all who show it; gone with the last of them.
// Its pixels stay in memory until it is drawn for the first time, so none of this needs a graphics driver.
class Texture : public std::enable_shared_from_this<Texture> {
 public:
  using Ptr = std::shared_ptr<Texture>;

  static Ptr FromPixels(Pixels pixels, std::string name = {});
  // Null for a damaged or missing picture; the log says which.
  static Ptr FromBytes(std::string_view bytes, std::string name);
  static Ptr FromFile(const std::string& path);
  // Reads only the file's head now and the rest when it is first drawn. Never null: what is damaged or missing is
  // logged and shown as the stand-in.
  static Ptr FromFileLater(const std::string& path);
  // Reads and decodes beside the main thread and tells there: null for a picture that cannot be had.
  static void Load(const std::string& path, std::function<void(Ptr)> loaded);
  // Quiet squares in place of a picture that cannot be had.
  static Ptr StandIn();
  // Opaque white, for plain colours.
  static Ptr White();

  virtual ~Texture();
  Texture(const Texture&) = delete;
  Texture& operator=(const Texture&) = delete;

  int Width() const { return _width; }
  int Height() const { return _height; }
  const std::string& Name() const { return _name; }
  // A copy of the picture, from wherever it is now.
  Pixels Read() const;

  // The driver's number for it, made at first use; 0 while there is no driver. Main thread.
  virtual unsigned Handle();
  // Gets ready on another thread what Handle will need, and hands it to the driver as soon as it is there.
  void Prepare();
  // Whether Handle need not wait for another thread, now or at that time.
  bool IsReady(std::chrono::steady_clock::time_point latest) const;

 protected:
  Texture(std::string name, int width, int height) : _name(std::move(name)), _width(width), _height(height) {}

  unsigned _handle = 0;

 private:
  // Each half as large as the one before, colour weighted by alpha.
  using Levels = std::vector<Pixels>;
  struct Preparation;

  static std::optional<Pixels> TryReadFile(const std::string& path);
  static Pixels ReadFile(const std::string& path, int width, int height);
  static Levels LevelsOf(Pixels pixels);

  std::string _name;
  int _width = 0;
  int _height = 0;
  Pixels _pixels;     // empty once the driver has them
  std::string _path;  // where they are read from at first use
  std::shared_ptr<Preparation> _preparation;
};

}  // namespace Engine
