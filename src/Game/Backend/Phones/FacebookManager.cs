namespace Quarvel.Corvane;

/// <summary>The game has no login by this network: whoever asks hears that nobody is there.</summary>
public static class FacebookManager
{
    public static bool IsAvailable => false;
    public static string? UserId => null;
    public static string LocalizedName => Texts.Of("Social/Facebook");

    public static void Login(Action<string?> onSuccess) => onSuccess(null);
}
