#pragma once

#include <QString>

namespace Norvane::Application::Utils {

/// Stands in the log for whatever would let its reader in as the player.
inline constexpr QLatin1StringView CredentialMask("***");

/// Whether a form field, header or JSON member of that name holds a credential.
bool IsCredential(QStringView name);

/// The text with the values of all such JSON members masked. It need not be sound JSON.
QString MaskCredentials(const QString& json);

/// What the log shows of a payload: its beginning, masked. The log is kept in memory for error reports.
QString LogExcerpt(const QByteArray& json);

}  // namespace Norvane::Application::Utils
