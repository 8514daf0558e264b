namespace Quarvel.Corvane.Tests.Ui;

/// <summary>A service for short links that answers when the test wants it.</summary>
sealed class PlayedLinks : IReferralLinks
{
    public List<string> Asked { get; } = [];
    public Action<string?, string?>? Answer { get; private set; }
    public string BaseLink => "http://long?a=1";

    public void MakeShortLink(string playerName, string referrerId, Record parameters, Action<string?, string?> onMade)
    {
        Asked.Add($"{referrerId} {parameters["source"]}");
        Answer = onMade;
    }
}
