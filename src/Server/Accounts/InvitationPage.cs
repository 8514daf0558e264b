using System.Net;
using Brinewake.Server.Content;

namespace Brinewake.Server.Accounts;

/// <summary>Where the link in an invitation leads: to the game, and in it to whoever has sent it.</summary>
static class InvitationPage
{
    public const string Path = "/invitation";
    const string GameLink = "brinewake:referral";

    public static void MapInvitationPage(this WebApplication app) => app.MapGet(Path, Show);

    /// <summary>What the link says of its sender goes on into the game, which asks the server who that is.</summary>
    static Task Show(HttpContext http, ContentFiles content)
    {
        var words = MailPage.WordsFor<InvitationWords>(http);
        var link = WebUtility.HtmlEncode(GameLink + QueryString.Create(
            http.Request.Query.Where(static part => part.Key is "referrer" or "source").Select(static part => KeyValuePair.Create(part.Key, (string?)part.Value))));
        var download = content.Read<GameVersions>("versions").Download is { } address
            ? $"""<p><a class="button" href="{WebUtility.HtmlEncode(address.ToString())}">{words.Get}</a></p>""" : "";
        return MailPage.Answer(http, StatusCodes.Status200OK, $"""
            <h1>{words.Waits}</h1>
            <p>{words.Game}</p>
            {download}
            <p>{(http.Request.Query.ContainsKey("referrer") ? words.Befriends : words.Have)}</p>
            <a class="button" href="{link}">{words.Open}</a>
            """);
    }
}
