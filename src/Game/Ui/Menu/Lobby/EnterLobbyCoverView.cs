namespace Quarvel.Corvane.Interface;

/// <summary>
/// Stands before the chat with everybody until the player has read it, and says from which rank on it is open. <see cref="EnterLobbyCover"/>
/// knows both.
/// </summary>
public sealed class EnterLobbyCoverView : Component
{
    readonly SceneObject content;
    readonly Label textDisclaimerWithRank;
    readonly RankDisplay rank;
    readonly QVButtonBase buttonEnter;
    Action? onUnlock;

    EnterLobbyCoverView(SceneObject place)
    {
        content = Kit.Box(place, "Content");
        content.Add(new Column { Spacing = Look.Gap, Align = new(0.5f) });
        Kit.Sign(content, Icon.Friends, Look.Foam, 72);
        Kit.Headline(content, "Chat/Welcome aboard", align: TextAlign.Center);
        foreach (var manner in (string[])["Chat/manners_1", "Chat/manners_2", "Chat/manners_3"])
            Kit.Text(content, manner, align: TextAlign.Center);
        var opening = Kit.Row(content, "Opening");
        opening.Get<Row>()!.Align = new(0.5f);
        rank = RankDisplay.Make(opening, 44);
        textDisclaimerWithRank = Kit.Entry(opening, name: "Disclaimer");
        var ending = Kit.Row(content, "Ending");
        ending.Get<Row>()!.Align = new(0.5f);
        buttonEnter = Kit.PrimaryButton(ending, "Chat/Join in", Enter).Sized(280, share: 0);
    }

    public static EnterLobbyCoverView Make(SceneObject parent, string name = "Cover")
    {
        var place = Kit.Box(parent, name).Sized(share: 1);
        return place.Add(new EnterLobbyCoverView(place));
    }

    public void Init(Action unlocked)
    {
        onUnlock = unlocked;
        rank.SetRank(EnterLobbyCover.UnlockChatRank);
        var title = new RichText(ColorPalette.SecondColorTagged(RuleSetSettings.GetLocalizedRankTitle(EnterLobbyCover.UnlockChatRank)));
        textDisclaimerWithRank.Text = Texts.Of("Chat/disclaimer_lobbychat_1", ("rank", title));
        buttonEnter.Owner.Active = UserFlags.HasLobbyChatUnlocked;
    }

    public void HideContent() => content.Active = false;
    public void ShowContent() => content.Active = true;

    void Enter()
    {
        EnterLobbyCover.HasCoverUnlocked = true;
        Owner.Active = false;
        onUnlock?.Invoke();
    }
}
