namespace Quarvel.Corvane.Interface;

/// <summary>A way to play, as a row of <see cref="ModeStart.Modes"/>. Whichever menu shows it, it begins here.</summary>
public sealed class Mode(GameType type, string name, string note, Icon sign)
{
    public GameType Type => type;

    /// <summary>A term, as is the note about what one finds there.</summary>
    public string Name => name;
    public string Note => note;
    public Icon Sign => sign;

    /// <summary>The number by which the menu remembers which one the player has chosen.</summary>
    public required int View { get; init; }

    /// <summary>By which invitations and news call for it.</summary>
    public string? Id { get; init; }

    /// <summary>What carries the match to another device.</summary>
    public NetworkerType? Transport { get; init; }

    /// <summary>Runs the start that it is given, unless something speaks against it.</summary>
    public required Action<Action> Check { get; init; }

    /// <summary>Fills the match's setup, where it exists before its rules are chosen.</summary>
    public Action? Prepare { get; init; }

    /// <summary>Shows the next screen, or finds the opponent. A mode that does not exist yet has none.</summary>
    public required Action? Open { get; init; }

    /// <summary>Tells how it stands for the player: what waits there, when it opens.</summary>
    public Func<ModeStanding> Stand { get; init; } = ModeStandings.Plain;

    /// <summary>Whether the server has it now.</summary>
    public Func<bool> IsOffered { get; init; } = static () => true;

    /// <summary>Whether the menus show it.</summary>
    public bool IsThere => Open is not null && IsOffered() && (Transport is not { } transport || NetworkerTypes.IsThere(transport));

    /// <summary>Whether a match can begin there now.</summary>
    public bool IsWithinReach => IsThere && !IsCutOff;

    /// <summary>Without its server there is nothing else to tell.</summary>
    public ModeStanding Standing => IsCutOff ? ModeStandings.Offline() : Stand();

    public void Begin() => Check(Enter);

    bool IsCutOff => Transport is NetworkerType.Online && OnlineAccess.IsCutOff;

    void Enter()
    {
        ModeStart.Clear(type);
        Prepare?.Invoke();
        Open!();
    }
}
