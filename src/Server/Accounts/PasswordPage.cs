using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Accounts;

/// <summary>Where the owner of an address chooses a new password. The mail that leads here proves who he is.</summary>
static class PasswordPage
{
    public const string Path = "/password/";
    const string Field = "password";
    const string Repeated = "again";

    static readonly string frame = ReadFrame();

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
            await Ask(http, "These are two different passwords.");
            return;
        }
        var token = SessionToken.Read(link)!.Value;
        string? address;
        try
        {
            address = await grains.GetGrain<IPlayer>(token.Player).ChangePassword(token.Secret, await passwords.Hash(form[Field]));
        }
        catch (Refusal refusal)
        {
            await Ask(http, refusal.Message);
            return;
        }
        if (address is null)
        {
            await SayThatItIsOver(http); // somebody else has just used it
            return;
        }
        await identities.ForgetGuesses(address, AddressOf(http));
        await Answer(http, StatusCodes.Status200OK, """
            <h1>Your new password holds</h1>
            <p>Return to the game and sign in with it. Every device has to, for your safety.</p>
            """);
    }

    static string AddressOf(HttpContext http) => http.Connection.RemoteIpAddress?.ToString() ?? "";

    static async Task<bool> IsGood(string link, HttpContext http, IGrainFactory grains, SignInLimit limit) =>
        limit.Take(AddressOf(http)) && SessionToken.Read(link) is { } token
        && await grains.GetGrain<IPlayer>(token.Player).KnowsPasswordLink(token.Secret);

    static Task Ask(HttpContext http, string? wrong = null) => Answer(http, StatusCodes.Status200OK, $"""
        <h1>Choose a new password</h1>
        <p{(wrong is null ? "" : " class=wrong")}>{wrong ?? "It has 6 to 100 letters, figures or signs."}</p>
        <form method="post">
        <label>New password<input type="password" name="{Field}" autocomplete="new-password" minlength="6" maxlength="100" required autofocus></label>
        <label>Once more<input type="password" name="{Repeated}" autocomplete="new-password" required></label>
        <button>Take this one</button>
        </form>
        """);

    static Task SayThatItIsOver(HttpContext http) => Answer(http, StatusCodes.Status410Gone, """
        <h1>This link is no longer good</h1>
        <p>It works once, and for an hour. Let the game send you another one.</p>
        """);

    static Task Answer(HttpContext http, int status, string content)
    {
        http.Response.StatusCode = status;
        http.Response.ContentType = "text/html; charset=utf-8";
        http.Response.Headers.CacheControl = "no-store";
        http.Response.Headers["Referrer-Policy"] = "no-referrer"; // the address of this page is a secret
        http.Response.Headers.ContentSecurityPolicy = "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'; frame-ancestors 'none'";
        return http.Response.WriteAsync(frame.Replace("<!-- content -->", content, StringComparison.Ordinal));
    }

    static string ReadFrame()
    {
        using var text = new StreamReader(typeof(PasswordPage).Assembly.GetManifestResourceStream("PasswordPage.html")!);
        return text.ReadToEnd();
    }
}
