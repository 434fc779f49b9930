/*
 * Tries Http against a handler inside the process for "local:" addresses, against a small server
 * on the loopback interface, and against a file. A call is started, frames are run until it is
 * done, and then its answer is read or has reached the callback. The handler and the background
 * switch belong to Http as a whole, so whoever sets them has to put them back. The server takes
 * several clients at once, because some of its answers depend on another request.
 */
#include "engine/net/Http.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include <latch>
#include <thread>

#include "engine/scene/Frame.h"
#include "engine/scene/Object.h"
#include "tests/engine/storage/TemporaryFolder.h"

namespace engine {
namespace {

// Sets no limit of its own: a call that never finishes hangs the test instead of failing it.
void RunUntilDone(const HttpCall& call) {
  while (!call.IsDone()) RunFrame(0.01f);
}

// Sends every request back as the body; "/missing" with status 404, "/slow" in small pieces, as the rest of
// an answer whose size it doesn't tell. "/first" waits until "/second" has come. "/broken" hangs up after
// four of the ten letters, or of those that were asked for.
class EchoServer {
 public:
  EchoServer() {
    socket_ = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    // The port is left at zero, so the system picks a free one and getsockname reads it back.
    // Tests running side by side then can't collide.
    sockaddr_in place{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
    socklen_t size = sizeof place;
    bind(socket_, reinterpret_cast<sockaddr*>(&place), size);
    listen(socket_, 8);
    getsockname(socket_, reinterpret_cast<sockaddr*>(&place), &size);
    address = "http://127.0.0.1:" + std::to_string(ntohs(place.sin_port));
    // Each client gets its own thread, since "/first" blocks its thread until "/second" is served
    // on another.
    thread_ = std::jthread([this] {
      for (int client; (client = accept(socket_, nullptr, nullptr)) >= 0;) {
        clients_.emplace_back([this, client] { Serve(client); });
      }
    });
  }
  ~EchoServer() {
    // The shutdown makes the blocked accept return an error, which ends the loop. The socket is
    // closed only after the join, so that its number can't be reused while accept still works with
    // it.
    shutdown(socket_, SHUT_RDWR);
    thread_.join();
    close(socket_);
  }

  std::string address;

 private:
  void Serve(int client) {
    std::string request;
    char bytes[4096];
    // The blank line ends the headers. A POST is read on until the text ends with "END" instead of
    // counting Content-Length, so each body sent here has to end that way.
    while (request.find("\r\n\r\n") == std::string::npos ||
           (request.starts_with("POST") && !request.ends_with("END"))) {
      ssize_t count = recv(client, bytes, sizeof bytes, 0);
      if (count <= 0) break;
      request.append(bytes, static_cast<size_t>(count));
    }
    // The latch starts at one and a std::latch must not be counted below zero, so a test may ask
    // one server for "/second" only once.
    if (request.starts_with("GET /second")) second_.count_down();
    if (request.starts_with("GET /first")) second_.wait();
    if (request.starts_with("GET /broken")) return Break(client, request);
    const bool isSlow = request.starts_with("GET /slow");
    std::string answer = request.starts_with("GET /missing") ? "HTTP/1.1 404 Not Found" : "HTTP/1.1 200 OK";
    answer += "\r\nConnection: close\r\nContent-Type: text/plain\r\nContent-Length: " +
              std::to_string(request.size()) + "\r\n\r\n" + request;
    // Without a Content-Length, only the closing of the connection tells the client that the
    // answer is complete.
    if (isSlow) answer = "HTTP/1.1 206 Partial Content\r\n\r\n" + request;
    // 100 bytes, for example, go out as 26, 26, 26 and 22, with a pause before each piece but the
    // first.
    const size_t piece = isSlow ? answer.size() / 4 + 1 : answer.size();
    for (size_t sent = 0; sent < answer.size(); sent += piece) {
      if (sent > 0) std::this_thread::sleep_for(std::chrono::milliseconds(400));
      // MSG_NOSIGNAL matters when the client has already given up: the send then fails, where a
      // SIGPIPE would end the whole test program.
      send(client, answer.data() + sent, std::min(piece, answer.size() - sent), MSG_NOSIGNAL);
    }
    close(client);
  }

  // Promises the full length of the rest but sends at most four letters of it. Asked from letter 4
  // on, it announces 6 and sends "4567"; from 8 on, "89" is all there is and the answer is
  // complete. A start beyond 10 would make substr throw.
  void Break(int client, const std::string& request) {
    const size_t range = request.find("bytes=");
    const bool isPart = range != request.npos;
    const std::string rest =
        std::string("0123456789").substr(isPart ? std::stoul(request.substr(range + 6)) : 0);
    const std::string answer = fmt::format("HTTP/1.1 {} OK\r\nContent-Length: {}\r\n\r\n{}",
                                           isPart ? 206 : 200, rest.size(), rest.substr(0, 4));
    send(client, answer.data(), answer.size(), MSG_NOSIGNAL);
    close(client);
  }

  int socket_;
  // Declared before the threads and so destroyed after them, since they wait on it. The threads
  // are joined on destruction, so a test that asked for "/first" has to ask for "/second" too, or
  // the server's end hangs.
  std::latch second_{1};
  std::vector<std::jthread> clients_;
  std::jthread thread_;
};

class LocalHttp : public testing::Test {
 protected:
  LocalHttp() {
    // Gives a thrown error, a bad status and a plain echo. A GET without a body is echoed as "GET
    // " with the space at its end.
    Http::SetLocalHandler([](const HttpRequest& request) -> HttpAnswer {
      if (request.address == "local:/broken") throw std::runtime_error("out of paper");
      if (request.address == "local:/refused") return {.status = 500, .body = "no"};
      return {.status = 200, .body = request.method + " " + request.body};
    });
  }
  ~LocalHttp() override { Http::SetLocalHandler({}); }
};

TEST_F(LocalHttp, AnswersInTheNextFrameInOrder) {
  std::string heard;
  auto hear = [&heard](const HttpAnswer& answer) { heard += answer.body + answer.error + ";"; };
  Http::Send({.address = "local:/a", .method = "POST", .body = "1"}, hear);
  Http::Get("local:/refused", hear);
  Http::Get("local:/broken", hear);
  Http::Get("local:/a", hear).Cancel();
  // Two things at once: a request sent from within a callback has to wait for the next frame, and
  // an exception from a callback must not spoil the frame for the others.
  Http::Get("local:/a", [&](const HttpAnswer&) {
    Http::Get("local:/a", hear);  // a frame later
    throw std::runtime_error("a fault of the caller");
  });
  EXPECT_EQ(heard, "");
  RunFrame(0.01f);
  // The second answer is the body "no" followed by the error "status 500". The cancelled call
  // leaves no trace.
  EXPECT_EQ(heard, "POST 1;nostatus 500;out of paper;");
  RunFrame(0.01f);
  EXPECT_EQ(heard, "POST 1;nostatus 500;out of paper;GET ;");
}

TEST_F(LocalHttp, WhoeverComesLaterHearsNothingOfIt) {
  const HttpCall call = Http::Get("local:/a");
  // The handler is exchanged between sending and answering. The new one must not get a request
  // that was meant for the old one, so the call ends with an error.
  Http::SetLocalHandler([](const HttpRequest&) { return HttpAnswer{.body = "a stranger's"}; });
  RunFrame(0.01f);
  EXPECT_EQ(call.Answer().body + call.Answer().error, "nobody answers local:/a");
}

class Downloader : public Component {
 public:
  std::string text;
  // The address is taken by value: the coroutine keeps its own copy, while a reference to the
  // caller's temporary string could be dead when it goes on after the wait.
  Task Load(std::string address) {
    HttpCall call = Http::Get(address);
    co_await call.Done();
    text = call.Answer().body;
  }
};

TEST_F(LocalHttp, ATaskWaitsForIt) {
  Object* object = Object::Create("Downloader");
  auto* downloader = object->Add<Downloader>();
  downloader->StartTask(downloader->Load("local:/a"));
  RunFrame(0.01f);
  EXPECT_EQ(downloader->text, "GET ");
  Destroy(object);
  RunFrame(0.01f);
}

TEST_F(LocalHttp, AThreadOfItsOwnAnswersTheSame) {
  // Answers now take an unknown number of frames, so the loop below waits for 25 letters, five
  // answers of five each. The order still has to be that of the sending.
  Http::AnswerInBackground(true);
  std::string heard;
  for (char c = 'a'; c <= 'e'; ++c) {
    Http::Send({.address = "local:/a", .body = std::string(1, c)},
               [&](auto& answer) { heard += answer.body; });
  }
  while (heard.size() < 25) RunFrame(0.01f);
  EXPECT_EQ(heard, "GET aGET bGET cGET dGET e");
  Http::AnswerInBackground(false);
}

TEST(Http, SendsHeadersAndBytes) {
  EchoServer server;
  // The length is given because the body starts with a zero byte, at which a plain literal would
  // end.
  const std::string body("\0\xff{}END", 7);
  HttpCall call = Http::Send({.address = server.address + "/x?y=1",
                              .method = "POST",
                              .headers = {{"Content-Type", "application/json"}, {"apptoken", "k"}},
                              .body = body});
  EXPECT_FALSE(call.IsDone());
  RunUntilDone(call);
  const HttpAnswer& answer = call.Answer();
  ASSERT_TRUE(answer.IsSuccess()) << answer.error;
  EXPECT_EQ(answer.status, 200);
  EXPECT_EQ(answer.contentType, "text/plain");
  EXPECT_TRUE(answer.body.starts_with("POST /x?y=1 HTTP/1.1"));
  EXPECT_TRUE(answer.body.ends_with(body));
  EXPECT_NE(answer.body.find("\r\nContent-Type: application/json\r\napptoken: k\r\n"), std::string::npos);
}

TEST(Http, SeveralAreUnderWayAtOnce) {
  EchoServer server;
  // A client that sent its requests one after the other would wait here forever, as "/first" is
  // not answered before "/second" arrives.
  HttpCall first = Http::Get(server.address + "/first");
  HttpCall second = Http::Get(server.address + "/second");
  RunUntilDone(first);
  RunUntilDone(second);
  EXPECT_TRUE(first.Answer().IsSuccess() && second.Answer().IsSuccess());
}

TEST(Http, WaitsAsLongAsBytesCome) {
  EchoServer server;
  // Three pauses of 0.4 seconds make 1.2 in all, more than the second allowed here, but no single
  // silence lasts that long. The limit has to start anew with each piece.
  HttpCall call = Http::Send({.address = server.address + "/slow", .longestSilence = 1, .begun = "0123"});
  while (!call.IsDone()) {
    EXPECT_EQ(call.Progress(), -1);  // of a size that nobody knows
    RunFrame(0.01f);
  }
  EXPECT_TRUE(call.Answer().IsSuccess()) << call.Answer().error;
}

TEST(Http, GoesOnWhereTheConnectionBroke) {
  EchoServer server;
  HttpAnswer answer;
  // Hands what the last answer had gathered to the next request, so each call goes on from there:
  // nothing, then "0123", then "01234567".
  auto ask = [&](const char* path) {
    HttpCall call = Http::Send({.address = server.address + path, .begun = answer.begun});
    RunUntilDone(call);
    answer = call.Answer();
  };
  for (const char* begun : {"0123", "01234567"}) {
    ask("/broken");
    EXPECT_EQ(answer.begun, begun);
  }
  // The answer comes with status 200, not 206, so it has to replace the eight letters already
  // there instead of being added to them.
  ask("/second");  // knows no ranges, and sends everything
  EXPECT_TRUE(answer.body.starts_with("GET /second")) << answer.body;
  answer.begun = "01234567";
  ask("/broken");
  EXPECT_EQ(answer.body, "0123456789");
}

TEST(Http, TellsHowItFailed) {
  EchoServer server;
  using Outcome = HttpAnswer::Outcome;
  struct Case {
    HttpRequest request;
    Outcome outcome;
    int status;
  };
  // Apart from "/missing", none of these gets a status, so it stays 0. "/first" is never answered
  // in time, which lets both limits strike. The header value with a line break has to be refused,
  // since it would otherwise add a header line of its own.
  const Case cases[] = {
      {{.address = server.address + "/missing"}, Outcome::BadStatus, 404},
      {{.address = server.address + "/first", .timeLimit = 0.001f}, Outcome::NoConnection, 0},
      {{.address = server.address + "/first", .longestSilence = 0.001f}, Outcome::NoConnection, 0},
      {{.address = "http://127.0.0.1:1/"}, Outcome::NoConnection, 0},
      {{.address = "ftp://127.0.0.1/"}, Outcome::NoConnection, 0},
      {{.address = server.address, .headers = {{"a", "b\r\nc: d"}}}, Outcome::NoConnection, 0},
      {{.address = "local:/nobody"}, Outcome::NoConnection, 0},
      {{.address = "file:///nowhere"}, Outcome::NoConnection, 0},
  };
  for (const Case& c : cases) {
    HttpCall call = Http::Send(c.request);
    RunUntilDone(call);
    EXPECT_EQ(call.Answer().outcome, c.outcome) << c.request.address;
    EXPECT_EQ(call.Answer().status, c.status) << c.request.address;
    EXPECT_NE(call.Answer().error, "") << c.request.address;
  }
  RunUntilDone(Http::Get(server.address + "/second"));  // lets the server's first one go
}

TEST(Http, ReadsFiles) {
  TemporaryFolder folder;
  Files::Write(folder.path / "a b.txt", "hello");
  // The space in the file's name is written as %20 and has to be decoded before the file is
  // opened.
  HttpCall call = Http::Get("file://" + folder.path.string() + "/a%20b.txt");
  RunUntilDone(call);
  EXPECT_EQ(call.Answer().body, "hello");
}

}  // namespace
}  // namespace engine
