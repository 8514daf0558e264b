namespace Brinewake.Wire;

/// <summary>The same as <see cref="SearchPlayers"/>, and tells who of them is there.</summary>
public sealed record SearchPlayersWithPresence(string SubstringName) : ICall<SearchPlayersWithPresence.Answer>
{
    public static string Name => "SearchPlayersWithPresence";

    public sealed record Answer(FoundPlayer[] Matches, ListenToPresence.Entry[] Presence);
}
