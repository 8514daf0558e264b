namespace Brinewake.Wire;

/// <summary>Says where others find the player's picture; an empty address takes it away.</summary>
public sealed record ChangePicture(string PictureUrl) : ICall<Done>
{
    public static string Name => "player/picture";
}
