/*
 * Builds a cover with a headline, the manners of the chat, and either a button to enter or the
 * rank that is still needed. The constructor lays out all the parts, and Init then decides which
 * of them show. Pressing the button records that the cover is done with, hides it and calls back
 * whoever gave Init its action.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>
/// Stands before the chat with everybody until the player has read it, and says from which rank on it is open. <see cref="EnterLobbyCover"/>
/// knows both. Tournaments stand behind it, too, since captains talk between their games.
/// </summary>
public sealed class EnterLobbyCoverView : Component
{
    /// <summary>
    /// Kept beyond the constructor because Init needs it to decide on the manners.
    /// </summary>
    readonly bool isOfTournaments;
    readonly SceneObject content;
    readonly SceneObject manners;
    readonly SceneObject opening;
    readonly Label textDisclaimerWithRank;
    readonly RankDisplay rank;
    readonly QVButtonBase buttonEnter;
    /// <summary>
    /// Null until Init has run; Enter then calls nobody.
    /// </summary>
    Action? onUnlock;

    EnterLobbyCoverView(SceneObject place, bool isOfTournaments)
    {
        this.isOfTournaments = isOfTournaments;
        content = Kit.Box(place, "Content");
        content.Add(new Column { Spacing = Look.Gap, Align = new(0.5f) });
        Kit.Sign(content, isOfTournaments ? Icon.Trophy : Icon.Friends, Look.Foam, 72);
        Kit.Headline(content, isOfTournaments ? "TOURNAMENT" : "Chat/Welcome aboard", align: TextAlign.Center);
        if (isOfTournaments)
        {
            var course = Kit.Text(content, "Tournaments/How they go", align: TextAlign.Center);
            (course.Tint, course.IsBalanced) = (Look.Text, true);
        }
        manners = Kit.Column(content, "Manners");
        foreach (var manner in (string[])["Chat/manners_1", "Chat/manners_2", "Chat/manners_3"])
            Kit.Text(manners, manner, align: TextAlign.Center);
        // Holds the rank and its sentence, and shows only while the chat is locked.
        opening = Kit.Row(content, "Opening");
        opening.Get<Row>()!.Align = new(0.5f);
        rank = RankDisplay.Make(opening, 44);
        textDisclaimerWithRank = Kit.Entry(opening, name: "Disclaimer");
        var ending = Kit.Row(content, "Ending");
        ending.Get<Row>()!.Align = new(0.5f);
        buttonEnter = Kit.PrimaryButton(ending, "Chat/Join in", Enter).Sized(280, share: 0);
    }

    public static EnterLobbyCoverView Make(SceneObject parent, bool isOfTournaments = false)
    {
        var place = Kit.Box(parent, "Cover").Sized(share: 1);
        return place.Add(new EnterLobbyCoverView(place, isOfTournaments));
    }

    /// <summary>
    /// Reads the player's state once, so a rank reached later shows only after another call. Each
    /// call also replaces the earlier action.
    /// </summary>
    public void Init(Action unlocked)
    {
        onUnlock = unlocked;
        rank.SetRank(EnterLobbyCover.UnlockChatRank);
        var title = new RichText(ColorPalette.SecondColorTagged(RuleSetSettings.GetLocalizedRankTitle(EnterLobbyCover.UnlockChatRank)));
        textDisclaimerWithRank.Text = Texts.Of("Chat/disclaimer_lobbychat_1", ("rank", title));
        // When open, the button and the manners show and the rank is hidden. When locked, the rank
        // takes the button's place, and the manners stay on the chat's cover but not on that of
        // the tournaments.
        var isOpen = UserFlags.HasLobbyChatUnlocked;
        (buttonEnter.Owner.Active, opening.Active) = (isOpen, !isOpen);
        // Who can't play in tournaments yet wants to know what they are, and nothing else.
        manners.Active = isOpen || !isOfTournaments;
    }

    /// <summary>
    /// Only the content goes; the cover's own object stays active, unlike in Enter.
    /// </summary>
    public void HideContent() => content.Active = false;
    public void ShowContent() => content.Active = true;

    void Enter()
    {
        // Set before the callback, so that whoever is called already finds the cover unlocked.
        EnterLobbyCover.HasCoverUnlocked = true;
        Owner.Active = false;
        onUnlock?.Invoke();
    }
}
