namespace Quarvel.Corvane.Interface;

public abstract partial class Window
{
    Action?[] callbacksButtonsBottom = [];
    Action<object?>?[] paramCallbacksButtonsBottom = [];
    NormalButton[] buttonsBottom = [];
    Action? callbackToFireOnClose;
    Action<object?>? paramCallbackToFireOnClose;

    /// <summary>The container of the bottom buttons; a window may have none.</summary>
    protected SceneObject? TfBottomButtons { get; set; }
    protected NormalButton? CloseButton { get; set; }

    /// <summary>What a button's callback with a parameter gets.</summary>
    protected object? CallbackParameter { get; set; }

    public Action? GetOnCloseCallback() => callbackToFireOnClose;
    public Action? GetCloseCallback() => Switches.Close;

    /// <summary>Runs after the window has closed, whichever way.</summary>
    public virtual void SetOnCloseCallback(Action? callback) => callbackToFireOnClose = callback;

    /// <summary>Runs after the player has closed the window by its close button, the back key or a tap beside it.</summary>
    public virtual void SetCloseCallback(Action? callback, bool SetNextClose = false) => Switches.Close = callback;
    public void SetWindowPopInCompletedCallback(Action? callback) => Switches.PopInCompleted = callback;

    /// <summary>For one showing, a tap beside the window does not close it. The back key still does.</summary>
    public void DisableBackgroundClosing() => Switches.LocksBackground = true;

    /// <summary>The next close takes no time.</summary>
    public void AvoidNextPopOutTransition() => Switches.ClosesAtOnce = true;

    public void HideCloseButton()
    {
        Switches.HidesCloseButton = true;
        if (showing is not null && CloseButton is not null)
            CloseButton.Owner.Active = false;
    }

    /// <summary>Sets <see cref="CallbackParameter"/> when a button with such a callback is pressed.</summary>
    protected virtual void SetCallbackParameter() => CallbackParameter = null;

    /// <summary>Gives the bottom buttons their titles and callbacks, and hides those that are not needed.</summary>
    public void SetBottomButtons(TextButtonData?[]? buttons = null, bool lastIsPrimary = true)
    {
        Array.Clear(callbacksButtonsBottom);
        Array.Clear(paramCallbacksButtonsBottom);
        CloseButton?.Title?.Text = Texts.Of("Windows/Close");
        if (buttons is not null && TfBottomButtons is null)
            Host.Current.Log.Warning("NO button!");
        else if (buttons?.Length > buttonsBottom.Length)
            Host.Current.Log.Error("The buttons you want are more than the window has to offer!");
        NormalButton? last = null;
        for (var i = 0; i < buttonsBottom.Length; i++)
        {
            var entry = i < buttons?.Length ? buttons[i] : null;
            if (entry is { IsCloseButton: true })
                NameClosing(entry);
            var isShown = entry is { IsCloseButton: false };
            buttonsBottom[i].Owner.Active = isShown;
            if (!isShown)
                continue;
            buttonsBottom[i].SetTitle(entry!.ButtonTitle);
            buttonsBottom[i].SetKind(entry.IsFinal ? ButtonKind.Alarm : ButtonKind.Steel);
            (callbacksButtonsBottom[i], paramCallbacksButtonsBottom[i]) = (entry.ButtonCallback, entry.ButtonParamCallback);
            last = buttonsBottom[i];
        }
        if (lastIsPrimary && last is { Kind: not ButtonKind.Alarm })
            last.SetKind(ButtonKind.Action);
    }

    public virtual void OnButtonClose()
    {
        if (InterfaceLock)
            return;
        callbackToFireOnClose = Switches.Close;
        Switches.Close = null;
        CloseWindow();
    }

    public virtual void OnButtonBackground()
    {
        if (!Switches.LocksBackground && Host.Current.Clock.RealTime - appearedAt >= doubleClick)
            OnButtonClose();
    }

    public virtual void OnButton1() => OnBottomButton(0);
    public virtual void OnButton2() => OnBottomButton(1);
    public virtual void OnButton3() => OnBottomButton(2);

    void OnBottomButton(int index)
    {
        if (InterfaceLock)
            return;
        if (callbacksButtonsBottom[index] is { } callback)
            callbackToFireOnClose = callback;
        else if (paramCallbacksButtonsBottom[index] is { } withParameter)
        {
            SetCallbackParameter();
            paramCallbackToFireOnClose = withParameter;
        }
        CloseWindow();
    }

    void InitButtons()
    {
        buttonsBottom = TfBottomButtons is null ? [] : [.. TfBottomButtons.GetAllInTree<NormalButton>(includeInactive: true).Where(IsBottom)];
        callbacksButtonsBottom = new Action?[buttonsBottom.Length];
        paramCallbacksButtonsBottom = new Action<object?>?[buttonsBottom.Length];
        Action[] handlers = [() => OnButton1(), () => OnButton2(), () => OnButton3()];
        for (var i = 0; i < Math.Min(buttonsBottom.Length, handlers.Length); i++)
            buttonsBottom[i].Clicked += handlers[i];
        CloseButton?.Clicked += () => OnButtonClose();

        bool IsBottom(NormalButton button) => !ReferenceEquals(button, CloseButton);
    }

    /// <summary>A window that comes back keeps the callback that was set after its first showing.</summary>
    void NameClosing(TextButtonData entry)
    {
        CloseButton?.Title?.Text = entry.ButtonTitle;
        // One that only names the button leaves what closing does.
        if (WindowData is not { WasPresented: true } && entry.ButtonCallback is { } closed)
            Switches.Close = closed;
    }

    /// <summary>What the window has promised to run once it has closed. It is promised no longer.</summary>
    Action? TakeOwed()
    {
        var (plain, withParameter, parameter) = (callbackToFireOnClose, paramCallbackToFireOnClose, CallbackParameter);
        (callbackToFireOnClose, paramCallbackToFireOnClose) = (null, null);
        return plain ?? (withParameter is null ? null : () => withParameter(parameter));
    }
}
