namespace Brinewake.Wire;

/// <summary>How far a player's words go, as the people behind the server have decided. The numbers travel.</summary>
public enum Voice
{
    Free,

    /// <summary>He says nothing, and knows it.</summary>
    Silenced,

    /// <summary>He alone reads what he says, and does not notice.</summary>
    ToHimself,
}
