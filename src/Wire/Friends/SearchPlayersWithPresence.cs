namespace Brinewake.Wire;

/// <summary>The same as <see cref="SearchPlayers"/>, by the name that lists of players use.</summary>
public sealed record SearchPlayersWithPresence(string SubstringName) : ICall<SearchPlayersWithPresence.Answer>
{
    public static string Name => "SearchPlayersWithPresence";

    public sealed record Answer(FoundPlayer[] Matches, ListenToPresence.Entry[] Presence);
}
