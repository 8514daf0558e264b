using System.Globalization;
using Brinewake.Server.Accounts;
using Brinewake.Server.Brackets;
using Brinewake.Server.Channels;
using Brinewake.Server.Cluster;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Traffic;
using MimeKit;

namespace Brinewake.Server.Reports;

/// <summary>Sends a mail to the people behind the server, who can do something about it at once.</summary>
sealed class ReportPlayerScript(
    IGrainFactory grains, TournamentDoors doors, ServerSettings settings, ServerAddresses servers, Mails mails, PlayerRecords records)
    : Script<ReportPlayer, Done>
{
    const int MostEachHour = 10;
    const int LongestWords = 2000;
    const int LongestHistory = 20_000;
    const int PostsBefore = 10;

    protected override async Task<Done> Run(Player player, ReportPlayer request)
    {
        if (!PlayerId.IsOne(request.PlayerId) || request.PlayerId == player.Id || request.Words.Length > LongestWords)
            throw new FormatException("Nobody reports this.");
        if (await records.Find(request.PlayerId) is not { } culprit)
            return new Done(); // he was played by the computer, which the reporter should not learn here
        if (!await grains.GetGrain<IGuesses>($"reports of {player.Id}").Take(MostEachHour)
            || !await grains.GetGrain<IGuesses>($"reports from {AddressBlock.Of(player.Address)}").Take(settings.MailsFromAddress))
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.TooMuchSaid, "There are reports enough. Try again in an hour.");
        var posts = request.ChannelId is { } channel ? await FindPosts(player, channel, request.MessageId) : [];
        var post = posts.Find(post => post.MsgId == request.MessageId);
        if (post is not null && post.From.Id != request.PlayerId)
            throw new FormatException("Somebody else has said this.");
        var report = new ReportedPlayer(request.PlayerId, post?.ChId, post?.MsgId);
        var link = ReportBook.Add(player, report).ToString();
        var name = ReportBook.Describe(request.PlayerId, culprit);
        var about = post is null ? "The last words" : "The post, and above it what was said before";
        var history = request.History is { Length: > LongestHistory } all ? all[^LongestHistory..] : request.History;
        string?[] parts =
        [
            $"{ReportBook.Describe(player.Id, player.Record)} reports {name}.",
            Quote("What the reporter writes about it", request.Words),
            Quote($"{about} in {request.ChannelId}", string.Join('\n', posts.Select(Show))),
            Quote("The player's own picture", culprit.PictureUrl),
            Quote("What the reporter's game tells of the match, which may be made up", history),
            "Each of these links asks once more, and works for 30 days.",
            .. Deed.For(report).Select(deed => $"{deed.Offer}:\n{ReportPage.LinkOn(new Uri(servers.Public), link, deed)}"),
        ];
        await mails.Send(
            MailboxAddress.Parse(settings.ReportsTo ?? settings.MailFrom).Address, $"Reported: {name}", string.Join("\n\n", parts.OfType<string>()),
            player.Record.Identities.GetValueOrDefault(nameof(IdentityKind.Email)));
        return new Done();
    }

    /// <summary>The post with those before it, or the last ones when it is gone.</summary>
    async Task<List<ChannelPost>> FindPosts(Player player, string channel, string? id)
    {
        var news = await (await grains.FindChannel(doors, player, channel)).Read(int.MaxValue);
        var posts = news.Told.Select(static told => Forms.Read<ChannelPost>(told.Data)).ToList();
        var end = posts.FindIndex(post => post.MsgId == id) is >= 0 and var at ? at + 1 : posts.Count;
        return posts[Math.Max(0, end - PostsBefore - 1)..end];
    }

    static string Show(ChannelPost post)
    {
        var said = new ChatRecord();
        said.FromJSON(post.Content.Text);
        var time = DateTimeOffset.FromUnixTimeMilliseconds(post.Date).ToString("u", CultureInfo.InvariantCulture);
        return $"{time} {said.Speaker?.GetValueOrDefault("n")} ({post.From.Id}): {said.Message}";
    }

    /// <summary>Each line of it is marked, so that nobody's words look like the server's own.</summary>
    static string? Quote(string title, string? text) => string.IsNullOrWhiteSpace(text) ? null
        : $"{title}:\n{string.Join('\n', text.ReplaceLineEndings("\n").Split('\n').Select(static line => $"> {line}"))}";
}
