/*
 * Serves flags from a JSON file that is read anew at each FetchAndActivate; the values from
 * SetDefaults stand in for keys that the file lacks.
 */
#include "application/firebaselib/FileRemoteConfigClient.h"

#include "base/json/Serialization.h"

#include <QFile>

namespace Norvane::Application::FirebaseLib {

Base::Task<> FileRemoteConfigClient::SetDefaults(Values defaults)
{
    defaults_ = std::move(defaults);
    return Base::CompletedTask();
}

Base::Task<> FileRemoteConfigClient::FetchAndActivate()
{
    QFile file(qEnvironmentVariable("DOMINOES_FLAGS", QStringLiteral(":/config/flags.json")));
    if (!file.open(QIODevice::ReadOnly))
        throw Base::ApplicationException(QStringLiteral("there are no flags: ") + file.fileName());
    // Assigned only once the text is parsed, so a failed fetch leaves the former flags in force.
    values_ = Base::FromJsonText<Values>(file.readAll());
    co_return;
}

Base::JsonValue FileRemoteConfigClient::GetValue(const QString& key) const
{
    return values_.Get(key, defaults_.Get(key));
}

}  // namespace Norvane::Application::FirebaseLib
