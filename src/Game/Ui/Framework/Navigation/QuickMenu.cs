namespace Quarvel.Corvane.Interface;

/// <summary>A menu that the player unfolds and folds.</summary>
public abstract class QuickMenu : Component
{
    /// <summary>While it is hidden, it stays as it is.</summary>
    public bool IsHidden { get; private set; }

    /// <summary>Whether it is unfolded, or about to be.</summary>
    public bool IsOpen { get; protected set; }

    /// <summary>Whether the player has used it himself.</summary>
    protected bool IsManuallyOpened { get; private set; }

    public virtual void SetIsHidden(bool hidden) => IsHidden = hidden;

    public void OnButtonOpen()
    {
        IsManuallyOpened = true;
        OnOpenQuickMenu();
    }

    public void OnButtonClose()
    {
        if (IsHidden)
            return;
        IsManuallyOpened = true;
        OnCloseQuickMenu();
    }

    protected virtual void OnOpenQuickMenu() { }
    protected virtual void OnCloseQuickMenu() { }
}
