using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Turns the pages of a view. It breathes while there is another page, and is off at the last one.</summary>
public sealed class PreviousNextButton : Component
{
    Tween? tweener;
    bool interactableLock;

    public required PagedView View { get; init; }
    public required PreviousNextButtonType ButtonType { get; init; }

    /// <summary>Asked at each press; without it pages may always be turned.</summary>
    public Func<bool>? MayTurn { get; init; }

    /// <summary>Locks the button whatever page shows, or lets it follow the pages again.</summary>
    public void SetInteractable(bool value)
    {
        interactableLock = !value;
        if (Owner.Get<Button>() is { } button)
            button.IsInteractable = value && !IsAtLimit;
        else
            Host.Current.Log.Error("There's no button component");
    }

    public void OnButtonPressed()
    {
        if (MayTurn?.Invoke() != false)
            View.Show(View.Page + (ButtonType == PreviousNextButtonType.Next ? 1 : -1));
    }

    public void StartAnimation()
    {
        if (tweener is not { IsAlive: true })
            tweener = Owner.ScaleTo(1.1f, 0.5f).Loop(kind: LoopKind.BackAndForth);
    }

    public void StopAnimation()
    {
        tweener?.Kill();
        Pose.Scale = Vector3.One;
    }

    protected override void Created()
    {
        View.PageChanged += OnPageChanged;
        Owner.Get<Button>()?.Clicked += OnButtonPressed;
    }

    protected override void Started() => Follow();
    protected override void Destroyed() => View.PageChanged -= OnPageChanged;

    bool IsAtLimit => View.Page == (ButtonType == PreviousNextButtonType.Next ? View.PageCount : 1);

    void OnPageChanged(int newPage, int oldPage) => Follow();

    void Follow()
    {
        if (interactableLock)
            return;
        Owner.Get<Button>()?.IsInteractable = !IsAtLimit;
        if (IsAtLimit)
            StopAnimation();
        else
            StartAnimation();
    }
}
