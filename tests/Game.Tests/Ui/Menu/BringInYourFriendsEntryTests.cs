namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>The player invites somebody who does not have the game yet.</summary>
public sealed class BringInYourFriendsEntryTests : GameTest
{
    readonly PlayedLinks links = new();
    readonly PlayedSheet sheet = new();

    public BringInYourFriendsEntryTests()
    {
        BAASManager.RegisteredBAASId = "ida";
        (Invitations.Links, Invitations.Sheet) = (links, sheet);
        Kit.Box(Interface, "Entry", 400, 54).Add(new BringInYourFriendsEntry());
        Step();
    }

    [Theory]
    [InlineData("http://short", null, 0, "http://short")]
    [InlineData(null, "no service", 0, "http://long?a=1&referrer=ida")]
    [InlineData("http://short", null, 5.5, "http://long?a=1&referrer=ida")]
    public void A_link_goes_out_once_however_often_one_taps_and_never_waits_long(string? link, string? error, double seconds, string sent)
    {
        Tap("Entry");
        Tap("Entry");
        if (seconds > 0)
            Step(seconds: seconds);
        Assert.Equal("ida friends_list", links.Asked.Single());
        links.Answer!(link, error);
        StepUntil(() => sheet.Sent.Count > 0, 10, "the sheet opens");
        Assert.EndsWith("\n" + sent, sheet.Sent.Single().Message, StringComparison.Ordinal);
        Assert.False(RestartHandler.IsArmed);
        sheet.Sent[0].Close(false);
        Assert.True(RestartHandler.IsArmed);
        if (sheet.Sent[0].Picture is not { } picture)
            return;
        Assert.True(File.Exists(picture));
        Step(seconds: 11);
        Assert.False(File.Exists(picture));
    }

    [Fact]
    public void Without_its_services_the_row_is_not_offered()
    {
        Assert.True(BringInYourFriendsEntry.IsShowBringInYourFriends);
        Invitations.Sheet = null;
        Assert.False(BringInYourFriendsEntry.IsShowBringInYourFriends);
    }
}
