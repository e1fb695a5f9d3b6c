#pragma once

namespace Norvane::Base {

/// While it lives, the log has what Qt and the layouts complain about too.
class QtMessages {
public:
    QtMessages();
    ~QtMessages();
    QtMessages(const QtMessages&) = delete;
    QtMessages& operator=(const QtMessages&) = delete;
};

}  // namespace Norvane::Base
