/*
 * Runs the lobby's start and decides where the player lands. Execute first opens the live line,
 * which also fetches the player's data; language, introductions and the search for a running room
 * all come after it. A refused session ends the sign-in and lands on the sign-in screen, while
 * other failures go on to the caller. OpenLine exists to tell those two cases apart when the
 * socket is what failed.
 */
#include "domain/main/MainUseCase.h"

#include "domain/authentication/exceptions/SessionRefusal.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/SupportedLanguage.h"
#include "domain/main/Introduction.h"
#include "domain/main/LiveUpdates.h"
#include "domain/main/RunningRoom.h"
#include "domain/socketservice/SocketExceptions.h"
#include "domain/tutorials/ITutorialRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Main {

MainUseCase::MainUseCase(std::shared_ptr<LiveUpdates> liveUpdates, std::shared_ptr<Introduction> introduction,
                         std::shared_ptr<RunningRoom> runningRoom,
                         std::shared_ptr<Users::ICurrentUserDataRepository> user,
                         std::shared_ptr<Authentication::Sessions::ISessionService> session,
                         std::shared_ptr<Tutorials::ITutorialRepository> tutorials,
                         std::shared_ptr<Localization::ILocalizationService> localization,
                         std::shared_ptr<Config::IConfigRepository> config)
    : liveUpdates_(std::move(liveUpdates)),
      introduction_(std::move(introduction)),
      runningRoom_(std::move(runningRoom)),
      user_(std::move(user)),
      session_(std::move(session)),
      tutorials_(std::move(tutorials)),
      localization_(std::move(localization)),
      config_(std::move(config))
{
}

Base::Task<MainResult> MainUseCase::Execute(MainCommand)
{
    MainResult result;
    try {
        co_await OpenLine();
    } catch (const Core::Exceptions::DomainException& refusal) {
        // A bare throw passes on the same exception with its type kept. The session is left alone
        // in that case.
        if (!Authentication::Exceptions::IsSessionRefused(refusal))
            throw;
        session_->EndSession();
        result.landing = Landing::SignIn;
    }
    // Nothing below may run for a player whose session has just been ended.
    if (result.landing == Landing::SignIn)
        co_return result;
    // Not awaited: the landing does not wait for the language. It must come after OpenLine, since
    // it reads the fetched settings.
    SetLanguage().Forget();
    introduction_->Introduce();
    const RunningRoom::Found room = co_await runningRoom_->Find();
    result.duel = room.duel;
    // The first match wins: a waiting duel, then a running room, then the tutorial for one who has
    // not learnt to play. If none applies, the landing keeps its default, Home.
    if (room.duel)
        result.landing = Landing::Duel;
    else if (room.isInRoom)
        result.landing = Landing::Room;
    else if (!tutorials_->HasLearntToPlay())
        result.landing = Landing::TutorialPicker;
    co_return result;
}

Base::Task<> MainUseCase::OpenLine()
{
    std::exception_ptr refused;
    try {
        co_await liveUpdates_->Open();
        co_return;
    } catch (const SocketService::SocketServiceException&) {
        // Kept for later because C++ allows no co_await inside a catch handler.
        refused = std::current_exception();
    }
    // If this fetch throws, its exception leaves in place of the socket's, and Execute can see a
    // refused session in it.
    co_await user_->FetchAllUserData();  // says whether it is the sign-in that was refused
    // The fetch went through, so the fault was the line's, and the first exception goes on to the
    // caller.
    std::rethrow_exception(refused);
}

/// The account's own, whatever the device speaks.
Base::Task<> MainUseCase::SetLanguage()
{
    // With no settings, or no language in them, the present language stays.
    const auto settings = user_->Settings().Latest();
    if (!settings || settings->lang.isEmpty())
        co_return;
    // The account's language is matched against those the platform's configuration lists, and the
    // result is what gets compared and set.
    const QString language = Localization::SupportedLanguage(config_->Platform().languages, settings->lang);
    // Skips the change when the language is already in use.
    if (language != localization_->CurrentLocale().LanguageIso2Letter)
        co_await localization_->SetLanguage(language);
}

}  // namespace Norvane::Domain::Main
