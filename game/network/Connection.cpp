/*
 * Carries frames over a TCP socket whose work is done on one network thread shared by all
 * connections. Open, Close and Send post their socket work to that thread, where each finished
 * step starts the next. Received bytes gather in _readBuff, are cut into frames and go to an inbox
 * under a lock, from which TakeEntry hands them out. The results of connecting travel through the
 * same inbox as messages with their own IDs. The atomic change of state to Closed decides who
 * reports a failure.
 */
#include "game/network/Connection.hpp"

#include <algorithm>
#include <thread>

#include "engine/core/Busy.hpp"
#include "engine/core/Clock.hpp"
#include "engine/platform/Asio.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/network/Net_Define.hpp"

namespace Network {
namespace {

using asio::ip::tcp;
using Global::Debugger;

/// The thread on which all sockets complete.
class Net {
 public:
  static asio::io_context& Context() {
    static Net net;
    return net.context;
  }

 private:
  // The work guard keeps run() from returning while no socket has anything to do. The thread is
  // the last member, so it starts once the context and the guard exist.
  Net() : work(asio::make_work_guard(context)), thread([this] { context.run(); }) {}
  // stop() makes run() return; without the join, destroying a running std::thread would end the
  // program.
  ~Net() {
    context.stop();
    thread.join();
  }
  asio::io_context context{1};
  asio::executor_work_guard<asio::io_context::executor_type> work;
  std::thread thread;
};

}  // namespace

struct Connection::Socket {
  tcp::resolver resolver{Net::Context()};
  tcp::socket stream{Net::Context()};
  std::optional<Engine::Busy> connecting;

  // Runs on the network thread. Operations still pending complete with an error, and their
  // handlers then find the state Closed.
  void Close() {
    asio::error_code ignored;
    resolver.cancel();
    stream.close(ignored);
    connecting.reset();
  }
};

Connection::Connection() : _socket(std::make_unique<Socket>()) {}

Connection::~Connection() = default;

void Connection::Open(const std::string& ip, std::int32_t port) {
  begun = Engine::Clock::Shared().Real();
  state = State::Connecting;
  _socket->connecting.emplace();
  // The handler holds a shared pointer, so the connection outlives its pending work; it must
  // therefore be owned by a std::shared_ptr before Open is called.
  asio::post(Net::Context(), [self = shared_from_this(), ip, port] { self->StartConnect(ip, port); });
}

bool Connection::Close() {
  // The exchange lets just one of several callers see the change, so the socket is closed once and
  // the others get false.
  if (state.exchange(State::Closed) == State::Closed) return false;
  asio::post(Net::Context(), [self = shared_from_this()] { self->_socket->Close(); });
  return true;
}

Connection::State Connection::GetState() const { return state; }

void Connection::Fail(const std::string& err) {
  const Engine::Busy telling;  // it counts as closed before the game can hear of it
  // After a deliberate Close() this stays silent, and several failing operations lead to one
  // message only.
  if (Close()) ConnectFail(err);
}

void Connection::StartConnect(const std::string& ip, std::int32_t port) {
  // Close() may have been called before this posted work had its turn.
  if (state == State::Closed) return;
  auto self = shared_from_this();
  _socket->resolver.async_resolve(tcp::v4(), ip, std::to_string(port), tcp::resolver::numeric_service,
                                  [self](asio::error_code error, auto found) {
                                    if (error) return self->ConnectCallback(error.message());
                                    if (self->state == State::Closed) return;  // a late answer
                                    asio::async_connect(
                                        self->_socket->stream, found,
                                        [self](asio::error_code failure, const tcp::endpoint&) {
                                          self->ConnectCallback(failure ? failure.message() : "");
                                        });
                                  });
}

void Connection::ConnectCallback(const std::string& error) {
  if (state == State::Closed) return;
  if (!error.empty()) {
    Debugger::Log("Socket Connect fail：" + error);
    return Fail(error);
  }
  asio::error_code ignored;
  // Sends small frames at once instead of waiting to join them; if the option can't be set, the
  // connection still works.
  _socket->stream.set_option(tcp::no_delay(true), ignored);
  Debugger::Log("Socket Connect Success !");
  auto expected = State::Connecting;
  // Close() may run on another thread since the check above; a plain store would turn Closed back
  // into Open.
  if (!state.compare_exchange_strong(expected, State::Open)) return;
  // The success message enters the inbox before the first read starts, so it stands ahead of the
  // server's frames.
  ConnectSucc();
  _socket->connecting.reset();
  StartReceive();
}

void Connection::ConnectSucc() {
  Debugger::Log("OnConnect Success 连接成功!");
  AddToInbox(Net_Define::ID_S2C_CONNECT_SUCC, {});
}

void Connection::ConnectFail(const std::string& err) {
  Debugger::Log("Connect Fail 连接失败!" + err);
  // The error text goes only to the log; the inbox entry has an empty body.
  AddToInbox(Net_Define::ID_S2C_CONNECT_FAIL, {});
}

void Connection::Send(std::vector<std::uint8_t> frame) {
  // Counted when queued, not when the bytes have left. The frame must already have its header, as
  // none is added here.
  bytesSent += static_cast<std::int64_t>(frame.size());
  {
    std::lock_guard lock(sendLock);
    _writeQueue.emplace_back(std::move(frame));
  }
  asio::post(Net::Context(), [self = shared_from_this()] {
    // isSending is used only on the network thread and needs no lock. If a write is under way, its
    // SendCallback goes on to this frame.
    if (!self->isSending) self->StartSend();
  });
}

void Connection::StartSend() {
  asio::const_buffer unsent;
  {
    std::lock_guard lock(sendLock);
    isSending = !_writeQueue.empty();
    if (!isSending) return;
    // The frame stays in the queue during the write, because the buffer only points to its bytes.
    const ByteArray& head = _writeQueue.front();
    unsent = asio::buffer(head.bytes.data() + head.readIdx, static_cast<std::size_t>(head.length()));
  }
  _socket->stream.async_write_some(unsent,
                                   [self = shared_from_this()](asio::error_code error, std::size_t sent) {
                                     if (error) return self->Fail(error.message());
                                     self->SendCallback(sent);
                                   });
}

void Connection::SendCallback(std::size_t sent) {
  {
    std::lock_guard lock(sendLock);
    ByteArray& head = _writeQueue.front();
    // A write may take only part of a frame: if 60 of 100 bytes went out, the next one starts at
    // byte 60 and sends the other 40.
    head.readIdx += static_cast<std::int32_t>(sent);
    if (head.length() == 0) _writeQueue.pop_front();
  }
  StartSend();
}

void Connection::StartReceive() {
  // Reads straight into the free end of the buffer; ReceiveCallback then moves writeIdx by hand,
  // as Write isn't involved.
  const auto free =
      asio::buffer(_readBuff.bytes.data() + _readBuff.writeIdx, static_cast<std::size_t>(_readBuff.remain()));
  _socket->stream.async_read_some(free,
                                  [self = shared_from_this()](asio::error_code error, std::size_t received) {
                                    if (error)
                                      return self->Fail(error == asio::error::eof ? "" : error.message());
                                    self->ReceiveCallback(received);
                                  });
}

void Connection::ReceiveCallback(std::size_t received) {
  _readBuff.writeIdx += static_cast<std::int32_t>(received);
  OnReceiveDate();
  if (state == State::Closed) return;
  // Keeps room for the next read. With 1022 of 1024 bytes unread, moving isn't enough and
  // ReSize(2044) gives 2048; with few unread bytes the move alone may do.
  if (_readBuff.remain() <= 4) {
    _readBuff.MoveBytes();
    _readBuff.ReSize(_readBuff.length() * 2);
  }
  StartReceive();
}

void Connection::OnReceiveDate() {
  // One read can bring several frames or only part of one, so this loops and leaves the rest for
  // later.
  while (_readBuff.length() >= 4) {
    const std::uint8_t* header = _readBuff.bytes.data() + _readBuff.readIdx;
    // The header is looked at without being read, so an incomplete frame stays whole. For 05 00 E8
    // 03 the body has 5 bytes, the frame 9 and the ID is 1000.
    const auto length = static_cast<std::int16_t>(header[0] | header[1] << 8);
    if (length < 0) return Fail("a frame of negative length");
    if (_readBuff.length() < 4 + length) return;
    // Reading may move the bytes within the buffer, so header must not be used from here on.
    _readBuff.ReadInt16();
    const std::int16_t protoID = _readBuff.ReadInt16();
    Debugger::Log("—————— 收到协议ID:" + std::to_string(protoID));
    std::vector<std::uint8_t> body(static_cast<std::size_t>(length));
    _readBuff.Read(body, 0, length);
    AddToInbox(protoID, std::move(body));
    bytesReceived += 4 + length;
  }
}

void Connection::AddToInbox(std::int16_t protoID, std::vector<std::uint8_t> body) {
  std::lock_guard lock(inboxLock);
  // Bodies are grouped by ID in order of arrival. IDs 7, 9, 7 give two entries, the first with two
  // bodies, so the second 7 is handed out before the 9.
  auto entry =
      std::find_if(msgDic.begin(), msgDic.end(), [&](const Entry& e) { return e.protoID == protoID; });
  if (entry == msgDic.end()) {
    entry = msgDic.insert(entry, {protoID, {}});
    // Counts entries, not bodies.
    ++_msgCount;
  }
  entry->bodies.push_back(std::move(body));
}

std::optional<Connection::Entry> Connection::TakeEntry() {
  // Nothing is handed out while the clock still shows the time taken in Open. The count is tested
  // before the lock is held, so only one thread may take entries; otherwise front() could meet an
  // empty inbox.
  if (_msgCount == 0 || begun == Engine::Clock::Shared().Real()) return {};
  std::lock_guard lock(inboxLock);
  Entry first = std::move(msgDic.front());
  msgDic.pop_front();
  --_msgCount;
  return first;
}

}  // namespace Network
