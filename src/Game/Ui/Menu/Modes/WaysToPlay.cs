namespace Quarvel.Corvane.Interface;

/// <summary>
/// All ways to play, one below the other, each always in its place and a single touch away. The chosen one shines: wheel and arrow keys move the
/// choice.
/// </summary>
sealed class WaysToPlay : Component, IWheelReceiver
{
    const float RowHeight = 60;
    const float LeastHeight = 46;
    const float BetweenGroups = 12;

    /// <summary>A touchpad turns by little at a time.</summary>
    const float PixelsForStep = 60;
    readonly IReadOnlyList<Mode> modes;
    readonly bool isBroad;
    readonly List<ModeButton> rows = [];
    Mode choice;
    float turned;
    int askedSecond;

    /// <param name="isBroad">Whether name and standing have room side by side.</param>
    public WaysToPlay(IReadOnlyList<Mode> modes, bool isBroad, Mode choice) => (this.modes, this.isBroad, this.choice) = (modes, isBroad, choice);

    /// <summary>Raised when another one shines.</summary>
    public event Action<Mode>? Chosen;

    /// <summary>What so many ways like to have.</summary>
    public static float HeightOf(int ways) => (RowHeight * ways) + BetweenGroups;

    public void Choose(Mode mode)
    {
        if (mode == choice)
            return;
        choice = mode;
        Refresh();
        Chosen?.Invoke(mode);
    }

    /// <summary>Asks all of them how they stand.</summary>
    public void Refresh()
    {
        askedSecond = Second;
        foreach (var row in rows)
            row.Show(row.Mode.Standing, row.Mode == choice);
    }

    protected override void Created()
    {
        Owner.Add(new Column { Align = new(0.5f, 1) });
        for (var i = 0; i < modes.Count; i++)
        {
            // What needs no server stands apart.
            if (i > 0 && modes[i].Transport != modes[i - 1].Transport && modes[i - 1].Transport is NetworkerType.Online)
                Kit.Box(Owner, "Gap").Add(new LayoutItem { PreferredHeight = BetweenGroups, MinHeight = 0 });
            var row = ModeButton.Make(Owner, modes[i], isBroad);
            row.Owner.Add(new LayoutItem { PreferredHeight = RowHeight, MinHeight = LeastHeight });
            row.Begun += Begin;
            rows.Add(row);
        }
        Refresh();
        TutorialManager.ModesExplained += MarkOthers;
    }

    protected override void Destroyed() => TutorialManager.ModesExplained -= MarkOthers;

    protected override void Frame()
    {
        if (Second != askedSecond)
            Refresh();
        if (WindowManager.WindowIsVisible || Panel.TransitionPlaying)
            return;
        var keys = Host.Current.Keys;
        if (keys.Take(Key.Up))
            Move(-1);
        if (keys.Take(Key.Down))
            Move(1);
    }

    bool IWheelReceiver.Wheel(float pixels)
    {
        turned += pixels;
        if (MathF.Abs(turned) >= PixelsForStep)
        {
            Move(-Math.Sign(turned));
            turned = 0;
        }
        return true;
    }

    /// <summary>Lights what a newcomer could play besides what he knows.</summary>
    void MarkOthers()
    {
        foreach (var row in rows)
        {
            if (row.Mode != choice && row.Mode.Standing.IsOpen)
                MarkFrame.Show(row.Owner);
        }
    }

    static int Second => (int)Host.Current.Clock.RealTime.TotalSeconds;

    void Move(int way)
    {
        var next = rows.FindIndex(row => row.Mode == choice) + way;
        if (next >= 0 && next < rows.Count)
            Choose(rows[next].Mode);
    }

    /// <summary>What was begun may have changed how it stands: a match that turns out to be damaged is offered only once.</summary>
    void Begin(Mode mode, Action begin)
    {
        Choose(mode);
        begin();
        Refresh();
    }
}
