/*
 * Starts a program with its output and errors joined in one pipe, passes on what arrives and waits
 * for the end.
 */
#include "tools/bot/batch/ShellUtils.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <array>
#include <iostream>

namespace Tools {

void ShellUtils::ProcessCommand(const std::string& command, const std::vector<std::string>& arguments) {
  std::vector<std::string> words{command};
  words.insert(words.end(), arguments.begin(), arguments.end());
  std::vector<char*> pointers;
  for (std::string& word : words) pointers.push_back(word.data());
  // The argument list must end with a null pointer. The pointers lead into words, which must not
  // change until the program has started.
  pointers.push_back(nullptr);

  int ends[2];  // what the program writes to the second can be read from the first
  // O_CLOEXEC keeps the pipe's own ends out of the program; the copies made by adddup2 stay open
  // there.
  if (pipe2(ends, O_CLOEXEC) != 0) {
    std::cerr << "command execute error" << std::endl;
    return;
  }
  posix_spawn_file_actions_t streams;
  posix_spawn_file_actions_init(&streams);
  posix_spawn_file_actions_adddup2(&streams, ends[1], STDOUT_FILENO);
  posix_spawn_file_actions_adddup2(&streams, ends[1], STDERR_FILENO);
  pid_t process = 0;
  const bool isStarted = posix_spawn(&process, command.c_str(), &streams, nullptr, pointers.data(), environ) == 0;
  posix_spawn_file_actions_destroy(&streams);
  // While this process holds a writing end, read never reports the end and the loop below would
  // hang.
  close(ends[1]);

  std::array<char, 4096> part;
  for (ssize_t size = 0; isStarted && (size = read(ends[0], part.data(), part.size())) > 0;) {
    std::cout.write(part.data(), size);
  }
  std::cout.flush();
  close(ends[0]);
  if (isStarted) {
    waitpid(process, nullptr, 0);
  } else {
    std::cerr << "command execute error" << std::endl;
  }
}

}  // namespace Tools
