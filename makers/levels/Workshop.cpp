#include "makers/levels/Workshop.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <exception>
#include <fstream>
#include <iostream>
#include <stdexcept>
#include <thread>

namespace LevelMaker {

std::vector<std::string> DoInProcesses(int jobs, const std::function<std::string(int)>& work) {
  const int workers = std::max(1u, std::thread::hardware_concurrency());
  // One job a line: its number, a blank and the answer.
  std::vector<FILE*> answers;
  std::vector<pid_t> processes;
  for (int worker = 0; worker < workers; ++worker) {
    answers.push_back(std::tmpfile());
    const pid_t process = fork();
    if (process < 0) throw std::runtime_error("cannot start a process");
    if (process > 0) {
      processes.push_back(process);
      continue;
    }
    int result = 0;
    try {
      for (int job = worker; job < jobs; job += workers) {
        std::fprintf(answers.back(), "%d %s\n", job, work(job).c_str());
      }
    } catch (const std::exception& error) {
      std::cerr << error.what() << '\n';
      result = 1;
    }
    std::fflush(answers.back());
    _exit(result);
  }

  bool isDone = true;
  for (pid_t process : processes) {
    int result = 0;
    isDone = waitpid(process, &result, 0) == process && result == 0 && isDone;
  }
  std::vector<std::string> texts(jobs);
  for (FILE* file : answers) {
    std::rewind(file);
    char* line = nullptr;
    size_t size = 0;
    for (ssize_t length; (length = getline(&line, &size, file)) > 0;) {
      const std::string text(line, length - 1);
      const size_t blank = text.find(' ');
      texts.at(std::stoi(text)) = text.substr(blank + 1);
    }
    free(line);
    std::fclose(file);
  }
  if (!isDone) throw std::runtime_error("a part of the work has failed");
  return texts;
}

}  // namespace LevelMaker
