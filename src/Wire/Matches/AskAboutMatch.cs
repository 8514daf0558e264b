namespace Brinewake.Wire;

/// <summary>Asks whether a match between strangers still goes on in a room, before its lost player is offered a way back.</summary>
public sealed record AskAboutMatch(string Room) : ICall<AskAboutMatch.Answer>
{
    public static string Name => "room/match";

    public sealed record Answer(bool IsOver)
    {
        /// <summary>1 for a win, 0 for a defeat, where the room has seen how it has ended.</summary>
        public double? Result { get; init; }
    }
}
