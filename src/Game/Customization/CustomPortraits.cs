namespace Quarvel.Corvane.Customization;

/// <summary>The slots for portraits of the player's own. There is none until portraits can be uploaded.</summary>
public static class CustomPortraits
{
    public const int MAXCustomSlots = 3;
    public static int CountCustomSlots => 0;
}
