using Brinewake.Server.Cluster;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Accounts;

sealed class ResetPasswordCall(IGrainFactory grains, Identities identities, Mails mails, ServerAddresses servers)
    : OpenCall(ResetPassword.Name)
{
    internal override async Task<string> Run(Caller caller, string request)
    {
        var (email, language) = Forms.Read<ResetPassword>(request);
        var key = Identities.KeyOf(new IdentityClaim(IdentityKind.Email, email.Trim()));
        if (await identities.Find(IdentityKind.Email, key) is not { } identity)
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.UnknownEmail, "Nobody signs in with this address.");
        await mails.Take(key, caller.Address);
        var secret = await grains.GetGrain<IPlayer>(identity.Player).MakePasswordLink();
        var words = MailWords<PasswordWords>.In(language);
        var page = PasswordPage.LinkOn(new Uri(servers.Public), new SessionToken(identity.Player, secret), language);
        await mails.Send(key, words.Subject, words.Mail.Replace("{page}", page.ToString(), StringComparison.Ordinal));
        return Forms.Write(new Done());
    }
}
