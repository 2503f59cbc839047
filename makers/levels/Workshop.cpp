/*
 * Spreads numbered jobs over forked processes. Two pipes are shared by all: numbers go out, lines
 * of number and answer come back. Whoever is free reads the next number, so that a slow job does
 * not hold up the others. The caller handles answers as they arrive, in no fixed order. A job that
 * throws leaves no answer, and the exception for it comes only after all workers have ended.
 */
#include "makers/levels/Workshop.h"

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <exception>
#include <iostream>
#include <stdexcept>
#include <vector>

namespace LevelMaker {

namespace {

// Ends are closed by hand: a reader sees the end only when no process holds the writing end any
// more.
struct Pipe {
  int Ends[2];
  Pipe() {
    if (pipe(Ends) != 0) throw std::runtime_error("cannot open a pipe");
  }
  int Out() const { return Ends[0]; }
  int In() const { return Ends[1]; }
};

void Send(const Pipe& pipe, const std::string& text) {
  if (write(pipe.In(), text.data(), text.size()) != std::ssize(text)) throw std::runtime_error("a pipe is broken");
}

// What a process does until no number comes any more. Answers whether every job went well.
bool WorkOff(const Pipe& numbers, const Pipe& answers, const std::function<std::string(int)>& work) {
  bool isDone = true;
  // The worker inherited this end; with it open, its own read would wait for ever.
  close(numbers.In());
  for (int job = 0; read(numbers.Out(), &job, sizeof job) == sizeof job;) {
    try {
      // Short lines reach the reader whole, whoever writes at the same time.
      Send(answers, std::to_string(job) + " " + work(job) + "\n");
    } catch (const std::exception& error) {
      std::cerr << error.what() << '\n';
      isDone = false;
    }
  }
  return isDone;
}

}  // namespace

void DoInProcesses(int jobs, int processes, const std::function<std::string(int)>& work,
                   const std::function<void(int, const std::string&)>& done) {
  const Pipe numbers, answers;
  std::vector<pid_t> workers;
  for (int worker = 0; worker < processes; ++worker) {
    const pid_t process = fork();
    if (process < 0) throw std::runtime_error("cannot start a process");
    // Leaves without running the caller's destructors or flushing its copied buffers a second
    // time.
    if (process == 0) _exit(WorkOff(numbers, answers, work) ? 0 : 1);
    workers.push_back(process);
  }

  close(numbers.Out());
  close(answers.In());
  for (int job = 0; job < jobs; ++job) Send(numbers, {reinterpret_cast<const char*>(&job), sizeof job});
  close(numbers.In());

  std::FILE* lines = fdopen(answers.Out(), "r");
  char* line = nullptr;
  size_t size = 0;
  for (ssize_t length; (length = getline(&line, &size, lines)) > 0;) {
    // Cuts off the line break. The number ends at the first space; the answer may contain more of
    // them.
    const std::string text(line, length - 1);
    done(std::stoi(text), text.substr(text.find(' ') + 1));
  }
  free(line);
  std::fclose(lines);

  bool isDone = true;
  for (pid_t process : workers) {
    int result = 0;
    // The wait stands first, so that every worker is waited for even after one has failed.
    isDone = waitpid(process, &result, 0) == process && result == 0 && isDone;
  }
  if (!isDone) throw std::runtime_error("a part of the work has failed");
}

}  // namespace LevelMaker
