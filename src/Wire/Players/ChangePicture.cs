namespace Brinewake.Wire;

/// <summary>Says where others find the player's picture; an empty address takes it away.</summary>
public sealed record ChangePicture(string PictureUrl) : ICall
{
    public static string Name => "player/picture";
}
