/*
 * Serves the backend over HTTP on the loopback address with libmicrohttpd. Each request becomes an
 * Exchange: Receive collects it, suspends the connection and gives it to one of two groups of
 * workers, Answer fills in status and response there, and the resumed connection sends them before
 * End frees the Exchange. One mutex guards the open connections and the counts for each network,
 * by which Admit and Append limit what a network takes. Watch runs on its own thread and cuts
 * connections whose request takes too long to arrive.
 */
#include "server/net/HttpServer.h"

#include <arpa/inet.h>
#include <fcntl.h>
#include <fmt/format.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <charconv>
#include <memory>
#include <stdexcept>

#include "engine/base/Log.h"
#include "engine/crypto/Encoding.h"

namespace server {
namespace {

constexpr size_t kMostReceived = 256 << 20;
constexpr size_t kWorkers = 200;  // so many calls share a write to the disk
constexpr size_t kAskers = 20;    // for those that ask somebody else's server
// MHD_start_daemon takes its options as variadic arguments and reads these two as unsigned int, so
// the type has to stay.
constexpr unsigned kThreads = 32, kIdleSeconds = 15;
constexpr std::string_view kStream = "/realtime/stream";

// One descriptor for each connection, and some for files.
unsigned AllowConnections(unsigned most) {
  constexpr rlim_t kOthers = 200;
  rlimit files{};
  getrlimit(RLIMIT_NOFILE, &files);
  // Raises the soft limit as far as the hard one allows, and never lowers it. If 1000 connections
  // are wanted and both limits are 1024, it stays at 1024, and 1024 - 200 = 824 connections are
  // returned. With a very low limit at most half is set aside: 300 leaves 150.
  files.rlim_cur = std::max(files.rlim_cur, std::min<rlim_t>(files.rlim_max, most + kOthers));
  setrlimit(RLIMIT_NOFILE, &files);
  return static_cast<unsigned>(
      std::min<rlim_t>(most, files.rlim_cur - std::min(kOthers, files.rlim_cur / 2)));
}

MHD_Response* Text(std::string_view text) {
  // The library copies the text, since the answer it comes from is gone before the response is
  // sent.
  return MHD_create_response_from_buffer(text.size(), const_cast<char*>(text.data()), MHD_RESPMEM_MUST_COPY);
}

// Whoever has the beginning of a file asks for the rest, as "bytes=700-". Any other range gets it whole.
uint64_t StartOf(std::string_view range, uint64_t size) {
  constexpr std::string_view kBytes = "bytes=";
  if (!range.starts_with(kBytes) || !range.ends_with('-')) return 0;
  const char* end = range.data() + range.size() - 1;
  uint64_t start = 0;
  const auto read = std::from_chars(range.data() + kBytes.size(), end, start);
  // For a file of 1000 bytes "bytes=700-" gives 700. "bytes=-", a number with anything after it,
  // and a start at or past the end all give 0, which means the whole file.
  return read.ptr == end && read.ec == std::errc() && start < size ? start : 0;
}

// A file goes from the disk to the caller without being held in memory.
MHD_Response* FileResponse(const std::filesystem::path& path, std::string_view range) {
  int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
  struct stat facts {};
  if (file < 0 || fstat(file, &facts) != 0) return nullptr;
  const auto size = static_cast<uint64_t>(facts.st_size), start = StartOf(range, size);
  // From here the response owns the descriptor and closes it when it is destroyed.
  MHD_Response* response = MHD_create_response_from_fd_at_offset64(size - start, file, start);
  if (response && start > 0) {
    // The last position is included: from 700 of 1000 bytes this reads "bytes 700-999/1000".
    // Answer recognizes a partial file by this header.
    const std::string part = fmt::format("bytes {}-{}/{}", start, size - 1, size);
    MHD_add_response_header(response, MHD_HTTP_HEADER_CONTENT_RANGE, part.c_str());
  }
  return response;
}

std::string Argument(MHD_Connection* connection, const char* name) {
  const char* value = MHD_lookup_connection_value(connection, MHD_GET_ARGUMENT_KIND, name);
  return value ? value : "";
}

std::string Header(const Headers& headers, std::string_view name) {
  auto found = headers.find(name);
  return found == headers.end() ? "" : found->second;
}

Headers ReadHeaders(MHD_Connection* connection) {
  struct Read {
    Headers headers;
    bool isWhole = true;
  } read;
  // The library calls this from C, where no exception may pass through. A failure is therefore
  // noted, ends the iteration with MHD_NO and is thrown again once the library has returned.
  auto add = [](void* context, MHD_ValueKind, const char* name, const char* value) {
    Read& read = *static_cast<Read*>(context);
    read.isWhole = engine::Guarded("headers", [&] { read.headers.emplace(name, value ? value : ""); });
    return read.isWhole ? MHD_YES : MHD_NO;
  };
  MHD_get_connection_values(connection, MHD_HEADER_KIND, add, &read);
  if (!read.isWhole) throw std::bad_alloc();
  return std::move(read.headers);
}

// The encrypting proxy notes whom it speaks for. Of the newer kind of address a household has the first half
// for itself.
std::string NetworkOf(const Headers& headers) {
  std::string address = Header(headers, "X-Forwarded-For");
  // A proxy adds its caller at the end of the list, so the last entry counts. Without a separator
  // npos + 1 is 0 and nothing is erased.
  address.erase(0, address.find_last_of(", ") + 1);
  constexpr size_t kHousehold = 8;
  std::array<char, sizeof(in6_addr)> bytes{};
  // Anything but an IPv6 address stays as it is, also the empty text of a request without the
  // header. An IPv6 address becomes 16 hex digits, for its first 8 bytes.
  if (inet_pton(AF_INET6, address.c_str(), bytes.data()) != 1) return address;
  return engine::ToHex({bytes.data(), kHousehold});
}

}  // namespace

Port::Port(int wanted) : socket(::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC | SOCK_NONBLOCK, 0)) {
  int yes = 1;  // the port of a server that has just ended is free again
  setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  address.sin_port = htons(static_cast<uint16_t>(wanted));
  socklen_t size = sizeof address;
  auto* general = reinterpret_cast<sockaddr*>(&address);
  // The order matters: getsockname comes last and overwrites the address with the real one, so
  // that a wanted port of 0 ends as the number the system chose. Callers can already queue here
  // before the daemon runs.
  if (bind(socket, general, size) || listen(socket, SOMAXCONN) || getsockname(socket, general, &size)) {
    throw std::runtime_error(fmt::format("port {}: {}", wanted, std::generic_category().message(errno)));
  }
  number = ntohs(address.sin_port);
}

// A request and its answer. While the backend works on it the connection rests.
struct HttpServer::Exchange {
  MHD_Connection* connection;
  Request request;
  // Tells the call at the end of the body from the one after the connection is resumed, which look
  // alike.
  bool isAsked = false;
  unsigned status = MHD_HTTP_SERVICE_UNAVAILABLE;  // as long as nothing is answered: the game asks again
  MHD_Response* response = nullptr;
};

HttpServer::HttpServer(Backend& backend, const Port& port, std::chrono::seconds longestRequest,
                       unsigned mostConnections)
    : backend_(backend),
      longestRequest_(longestRequest),
      mostConnections_(AllowConnections(mostConnections)),
      workers_(kWorkers),
      askers_(kAskers),
      streams_(backend, workers_) {
  auto receive = [](void* self, MHD_Connection* connection, const char* path, const char* method, const char*,
                    const char* part, size_t* size, void** exchange) {
    // Zero tells the library that the whole part was consumed; otherwise it would offer the rest
    // again.
    size_t received = std::exchange(*size, 0);
    // Stays so if Receive throws, and the library then closes the connection.
    MHD_Result result = MHD_NO;
    engine::Guarded(path, [&] {
      result = static_cast<HttpServer*>(self)->Receive(connection, path, method, {part, received},
                                                       reinterpret_cast<Exchange*&>(*exchange));
    });
    return result;
  };
  auto end = [](void* self, MHD_Connection*, void** exchange, MHD_RequestTerminationCode) {
    static_cast<HttpServer*>(self)->End(static_cast<Exchange*>(*exchange));
  };
  auto connect = [](void* self, MHD_Connection* connection, void**, MHD_ConnectionNotificationCode what) {
    engine::Guarded("connection", [&] {
      static_cast<HttpServer*>(self)->Connect(connection, what == MHD_CONNECTION_NOTIFY_STARTED);
    });
  };
  daemon_ = MHD_start_daemon(
      MHD_USE_EPOLL_INTERNAL_THREAD | MHD_ALLOW_SUSPEND_RESUME, 0, nullptr, nullptr, +receive, this,
      MHD_OPTION_LISTEN_SOCKET, port.socket, MHD_OPTION_THREAD_POOL_SIZE, kThreads,
      MHD_OPTION_CONNECTION_LIMIT, mostConnections_, MHD_OPTION_CONNECTION_TIMEOUT, kIdleSeconds,
      MHD_OPTION_NOTIFY_COMPLETED, +end, this, MHD_OPTION_NOTIFY_CONNECTION, +connect, this, MHD_OPTION_END);
  if (!daemon_) throw std::runtime_error("the server can't start its threads");
  watch_ = std::jthread([this](std::stop_token stop) { Watch(stop); });
}

// Nothing may rest any more when the connections end.
HttpServer::~HttpServer() {
  // Stops and joins the watching thread first. The workers follow, because their jobs use the
  // streams and resume connections, and the daemon comes last, as it must not be stopped while a
  // connection is suspended.
  watch_ = {};
  ends_ = true;
  workers_.End();
  askers_.End();
  streams_.End();
  MHD_stop_daemon(daemon_);
}

// Called when the headers are there, for each part of the body, at its end, and once more with the answer.
MHD_Result HttpServer::Receive(MHD_Connection* connection, const char* path, std::string_view method,
                               std::string_view part, Exchange*& exchange) {
  if (!exchange) {
    auto made = std::make_unique<Exchange>(Exchange{connection, {path, ReadHeaders(connection), ""}});
    made->request.network = NetworkOf(made->request.headers);
    // Admit runs for an unknown method too, because it counts the exchange and End takes every
    // stored exchange off again.
    bool isKnown = method == "GET" || method == "HEAD" || method == "POST", isAdmitted = Admit(*made);
    exchange = made.release();
    return isAdmitted && isKnown ? MHD_YES : MHD_NO;
  }
  if (!part.empty()) return Append(*exchange, part) ? MHD_YES : MHD_NO;
  if (!exchange->isAsked) {
    exchange->isAsked = true;
    // The caller has sent everything, so the time the backend needs must not count against it in
    // Watch.
    Hear(connection, false);
    // Has to come before the job is handed over: a quick worker could otherwise resume a
    // connection that is not yet suspended.
    MHD_suspend_connection(connection);
    auto answer = [this, exchange] {
      engine::Guarded(exchange->request.path, [&] { Answer(*exchange); });
      MHD_resume_connection(exchange->connection);
    };
    bool isTaken = false;
    engine::Guarded(path, [&] {
      Workers& workers = backend_.AsksOthers(exchange->request) ? askers_ : workers_;
      isTaken = workers.Add(answer, exchange->request.network);
    });
    // Without a worker the connection goes on at once, and the next call sends the 503 the
    // Exchange began with.
    if (!isTaken) MHD_resume_connection(connection);
    return MHD_YES;
  }
  if (!exchange->response) exchange->response = Text("");
  return MHD_queue_response(connection, exchange->status, exchange->response);
}

// Thousands of players may share an address: a network gets as much as it leaves to the others.
bool HttpServer::Admit(const Exchange& exchange) {
  std::lock_guard lock(mutex_);
  const size_t his = ++shares_[exchange.request.network].exchanges;
  // With room for 1000 connections and 600 open, a network may have 400 exchanges; with 900 open,
  // only 100. Requests without a network are not limited here.
  return exchange.request.network.empty() || his + lines_.size() <= mostConnections_;
}

void HttpServer::Connect(MHD_Connection* connection, bool isNew) {
  std::lock_guard lock(mutex_);
  if (!isNew) {
    // Under the lock, so that Watch can't shut down a descriptor whose number already belongs to
    // something else.
    lines_.erase(connection);
  } else if (auto* info = MHD_get_connection_info(connection, MHD_CONNECTION_INFO_CONNECTION_FD)) {
    lines_.emplace(connection, Line{info->connect_fd});
  }
}

void HttpServer::Hear(MHD_Connection* connection, bool begins) {
  std::lock_guard lock(mutex_);
  auto line = lines_.find(connection);
  if (line != lines_.end()) line->second.hearsSince = begins ? std::optional(Clock::now()) : std::nullopt;
}

void HttpServer::Watch(const std::stop_token& stop) {
  std::unique_lock lock(mutex_);
  while (!stop.stop_requested()) {
    Clock::time_point earliest = Clock::now() - longestRequest_;
    for (const auto& [connection, line] : lines_) {
      // Only shut down, not closed: the descriptor belongs to the library, which notices the end
      // and cleans up itself.
      if (line.hearsSince && *line.hearsSince < earliest) shutdown(line.socket, SHUT_RDWR);
    }
    // Gives the mutex free while it waits. The condition is never true, so only the second running
    // out or a request to stop ends the wait.
    ended_.wait_for(lock, stop, std::chrono::seconds(1), [] { return false; });
  }
}

// What is too large is cut off: no game sends it, and there is no end to wait for.
bool HttpServer::Append(Exchange& exchange, std::string_view part) {
  std::string& body = exchange.request.body;
  std::lock_guard lock(mutex_);
  size_t& his = shares_[exchange.request.network].received;
  // The network's own bytes count twice, since received_ contains them. Alone it can hold 128 MiB
  // of the 256; while others hold 56 MiB, it gets 100.
  if (body.size() + part.size() > kLargestBody || received_ + his + part.size() > kMostReceived) return false;
  // Appended before it is counted: if memory runs out here, the counts still match the body size
  // that End subtracts.
  body += part;
  received_ += part.size();
  his += part.size();
  return true;
}

void HttpServer::Answer(Exchange& exchange) {
  if (ends_ && backend_.AsksOthers(exchange.request)) return;  // there may be many, and nobody answers them
  if (exchange.request.path == kStream) {
    exchange.response = streams_.Open(exchange.connection, Argument(exchange.connection, "playerId"),
                                      Header(exchange.request.headers, "udid"));
    // A refused stream has no response, so Receive adds an empty one to the 403.
    exchange.status = exchange.response ? MHD_HTTP_OK : MHD_HTTP_FORBIDDEN;
    return;
  }
  Result result = backend_.Handle(exchange.request);
  const server::Answer& answer = result.answer;
  exchange.response = answer.file.empty()
                          ? Text(answer.body)
                          : FileResponse(answer.file, Header(exchange.request.headers, "Range"));
  // A file that can't be opened leaves the status at 503.
  if (!exchange.response) return;
  const bool isPart = MHD_get_response_header(exchange.response, MHD_HTTP_HEADER_CONTENT_RANGE);
  exchange.status = isPart ? MHD_HTTP_PARTIAL_CONTENT : static_cast<unsigned>(answer.http);
  MHD_add_response_header(exchange.response, "Content-Type", answer.contentType.c_str());
}

void HttpServer::End(Exchange* exchange) {
  // Null when Receive failed before it stored an exchange; then nothing was counted either.
  if (!exchange) return;
  // The connection may carry another request, and its time runs from here.
  Hear(exchange->connection, true);
  {
    std::lock_guard lock(mutex_);
    const auto share = shares_.find(exchange->request.network);
    received_ -= exchange->request.body.size();
    share->second.received -= exchange->request.body.size();
    // The entry goes with the network's last exchange, so the map holds only networks that have a
    // request under way.
    if (--share->second.exchanges == 0) shares_.erase(share);
  }
  if (exchange->response) MHD_destroy_response(exchange->response);
  delete exchange;
}

}  // namespace server
