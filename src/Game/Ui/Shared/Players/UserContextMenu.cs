/*
 * Builds a menu of actions for one player and places it beside the row that was tapped. Make
 * creates a hidden holder over the whole panel once; each Show stores the player and the message,
 * fills the card anew, activates the holder and then works out the position. A chosen entry first
 * hides the menu and then runs its action, which still reads the stored player and message.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// What the player can do with somebody whom he has tapped, in a list or in a chat. It opens beside him, above the panel that has made it, and
/// is as high as its entries. Escape and a tap elsewhere fold it.
/// </summary>
public sealed class UserContextMenu : QuickMenu
{
    const float Width = 320;
    const float Spacing = 6;
    static readonly Vector2 middle = new(0.5f);
    readonly SceneObject card;
    readonly Element mark;
    Action? onTranslateCallback;
    HumanPlayerData? userData;
    ChatMessage? relatedChatMessage;

    UserContextMenu(SceneObject card, Element mark) => (this.card, this.mark) = (card, mark);

    /// <summary>Raised when the player wants to whisper with somebody.</summary>
    public static event Action<HumanPlayerData>? OnWhisperUser;

    /// <summary>Stands above all that the panel holds by then, so a panel makes it last.</summary>
    public static UserContextMenu Make(SceneObject panel, string name = "UserMenu")
    {
        var holder = Kit.Box(panel, name);
        // The panel's layout must pass over the holder, which is stretched over the panel instead
        // of taking a place among its children.
        holder.GetOrAdd<LayoutItem>().IsIgnored = true;
        holder.Element!.Fill();
        // The picture can't be seen but catches touches, so that a tap beside the card reaches the
        // button that hides the menu.
        holder.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
        var elsewhere = holder.Add(new Button());
        var mark = Kit.Box(holder, "Mark");
        mark.Add(new Plate { Image = Plates.CardFrame, Tint = Look.Action });
        var card = Kit.Tray(holder, name: "Menu");
        card.Get<Plate>()!.Image = Plates.Sheet;
        card.Add(new Column { Padding = new(Look.Gap), Spacing = Spacing });
        var menu = holder.Add(new UserContextMenu(card, mark.Element!));
        elsewhere.Clicked += menu.Hide;
        holder.Active = false;
        return menu;
    }

    /// <summary>Opens beside the row in which somebody stands. A chat also says which of his words were tapped.</summary>
    public void Show(
        HumanPlayerData player, SceneObject source, UserMenuPlace place, ChatMessage? chatMessage = null, bool isTranslated = false)
    {
        (userData, relatedChatMessage, IsOpen) = (player, chatMessage, true);
        // The loop runs over a copy, because destroying a child may change the collection it comes
        // from.
        foreach (var part in card.Children.ToArray())
            part.Destroy();
        Kit.Typed(card, player.Name ?? "", TextAlign.Center);
        AddEntries(place, isTranslated);
        Owner.Active = true;
        StandBeside(source);
    }

    public void Hide()
    {
        IsOpen = false;
        Owner.Active = false;
    }

    /// <summary>Shows the words that were tapped in the player's language, or again as they were typed.</summary>
    public void SetOnTranslateCallback(Action? callback) => onTranslateCallback = callback;

    protected override void OnCloseQuickMenu() => Hide();

    void AddEntries(UserMenuPlace place, bool isTranslated)
    {
        // A tournament chat offers no lobby actions, and a player list no chat actions. For a
        // friend in a player list this gives Challenge, Whisper, Profile, Remove friend and Block;
        // with the chat disabled, Whisper and Block drop out.
        var (isLobby, isChat) = (place != UserMenuPlace.TournamentChat, place != UserMenuPlace.PlayerList);
        var isFriend = FriendsList.HasFriend(userData!.Id);
        if (isLobby)
            Kit.PrimaryButton(card, "Players/Challenge", Then(Challenge), icon: Icon.Target).Title!.Style = Look.Control;
        var canTalk = !GlobalChatManager.GlobalChatIsDisabled;
        Add(isLobby && canTalk, "Whisper", Icon.Chat, () => OnWhisperUser?.Invoke(userData));
        Add(isLobby && !isFriend, "Add as friend", Icon.Plus, () => SocialManager.AddFriend(userData.Id!, Tracker.Instance.OnFriendAddedViaContextMenu));
        Add(!isChat && isFriend, "Profile", Icon.Person, () => UserStateWindow.Fetch(userData));
        Add(isChat && canTalk && Translator.IsThere, isTranslated ? "Show the original" : "Translate", Icon.Globe, () => onTranslateCallback?.Invoke());
        Add(isLobby && isFriend, "Remove friend", Icon.Minus, () => SocialManager.RemoveFriend(userData.Id!, userData.Name));
        Add(isLobby && canTalk, "Block", Icon.Mute, () => Blacklist.AskToBlock(userData.Id!, userData.Name));
        Add(isChat && canTalk, "Report", Icon.Warning, Report);
        Add(isChat && canTalk && Profile.IsDeveloper, "Delete message", Icon.Trash, AskToDelete);
    }

    void Add(bool isOffered, string term, Icon icon, Action chosen)
    {
        if (isOffered)
            Kit.SecondaryButton(card, "Players/" + term, Then(chosen), icon: icon).Sized(height: Look.TouchHeight);
    }

    /// <summary>
    /// Hiding comes first, so a window that the action opens doesn't find the menu still open. Hide
    /// leaves userData and relatedChatMessage in place for the action.
    /// </summary>
    Action Then(Action chosen) => () =>
    {
        Hide();
        chosen();
    };

    /// <summary>At his side where there is room, else below or above him. What would leave the screen moves back into it.</summary>
    void StandBeside(SceneObject source)
    {
        var room = Owner.Element!.Area.Grown(-Look.Gap);
        // Of a row that is partly out of view, only the part within the room counts.
        var person = PlaceOf(source.Element!).Intersect(room);
        // The height follows from the entries, so they must have been added before.
        var size = new Vector2(Width, card.Get<Column>()!.PreferredHeight(Width));
        // Were the gap 10 and the room 0 to 1000 wide, a row from 100 to 500 would leave space at
        // its right, as 500 + 10 + 320 = 830. A row from 100 to 900 leaves none on either side, so
        // the menu aligns with its right edge at 580 and goes below it in the upper half of the
        // room, else above.
        var (isRight, isLeft) = (person.Right + Look.Gap + size.X <= room.Right, person.X - Look.Gap - size.X >= room.X);
        var at = isRight ? new Vector2(person.Right + Look.Gap, person.Top - size.Y)
            : isLeft ? new Vector2(person.X - Look.Gap - size.X, person.Top - size.Y)
            : new Vector2(person.Right - size.X, person.Center.Y > room.Center.Y ? person.Y - Look.Gap - size.Y : person.Top + Look.Gap);
        // The lower bound is applied last, so a menu higher than the room stands on its bottom
        // edge and sticks out at the top.
        at = Vector2.Max(room.Min, Vector2.Min(at, new Vector2(room.Right, room.Top) - size));
        card.Element!.Place(middle, middle, Vector2.Zero, at, size);
        mark.Place(middle, middle, Vector2.Zero, person.Min, person.Size);
    }

    Area PlaceOf(Element source)
    {
        // Areas are read only after the layout is up to date. Two opposite corners go through
        // world space into the holder's, which also carries over a difference in scale.
        Canvas.LayOutAll();
        var (inside, pose) = (source.Area, Owner.Pose);
        var low = pose.ToLocal(source.Owner.Pose.ToWorld(new(inside.Min, 0)));
        var high = pose.ToLocal(source.Owner.Pose.ToWorld(new(inside.Right, inside.Top, 0)));
        return new Area(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>
    /// The online status is asked for at the moment of the challenge, not taken from the stored
    /// player.
    /// </summary>
    void Challenge() => GlobalChatManager.Instance.SendChallengeInvitation(
        userData!.Name ?? "", userData.Id!, userData.LanguageCode ?? "", GlobalChatManager.Instance.GetUserOnlineStatus(userData.Id));

    void Report()
    {
        // Both are kept in locals, because the menu may show somebody else by the time the report
        // is written. Without a message the channel and message ids are null.
        var (culprit, message) = (userData!.Id!, relatedChatMessage);
        PlayerReport.Ask("Players/These words are sent along.", words => new(culprit, words, message?.ChannelId, message?.MessageId));
    }

    void AskToDelete()
    {
        // Null and empty ids are both turned away here, before the player is asked to confirm.
        if (relatedChatMessage is not { ChannelId: { Length: > 0 } channel, MessageId: { Length: > 0 } id } message)
        {
            Host.Current.Log.Warning("A message without a channel or an id can't be deleted.");
            return;
        }
        // Name and words were typed by players, so they are escaped lest they be read as markup.
        TextWindow.ShowWindow(
            Texts.Of("Players/Delete message"), Markup.Escape($"{message.PlayerData?.Name}: \"{message.Message}\""),
            [
                new(Texts.Of("Windows/Close"), isClose: true),
                new(Texts.Of("Windows/Delete"), () => AwaitedAnswer.Ask(
                    (done, failed) => BAASManager.Instance.DeleteChatMessage(channel, id, done, failed),
                    () => Conversations.Of(channel).Remove(message))),
            ]);
    }
}
