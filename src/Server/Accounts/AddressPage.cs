using System.Net;
using Brinewake.Server.Players;
using Brinewake.Server.Traffic;

namespace Brinewake.Server.Accounts;

/// <summary>Where the owner of an address takes it off an account that somebody else has attached it to.</summary>
static class AddressPage
{
    const string Path = "/address/";
    const string Address = "of";

    /// <summary>It names the address and not the account, since that may be merged with another one before the mail is read.</summary>
    public static Uri LinkOn(Uri server, string address, string secret, string? language) =>
        MailPage.LinkOn(server, Path + secret, language, new KeyValuePair<string, string?>(Address, address));

    public static void MapAddressPage(this WebApplication app)
    {
        app.MapGet(Path + "{secret}", Show);
        app.MapPost(Path + "{secret}", TakeOff);
    }

    /// <summary>Only looks: programs that examine mails follow their links, too.</summary>
    static async Task Show(string secret, HttpContext http, Identities identities, SignInLimit limit)
    {
        var words = MailPage.WordsFor<AddressWords>(http);
        if (await FindPlayer(secret, http, identities, limit) is null)
        {
            await SayThatItIsOver(http);
            return;
        }
        var address = WebUtility.HtmlEncode(http.Request.Query[Address]);
        await MailPage.Answer(http, StatusCodes.Status200OK, $"""
            <h1>{words.Ask}</h1>
            <p>{words.Explain.Replace("{address}", address, StringComparison.Ordinal)}</p>
            <form method="post"><button>{words.Take}</button></form>
            """);
    }

    static async Task TakeOff(string secret, HttpContext http, IGrainFactory grains, Identities identities, SignInLimit limit)
    {
        var words = MailPage.WordsFor<AddressWords>(http);
        if (await FindPlayer(secret, http, identities, limit) is { } player && await grains.GetGrain<IPlayer>(player).TakeAddressOff(secret))
            await MailPage.Answer(http, StatusCodes.Status200OK, $"<h1>{words.Gone}</h1><p>{words.Safe}</p>");
        else
            await SayThatItIsOver(http);
    }

    static async Task<string?> FindPlayer(string secret, HttpContext http, Identities identities, SignInLimit limit) =>
        limit.Take(MailPage.AddressOf(http))
        && await identities.Find(IdentityKind.Email, $"{http.Request.Query[Address]}") is { } identity && identity.Removal == Secret.Hash(secret)
            ? identity.Player : null;

    static Task SayThatItIsOver(HttpContext http)
    {
        var words = MailPage.WordsFor<AddressWords>(http);
        return MailPage.Answer(http, StatusCodes.Status410Gone, $"<h1>{words.Over}</h1><p>{words.Settled}</p>");
    }
}
