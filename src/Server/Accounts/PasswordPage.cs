using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Traffic;

namespace Brinewake.Server.Accounts;

/// <summary>Where the owner of an address chooses a new password. The mail that leads here proves who he is.</summary>
static class PasswordPage
{
    const string Path = "/password/";
    const string Field = "password";
    const string Repeated = "again";

    public static Uri LinkOn(Uri server, SessionToken link, string? language) =>
        MailPage.LinkOn(server, Path + link, language);

    public static void MapPasswordPage(this WebApplication app)
    {
        app.MapGet(Path + "{link}", Show);
        app.MapPost(Path + "{link}", Change);
    }

    /// <summary>Only looks: programs that examine mails follow their links, too.</summary>
    static async Task Show(string link, HttpContext http, IGrainFactory grains, SignInLimit limit) =>
        await (await IsGood(link, http, grains, limit) ? Ask(http) : SayThatItIsOver(http));

    static async Task Change(
        string link, HttpContext http, IGrainFactory grains, SignInLimit limit, Passwords passwords, Identities identities)
    {
        if (!await IsGood(link, http, grains, limit))
        {
            await SayThatItIsOver(http);
            return;
        }
        var form = http.Request.HasFormContentType ? await http.Request.ReadFormAsync() : FormCollection.Empty;
        if (form[Field] != form[Repeated])
        {
            await Ask(http, WordsFor(http).Differ);
            return;
        }
        var token = SessionToken.Read(link)!.Value;
        string? address;
        try
        {
            address = await grains.GetGrain<IPlayer>(token.Player).ChangePassword(token.Secret, await passwords.Hash(form[Field]));
        }
        catch (Refusal)
        {
            await Ask(http, WordsFor(http).Rule);
            return;
        }
        if (address is null)
        {
            await SayThatItIsOver(http); // somebody else has just used it
            return;
        }
        await identities.ForgetGuesses(address, MailPage.AddressOf(http));
        var words = WordsFor(http);
        await MailPage.Answer(http, StatusCodes.Status200OK, $"<h1>{words.Holds}</h1><p>{words.Return}</p>");
    }

    static PasswordWords WordsFor(HttpContext http) => MailPage.WordsFor<PasswordWords>(http);

    static async Task<bool> IsGood(string link, HttpContext http, IGrainFactory grains, SignInLimit limit) =>
        limit.Take(MailPage.AddressOf(http)) && SessionToken.Read(link) is { } token
        && await grains.GetGrain<IPlayer>(token.Player).KnowsPasswordLink(token.Secret);

    static Task Ask(HttpContext http, string? wrong = null)
    {
        var words = WordsFor(http);
        return MailPage.Answer(http, StatusCodes.Status200OK, $"""
            <h1>{words.Choose}</h1>
            <p{(wrong is null ? "" : " class=wrong")}>{wrong ?? words.Rule}</p>
            <form method="post">
            <label>{words.New}<input type="password" name="{Field}" autocomplete="new-password" minlength="6" maxlength="100" required autofocus></label>
            <label>{words.Again}<input type="password" name="{Repeated}" autocomplete="new-password" required></label>
            <button>{words.Take}</button>
            </form>
            """);
    }

    static Task SayThatItIsOver(HttpContext http)
    {
        var words = WordsFor(http);
        return MailPage.Answer(http, StatusCodes.Status410Gone, $"<h1>{words.Over}</h1><p>{words.Another}</p>");
    }
}
