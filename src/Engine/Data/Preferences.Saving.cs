namespace Brinewake.Engine;

/// <summary>When the disk works, and who waits for it.</summary>
public sealed partial class Preferences
{
    readonly bool mayRunOn;

    /// <summary>Who wants to go on when the next file is written, and who when the one is that is being written.</summary>
    readonly List<Action> waiting = [];
    readonly List<Action> almostThere = [];
    Task? writing;

    /// <summary>Whether this frame has changed anything, and whether all of that follows from what is stored.</summary>
    bool isNew;
    bool follows;

    /// <summary>Writes the changes. A disk that refuses is logged once, and the next call tries again.</summary>
    public void Save()
    {
        FinishSaving();
        BeginWriting();
        FinishSaving();
    }

    /// <summary>Saves at the end of these changes, whoever asks for it in between: after a crash all of them are there, or none.</summary>
    public void SaveTogether(Action changes)
    {
        var isFirst = !isHeldBack;
        isHeldBack = true;
        try
        {
            changes();
        }
        finally
        {
            isHeldBack = !isFirst;
            // A frame is written as a whole.
            if (!follows)
                Save();
        }
    }

    /// <summary>
    /// Says that this frame's changes would come out the same if they were lost: they follow from what is stored already, or nothing
    /// shows of them yet. So the frame need not wait for the disk.
    /// </summary>
    public void Follow() => follows = mayRunOn;

    /// <summary>
    /// Goes on once everything that has been set is on the disk, while the frames run on. Where they wait for the disk anyway, it goes on
    /// at once.
    /// </summary>
    public void WhenStored(Action then)
    {
        if (!mayRunOn || file is null || IsRefused || (!isChanged && writing is null))
            then();
        else
            (isChanged ? waiting : almostThere).Add(then);
    }

    /// <summary>Lets those go on for whom the disk has done its work.</summary>
    internal void BeginFrame()
    {
        if (writing is { IsCompleted: true })
            FinishSaving();
    }

    /// <summary>Lets a worker write what this frame has changed while the frame is drawn.</summary>
    internal void BeginSaving()
    {
        if (writing is { IsCompleted: false } && !MustWait)
            return;
        FinishSaving();
        // A disk that refuses is not asked in every frame.
        if (!IsRefused || Host.Current.Clock.RealTime - refusedAt > pauseAfterRefusal)
            BeginWriting();
    }

    /// <summary>Returns when what this frame has changed may be seen.</summary>
    internal void AwaitSaving()
    {
        if (MustWait)
            FinishSaving();
    }

    /// <summary>Nobody needs to think of saving a small change.</summary>
    internal void EndFrame()
    {
        BeginSaving();
        AwaitSaving();
        isNew = follows = false;
    }

    bool MustWait => !mayRunOn || (isNew && !follows);

    /// <summary>Returns when all that was begun is on the disk, or was refused.</summary>
    void FinishSaving()
    {
        if (writing is not { } task)
            return;
        writing = null;
        try
        {
            task.GetAwaiter().GetResult();
            IsRefused = false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (!IsRefused)
                Host.Current.Log.Error($"The preferences could not be saved: {exception.Message}");
            (isChanged, IsRefused, refusedAt) = (true, true, Host.Current.Clock.RealTime);
        }
        // A disk that refuses does not stop the game.
        Action[] ready = IsRefused ? [.. almostThere, .. waiting] : [.. almostThere];
        almostThere.Clear();
        if (IsRefused)
            waiting.Clear();
        foreach (var then in ready)
            Host.Current.Post(then);
    }

    void BeginWriting()
    {
        if (!isChanged || file is null || isHeldBack)
            return;
        writing = Write(file, PreferencesFile.Encode(Values));
        isChanged = false;
        almostThere.AddRange(waiting);
        waiting.Clear();
    }

    /// <summary>By itself: a method with such an action allocates for it in each frame, also when there is nothing to write.</summary>
    static Task Write(PreferencesFile file, byte[] content) => Task.Run(() => file.Write(content));
}
