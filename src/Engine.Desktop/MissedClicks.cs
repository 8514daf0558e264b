namespace Brinewake.Engine.Desktop;

/// <summary>Finds the clicks that have come and gone between two looks, so that the window knows nothing of them.</summary>
sealed class MissedClicks
{
    /// <summary>Presses that were counted and not seen yet; below 0 when the window was faster than the counter.</summary>
    int unseen;
    bool wasUnseen;

    /// <param name="counted">How many presses the system has counted since the last look.</param>
    /// <param name="isSeen">Whether the window tells of a new one.</param>
    public bool Look(int counted, bool isSeen, bool isDown, bool isPointerInside)
    {
        unseen += counted - (isSeen ? 1 : 0);
        // What is clicked in other windows is none of ours, and whoever drags by now has gone on.
        unseen = !isPointerInside ? 0 : Math.Max(isDown ? Math.Min(unseen, 0) : unseen, -1);
        // The window may hear of a press a moment later than the counter.
        var isMissed = unseen > 0 && wasUnseen;
        if (isMissed)
            unseen--;
        wasUnseen = unseen > 0 && !isMissed;
        return isMissed;
    }
}
