namespace Brinewake.Wire;

/// <summary>Hears what these players do, or all friends when nobody is named. The answer tells how it stands now.</summary>
public sealed record ListenToPresence(bool IsMutual, string[]? Users = null) : ICall<ListenToPresence.Answer>
{
    public static string Name => "presence/listen";

    public sealed record Answer(Entry[] Presence);
    public sealed record Entry(Sender User, bool Online, Document? Activity);
}
