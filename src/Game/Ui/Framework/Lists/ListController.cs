namespace Quarvel.Corvane.Interface;

/// <summary>
/// A list that makes its rows anew each time it is drawn: long ones from <see cref="Rows"/>, short ones from templates. Whatever else
/// stands in its container, such as a heading, stays.
/// </summary>
public abstract class ListController : Component
{
    const string RowTag = "ListEntry";

    /// <summary>How to make a row; lists with several kinds of rows have several. A template adds a <see cref="ListEntry"/>.</summary>
    protected ObjectTemplate[] Templates { get; set; } = [];
    protected ScrollView? ScrollView { get; set; }

    /// <summary>Makes only the rows in view. A list that has it needs no templates.</summary>
    protected RowList? Rows { get; set; }

    /// <summary>Holds the rows.</summary>
    protected SceneObject? Content { get; set; }

    public bool HasContent => Content is not null;
    public bool HasScrollView => ScrollView is not null;

    public virtual void Init() { }
    public virtual void UpdateList() { }
    public virtual void DrawContent() { }

    /// <summary>Makes the list's parts.</summary>
    protected virtual void Build() { }

    /// <summary>Empties the list and goes back to its top.</summary>
    public virtual void Reset()
    {
        ClearContent();
        SnapToTopPosition();
    }

    /// <summary>Removes the rows of a container; without one those of the list itself.</summary>
    protected virtual void ClearContent(SceneObject? tContent = null)
    {
        if (tContent is null)
            Rows?.Clear();
        foreach (var child in ((tContent ?? Content)?.Children ?? []).ToArray())
        {
            if (child.Tag == RowTag)
                child.Destroy();
            else
                ClearContent(child);
        }
    }

    /// <summary>Adds a row below those that are there.</summary>
    protected ListEntry AddRow(object? data = null, int template = 0, SceneObject? container = null)
    {
        var row = Templates[template].Make(container ?? Content);
        row.Tag = RowTag;
        var entry = row.Get<ListEntry>() ?? throw new InvalidOperationException($"The template {row.Name} makes no {nameof(ListEntry)}.");
        entry.Data = data;
        return entry;
    }

    /// <summary>Brings a row into the middle of the list, or some units below it.</summary>
    public void SnapTo(Element target, float yOffset = 0, float animationDuration = 0) =>
        ScrollView?.ScrollTo(target, ScrollView.Owner.Element!.Height / 2 - yOffset, animationDuration);

    public void SnapToTopPosition() => ScrollView?.JumpToStart();

    /// <summary>Arranges the rows now, for those who must measure them.</summary>
    public void ForceLayoutUpdate() => Content?.Element?.LayOut();

    protected override void Created()
    {
        Build();
        ScrollView ??= Rows?.View;
        Content ??= ScrollView?.Content?.Owner;
        SnapToTopPosition();
    }
}
