namespace Brinewake.Wire;

/// <summary>Looks for players by a part of their names, and tells who of them is there. Those who are friends already are left out.</summary>
public sealed record SearchPlayers(string SearchText, int? MaxResults = null) : ICall<SearchPlayers.Answer>
{
    public static string Name => "friend/search";

    public sealed record Answer(FoundPlayer[] Matches, ListenToPresence.Entry[] Presence);
}
