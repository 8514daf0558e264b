namespace Quarvel.Corvane.Interface;

/// <summary>Pages of the web, which the player reads in his own browser.</summary>
public static class WebPage
{
    /// <summary>False when none has opened; the player then reads so, and can take the address along.</summary>
    public static bool Open(string address)
    {
        if (Host.Current.Platform.OpenAddress(address))
            return true;
        Notices.Show(Texts.Of("Windows/No browser has opened. Click here to copy the address."), tapped: () => Host.Current.Platform.Clipboard = address);
        return false;
    }
}
