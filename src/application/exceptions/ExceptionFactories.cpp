/*
 * Turns the error code or HTTP status of a failed answer into a typed exception by looking it up
 * in fixed tables. The domain factory serves the 4xx statuses, where an error code outranks the
 * status; the application factory looks up 5xx statuses. Both CreateException methods return the
 * exception as a pointer, and HandleException throws it. What has no row in the tables ends in an
 * OutOfRangeException, which CreateException throws itself and does not return.
 */
#include "application/exceptions/ExceptionFactories.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/users/ExpiredOrWrongTokenException.h"

namespace Norvane::Application::Exceptions {

using namespace Domain::Communication::Exceptions;
namespace Accounts = Domain::Authentication::Exceptions;

namespace {

// One row of a table. The plain function pointer lets rows for different exception types stand in
// one array that is built at compile time.
template <class Key>
struct Known {
    Key key;
    std::exception_ptr (*create)(const QString& code);
};

// The template argument fixes the type, so each instance is an ordinary function whose address
// fits into a row. The pointer keeps the concrete type, and a catch clause for Error still matches
// after the rethrow.
template <class Error>
std::exception_ptr WithCode(const QString& code)
{
    return std::make_exception_ptr(Error(code));
}

// Takes a code only to have the same signature as WithCode; the code is dropped, as Error is made
// without arguments.
template <class Error>
std::exception_ptr Plain(const QString&)
{
    return std::make_exception_ptr(Error());
}

// Compared exactly, upper and lower case included. A code that the server adds needs a row here,
// or its answer ends in OutOfRangeException.
constexpr Known<const char*> codes[] = {
    {"expiredOrWrongToken", WithCode<Domain::Users::ExpiredOrWrongTokenException>},
    {"targetBlocked", WithCode<Accounts::TargetProfileBlockedException>},
    {"blocked", WithCode<Accounts::MyProfileBlockedException>},
    {"muted", WithCode<Accounts::MutedException>},
    {"banned", WithCode<Accounts::BannedException>},
    {"notValid", WithCode<Accounts::NotValidException>},
    {"notFound", WithCode<Accounts::NotFoundException>},
    {"limitReached", WithCode<Accounts::LimitReachedException>},
    {"requirementNotMeet", WithCode<Accounts::RequirementNotMeetException>},
    {"deactivatedAccount", WithCode<Accounts::DeactivatedAccountException>},
    {"alreadyCompleted", WithCode<AlreadyCompletedException>},
    {"alreadyProcessed", WithCode<AlreadyProcessedException>},
    {"uploadFailed", WithCode<UploadFailedException>},
    {"expired", WithCode<ExpiredException>},
    {"verification", WithCode<VerificationException>},
    {"cooldown", WithCode<CooldownException>},
    {"ValidationError", Plain<ValidationErrorException>},
};

// Consulted only when the answer has no error code. The list has gaps: 419 and 430, for example,
// end in OutOfRangeException.
constexpr Known<int> refusals[] = {
    {400, Plain<BadRequestException>},
    {401, Plain<UnauthorizeException>},
    {402, Plain<PaymentRequiredException>},
    {403, Plain<ForbiddenException>},
    {404, Plain<NotFoundException>},
    {405, Plain<MethodNotAllowedException>},
    {406, Plain<NotAcceptableException>},
    {407, Plain<ProxyAuthenticationRequiredException>},
    {408, Plain<RequestTimeoutException>},
    {409, Plain<ConflictException>},
    {410, Plain<GoneException>},
    {411, Plain<LengthRequiredException>},
    {412, Plain<PreconditionFailedException>},
    {413, Plain<PayloadTooLargeException>},
    {414, Plain<UriTooLongException>},
    {415, Plain<UnsupportedMediaTypeException>},
    {416, Plain<RangeNotSatisfiableException>},
    {417, Plain<ExpectationFailedException>},
    {418, Plain<ImATeapotException>},
    {421, Plain<MisdirectedRequestException>},
    {422, Plain<UnprocessableEntityException>},
    {423, Plain<LockedException>},
    {424, Plain<FailedDependencyException>},
    {425, Plain<TooEarlyException>},
    {426, Plain<UpgradeRequiredException>},
    {428, Plain<PreconditionRequiredException>},
    {429, Plain<TooManyRequestsException>},
    {431, Plain<RequestHeaderFieldsTooLargeException>},
    {451, Plain<UnavailableForLegalReasonsException>},
};

// The application factory knows these statuses alone; 505, for example, makes it throw
// OutOfRangeException.
constexpr Known<int> failures[] = {
    {500, Plain<Base::InternalServerErrorException>}, {501, Plain<Base::NotImplementedException>},
    {502, Plain<Base::BadGatewayException>},          {503, Plain<Base::ServiceUnavailableException>},
    {504, Plain<Base::GatewayTimeoutException>},
};

}  // namespace

void DomainExceptionFactory::HandleException(int statusCode, const QString& apiErrorCode) const
{
    // For 400 to 499 this call does not return normally, since CreateException either gives an
    // exception to rethrow or throws one itself. Other statuses, 500 as much as 200, pass without
    // effect and are left to the caller.
    if (statusCode >= 400 && statusCode <= 499)
        std::rethrow_exception(CreateException(statusCode, apiErrorCode));
}

std::exception_ptr DomainExceptionFactory::CreateException(int statusCode, const QString& errorCode) const
{
    // A code decides alone: status 404 with "limitReached" gives LimitReachedException and not
    // NotFoundException. For an unknown code the status is not tried instead.
    if (!errorCode.isEmpty()) {
        for (const auto& [code, create] : codes) {
            if (errorCode == QLatin1StringView(code))
                return create(errorCode);
        }
        throw Base::OutOfRangeException(QStringLiteral("DomainExceptionFactory cannot recognise this errorCode: ") +
                                        errorCode);
    }
    for (const auto& [status, create] : refusals) {
        if (status == statusCode)
            return create({});
    }
    throw Base::OutOfRangeException(
        QStringLiteral("DomainExceptionFactory cannot recognise this statusCode: %1").arg(statusCode));
}

std::exception_ptr ApplicationExceptionFactory::CreateException(int statusCode) const
{
    for (const auto& [status, create] : failures) {
        if (status == statusCode)
            return create({});
    }
    throw Base::OutOfRangeException(
        QStringLiteral("ApplicationExceptionFactory cannot recognise this statusCode: %1").arg(statusCode));
}

}  // namespace Norvane::Application::Exceptions
