/*
 * Turns a template's text into a node tree in two passes. The text is first parsed only to prove
 * that it holds a JSON object; the engine then builds nodes from it, with the list of allowed
 * component names as its filter.
 */
#include "story/core/files/SceneTemplate.h"

#include <stdexcept>

#include "engine/asset/Catalogue.h"
#include "engine/base/Json.h"
#include "story/core/MainStoryLog.h"

namespace Story {

namespace {

const std::vector<std::string> Allowed{
    // drawing
    "SpriteView", "TextView", "LocalizationText", "Mask", "GroupAlpha", "CanvasBox", "SortingGroup", "Particles",
    // motion
    "TweenComponent", "Animator", "CutOut", "FrameAnimation",
    // sound and the scene's events
    "SoundSource", "AudioTrigger", "ParticleTrigger", "SpineAudioPlayer", "UIParticleScale"};

}  // namespace

Engine::Node* SceneTemplate::Read(const std::string& text, const std::string& name) {
  try {
    // Valid JSON that is no object, such as a bare list, throws here to end in the same log entry
    // and null as broken text.
    if (!Engine::Json::Parse(text).IsObject()) throw std::runtime_error("it is no template");
  } catch (const std::exception& fault) {
    MainStoryLog::LogFatal("The template of " + name + " is damaged: " + fault.what());
    return nullptr;
  }
  return Engine::Catalogue::ReadTemplate(text, name, Allowed);
}

}  // namespace Story
