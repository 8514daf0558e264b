namespace Quarvel.Corvane.Interface;

/// <summary>Somebody with whom the player whispers: whether he is there, and how much of his the player has not read.</summary>
sealed class WhisperEntry : Component
{
    const float Width = 200;
    const float FaceSize = 44;
    readonly UserOnlineStateDisplay state;
    readonly BadgeChatMessage badge;
    readonly QVButtonBase buttonDelete;

    WhisperEntry(SceneObject card, Conversation conversation, Action<Conversation> choose, Action<Conversation> delete)
    {
        Conversation = conversation;
        Kit.DressEntry(card);
        var face = Kit.Picture(card, null, FaceSize, FaceSize, "Face");
        (conversation.Partner!.Avatar ?? new Avatar()).SetAvatar(image => face.Image = image);
        var texts = Kit.Column(card, "Texts", 0).Sized(0, share: 1);
        var name = Kit.Typed(texts, conversation.Partner.Name ?? "");
        name.Style = Look.Subtitle with { Size = 20 };
        state = UserOnlineStateDisplay.Make(texts);
        buttonDelete = Kit.SquareButton(card, Icon.Trash, () => delete(conversation), "Delete").Sized(FaceSize, FaceSize)
            .Explained("Chat/End this conversation");
        badge = Kit.Badge(card, new BadgeChatMessage());
        card.Add(new Button()).Clicked += () => choose(conversation);
    }

    public Conversation Conversation { get; }

    public static WhisperEntry Make(SceneObject parent, Conversation conversation, Action<Conversation> choose, Action<Conversation> delete)
    {
        var card = Kit.Box(parent, conversation.Partner!.Id!, Width);
        return card.Add(new WhisperEntry(card, conversation, choose, delete));
    }

    public void ShowStatus(UserOnlineStatus status) => state.Init(status);

    public void Choose(bool isChosen)
    {
        Kit.Choose(Owner, isChosen);
        buttonDelete.Owner.Active = isChosen;
        Owner.Sized(isChosen ? Width + Look.Gap + FaceSize : Width);
    }

    protected override void Created()
    {
        Follow(Conversation.Counted, badge.SetCount);
        ShowStatus(GlobalChatManager.Instance.GetUserOnlineStatus(Conversation.Partner!.Id));
    }
}
