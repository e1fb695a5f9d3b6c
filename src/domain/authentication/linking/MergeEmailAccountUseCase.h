/*
 * Declares the linking of an address and password, which needs no provider service because the
 * caller brings both.
 */
#pragma once

#include "domain/authentication/linking/AccountLink.h"
#include "domain/core/IUseCase.h"

namespace Norvane::Domain::Authentication::Linking {

// Both texts travel on as given; an empty one is not stopped here.
struct MergeEmailAccountCommand {
    QString email;
    QString password;
};

class MergeEmailAccountUseCase : public Core::IUseCase<MergeEmailAccountCommand> {
public:
    explicit MergeEmailAccountUseCase(std::shared_ptr<AccountLink> link) : link_(std::move(link)) {}

    Base::Task<> Execute(MergeEmailAccountCommand command) override;

private:
    std::shared_ptr<AccountLink> link_;
};

}  // namespace Norvane::Domain::Authentication::Linking
