namespace Brinewake.Server.Players;

/// <summary>How far a player's words go.</summary>
public enum Voice
{
    Free,

    /// <summary>He says nothing, and knows it.</summary>
    Silenced,

    /// <summary>He alone reads what he says, and does not notice.</summary>
    ToHimself,
}
