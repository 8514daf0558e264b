namespace Brinewake.Wire;

/// <summary>How channels are called. Whoever knows the name of one that is not for two players alone may hear it.</summary>
public static class ChannelName
{
    public const int Longest = 200;

    /// <summary>Behind the name of a lobby: where one tells of what has its own look there, and does not talk.</summary>
    public const string InfoEnding = "_info";
    const string App = "brinewake";
    const string PublicStart = App + ":gl:";
    const string WhisperStart = App + ":dy:whisper_";
    const string TournamentStart = App + ":dy:elim_ch_";

    public const string Global = PublicStart + "ch_global";

    public static string OfLanguage(string code) => $"{PublicStart}ch_language_{code}";

    /// <summary>When a public channel is full, the next players meet in its second one, and so on.</summary>
    public static string OfCrowd(string channel, int number) => number == 1 ? channel : $"{channel}_{number}";

    /// <summary>Whether all players meet there.</summary>
    public static bool IsPublic(string channel) => channel.StartsWith(PublicStart, StringComparison.Ordinal);

    /// <summary>A channel that exists as soon as somebody names it, such as that of a tournament.</summary>
    public static string Of(string name) => $"{App}:dy:{name}";

    /// <summary>Where the players of a tournament talk, and nobody else.</summary>
    public static string OfTournament(string matchId) => TournamentStart + matchId;

    /// <summary>The tournament whose channel this is, or none.</summary>
    public static string? TournamentOf(string channel) =>
        channel.StartsWith(TournamentStart, StringComparison.Ordinal) ? channel[TournamentStart.Length..] : null;

    /// <summary>The channel of two players, the same for both.</summary>
    public static string OfWhisper(string one, string other) =>
        string.CompareOrdinal(one, other) < 0 ? $"{WhisperStart}{one}_{other}" : $"{WhisperStart}{other}_{one}";

    /// <summary>Whether this is the name of a channel that this player may hear and post to.</summary>
    public static bool IsOpenTo(string player, string channel)
    {
        if (channel.Length > Longest || !channel.StartsWith(App + ":", StringComparison.Ordinal)
            || channel.Any(static letter => letter is <= ' ' or > '~'))
            return false;
        return !channel.StartsWith(WhisperStart, StringComparison.Ordinal) || MembersOf(channel).Contains(player);
    }

    /// <summary>The two players who are alone in this channel; none when it is another.</summary>
    public static string[] MembersOf(string channel) =>
        channel.StartsWith(WhisperStart, StringComparison.Ordinal) && channel[WhisperStart.Length..].Split('_') is [var one, var other]
            && channel == OfWhisper(one, other) ? [one, other] : [];
}
