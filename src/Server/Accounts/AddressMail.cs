using Brinewake.Server.Cluster;

namespace Brinewake.Server.Accounts;

/// <summary>
/// Tells the owner of an address that it opens an account now. Nobody has to prove that an address is his before he uses it, so the other
/// way round its owner can take it off.
/// </summary>
sealed class AddressMail(Mails mails, ServerAddresses servers)
{
    public async Task Send(string address, string secret, string? language, string from)
    {
        await mails.Take(address, from);
        var words = MailWords<AddressWords>.In(language);
        var page = AddressPage.LinkOn(new Uri(servers.Public), address, secret, language);
        await mails.Send(address, words.Subject, words.Mail.Replace("{page}", page.ToString(), StringComparison.Ordinal));
    }
}
