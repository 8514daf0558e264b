using System.Net;
using Brinewake.Server.Accounts;
using Brinewake.Server.Players;
using Brinewake.Server.Traffic;

namespace Brinewake.Server.Reports;

/// <summary>Where the people behind the server decide about somebody who was reported.</summary>
static class ReportPage
{
    const string Path = "/report/";

    public static Uri LinkOn(Uri server, string link, Deed deed) => new(server, $"{Path}{link}/{deed.Name}");

    public static void MapReportPage(this WebApplication app)
    {
        app.MapGet(Path + "{link}/{deed}", Show);
        app.MapPost(Path + "{link}/{deed}", Run);
    }

    /// <summary>Only looks: programs that examine mails follow their links, too.</summary>
    static async Task Show(string link, string deed, HttpContext http, ReportBook book, PlayerRecords records, SignInLimit limit)
    {
        if (await Find(link, deed, http, book, limit) is not var (report, chosen) || await records.Find(report.Player) is not { } player)
        {
            await SayThatItIsOver(http);
            return;
        }
        await MailPage.Answer(http, StatusCodes.Status200OK, $"""
            <h1>{chosen.Offer}?</h1>
            <p>This is about {WebUtility.HtmlEncode(ReportBook.Describe(report.Player, player))}.</p>
            <form method="post"><button>Yes</button></form>
            """);
    }

    static async Task Run(string link, string deed, HttpContext http, ReportBook book, SignInLimit limit, IGrainFactory grains)
    {
        if (await Find(link, deed, http, book, limit) is not var (report, chosen))
        {
            await SayThatItIsOver(http);
            return;
        }
        await chosen.Run(grains, report);
        await MailPage.Answer(http, StatusCodes.Status200OK, $"<h1>{chosen.Done}</h1><p>The other links in the mail still work.</p>");
    }

    static async Task<(ReportedPlayer Report, Deed Deed)?> Find(string link, string deed, HttpContext http, ReportBook book, SignInLimit limit) =>
        limit.Take(MailPage.AddressOf(http)) && await book.Find(link) is { } report
        && Deed.For(report).FirstOrDefault(known => known.Name == deed) is { } chosen
            ? (report, chosen) : null;

    static Task SayThatItIsOver(HttpContext http) =>
        MailPage.Answer(http, StatusCodes.Status410Gone, "<h1>This link no longer works</h1><p>It lasts for 30 days, and as long as the account exists.</p>");
}
