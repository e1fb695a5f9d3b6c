/*
 * Listens to the log, builds an event from each entry of level Error or above, and moves to the
 * main thread to report it. There beforeSend completes or drops the event before send_ gets it.
 */
#include "application/sentry/SentryClient.h"

#include "base/log/Log.h"
#include "base/task/MainThread.h"

#include <QSysInfo>

namespace Norvane::Application::Sentry {

SentryClient::SentryClient(SentryOptions options, std::function<void(const SentryEvent&)> send)
    : options_(std::move(options)),
      send_(std::move(send)),
      sink_(Base::Log::AddSink([this, life = GetLife()](const Base::LogEntry& entry) {
          if (entry.level < Base::LogLevel::Error)
              return;
          SentryEvent event;
          event.message = entry.text;
          event.exception = entry.exception;
          event.serverName = QSysInfo::machineHostName();
          Base::MainThread::Post([this, life, event = std::move(event)] {  // the log may be written on any thread
              // The client may be destroyed between the post and this call, so its life is checked
              // before this is used.
              if (!life.expired())
                  Report(event);
          });
      }))
{
}

SentryClient::~SentryClient() { Base::Log::RemoveSink(sink_); }

void SentryClient::Report(SentryEvent event) const
{
    // An empty optional ends the report here.
    if (const auto completed = options_.beforeSend(std::move(event)))
        send_(*completed);
}

}  // namespace Norvane::Application::Sentry
