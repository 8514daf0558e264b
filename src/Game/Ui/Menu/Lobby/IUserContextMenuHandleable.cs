namespace Quarvel.Corvane.Interface;

/// <summary>A screen that has a menu on each player, which opens where his words stand.</summary>
public interface IUserContextMenuHandleable
{
    /// <summary>What the menu's entry "Translate" does for the words that were tapped.</summary>
    void SetUserMenuContextOnTranslateCallback(Action callback);

    void OnButtonOpenUserMenuFromChatChannelView(HumanPlayerData player, SceneObject source, bool isTranslated, ChatMessage message);
}
