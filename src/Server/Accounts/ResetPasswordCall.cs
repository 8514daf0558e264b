using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Accounts;

sealed class ResetPasswordCall(IGrainFactory grains, Identities identities, Mails mails, ServerAddresses servers, ServerSettings settings)
    : OpenCall(ResetPassword.Name)
{
    internal override async Task<string> Run(Caller caller, string request)
    {
        var key = Identities.KeyOf(new IdentityClaim(IdentityKind.Email, Forms.Read<ResetPassword>(request).Email.Trim()));
        if (await identities.Find(IdentityKind.Email, key) is not { } identity)
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.UnknownEmail, "Nobody signs in with this address.");
        if (!await grains.GetGrain<IGuesses>($"mails to {key}").Take(settings.PasswordMailsEachHour))
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.TooManyCalls, "There are mails enough. Look among the unwanted ones.");
        var secret = await grains.GetGrain<IPlayer>(identity.Player).MakePasswordLink();
        var page = new Uri(new Uri(servers.Public), PasswordPage.Path + new SessionToken(identity.Player, secret));
        await mails.Send(key, "A new password for Brinewake", $"""
            Ahoy,

            somebody, most likely you, has forgotten the password of this address. Choose a new one here:

            {page}

            The link is good once, and for an hour. If you did not ask for it, do nothing: your password stays as it is.
            """);
        return Forms.Write(new Done());
    }
}
