namespace Quarvel.Corvane.UserEvents;

/// <summary>Addresses of the server's own page, which leads into the game. They are short enough as they are.</summary>
sealed class PageLinks : IReferralLinks
{
    public string BaseLink => Constants.BaseURL;

    public void MakeShortLink(string playerName, string referrerId, Record parameters, Action<string?, string?> onMade) =>
        onMade(parameters.Aggregate(BaseLink, static (link, parameter) => link.WithParameter(parameter.Key, $"{parameter.Value}")), null);
}
