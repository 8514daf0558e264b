namespace Quarvel.Corvane.Interface;

/// <summary>Leads to the game in a store for phones, as soon as it is there.</summary>
public static class StoreDownloadButton
{
    public static bool IsThere => Constants.AppleDownloadLink.Length > 0 || Constants.GooglePlayDownloadLink.Length > 0;

    public static void Make(SceneObject list)
    {
        Add("APP STORE", Constants.AppleDownloadLink);
        Add("GOOGLE PLAY", Constants.GooglePlayDownloadLink);

        void Add(string term, string address)
        {
            if (address.Length > 0)
                Kit.LargeButton(list, term, () => WebPage.Open(address), "The same captain on your phone", Icon.Ship);
        }
    }
}
