using Brinewake.Server.Channels;
using Brinewake.Server.Players;

namespace Brinewake.Server.Reports;

/// <summary>What a link in a report does, after it was asked once more.</summary>
sealed record Deed(string Name, string Offer, string Done, Func<IGrainFactory, ReportedPlayer, Task> Run, bool IsForPost = false)
{
    public static IReadOnlyList<Deed> All { get; } =
    [
        new("silence", "Close the chat to this player", "The chat is closed to this player", static (grains, report) => Give(grains, report, Voice.Silenced)),
        new("alone", "Let nobody else read this player, without saying so", "Nobody else reads this player any more",
            static (grains, report) => Give(grains, report, Voice.ToHimself)),
        new("delete", "Delete the post", "The post is gone", Delete, IsForPost: true),
        new("free", "Let everybody hear this player again", "Everybody hears this player again", static (grains, report) => Give(grains, report, Voice.Free)),
        new("plain", "Take this player's own pictures away, and let him show no others", "This player shows no pictures of his own any more",
            static (grains, report) => grains.GetGrain<IPlayer>(report.Player).AllowPictures(false)),
        new("pictures", "Let this player show pictures of his own again", "This player may show pictures of his own again",
            static (grains, report) => grains.GetGrain<IPlayer>(report.Player).AllowPictures(true)),
    ];

    public static IEnumerable<Deed> For(ReportedPlayer report) => All.Where(deed => !deed.IsForPost || report.Post is not null);

    static Task Delete(IGrainFactory grains, ReportedPlayer report) =>
        grains.GetGrain<IChannel>(report.Channel!).Delete(report.Player, report.Post!, isAnybodys: true);

    static Task Give(IGrainFactory grains, ReportedPlayer report, Voice voice) => grains.GetGrain<IPlayer>(report.Player).GiveVoice(voice);
}
