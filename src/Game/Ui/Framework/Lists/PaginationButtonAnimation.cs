using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Lets the button of the page that shows breathe. It stands beside the paged view.</summary>
public sealed class PaginationButtonAnimation : Component
{
    const float Breath = 1.3f;

    /// <summary>The buttons in the order of the pages.</summary>
    public required IReadOnlyList<SceneObject> PaginationButtons { get; init; }

    public void OnPageChanged(int newPage, int previousPage)
    {
        Rest(previousPage);
        Rest(newPage);
        if (ButtonOf(newPage) is { } button)
            button.ScaleTo(Breath, 1).Loop(kind: LoopKind.BackAndForth);
    }

    protected override void Started()
    {
        if (Owner.Get<PagedView>() is not { } view)
            return;
        view.PageChanged += OnPageChanged;
        OnPageChanged(view.Page, view.Page);
    }

    SceneObject? ButtonOf(int page) => page >= 1 && page <= PaginationButtons.Count ? PaginationButtons[page - 1].Alive() : null;

    void Rest(int page)
    {
        if (ButtonOf(page) is not { } button)
            return;
        Tween.Kill(button);
        button.Pose.Scale = Vector3.One;
    }
}
