namespace Quarvel.Corvane.Interface;

/// <summary>Tells the player when something that he had saved is gone, and when nothing can be saved: each once.</summary>
public sealed class SavedDataWatch : Singleton<SavedDataWatch>
{
    bool isDamageTold;
    bool isRefusalTold;

    protected override void Frame()
    {
        // While the game starts there is nothing yet on which a window could stand.
        if (Panel.CurrentPanel is null && !GameStateManager.IsAvailable)
            return;
        var store = Host.Current.Preferences;
        // Other documents are read later, but the same words would tell him nothing new.
        if (!isDamageTold && (StoredDocument.HasUntoldDamage || store.WasDamaged))
        {
            isDamageTold = true;
            Tell("System/Damaged data", "System/Some saved data was damaged.");
        }
        if (store.IsRefused != isRefusalTold)
        {
            isRefusalTold = store.IsRefused;
            if (isRefusalTold)
                Tell("System/Nothing can be saved", "System/The disk is full or locked.");
        }
    }

    static void Tell(string headline, string text) =>
        TextWindow.ShowWindow(Texts.Of(headline), Texts.Of(text), priority: WindowPriority.Alert);
}
