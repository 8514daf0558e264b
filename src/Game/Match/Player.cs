using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>One side of the running match: its board, its ships, what it has found, and who plays for it.</summary>
public sealed class Player : Component
{
    static List<Player>? all;
    IMatchInterface? interfaceManager;

    /// <summary>The own board, at which the opponent shoots.</summary>
    public Grid Grid { get; private set; } = null!;
    public List<BattleUnit> ListUnits { get; } = [];

    /// <summary>Loot found on the opponent's board.</summary>
    public List<Loot> ListLoot { get; } = [];
    public AI? Ai { get; set; }
    public bool HasSurrendered { get; set; }
    public PlayerData PlayerData { get; set; } = null!;
    public float Points { get; set; }

    public int PlayerId => Grid.PlayerId;
    public bool IsMe => PlayerData is { IsLocalPlayer: true };

    /// <summary>A person at another device.</summary>
    public bool IsPeer => PlayerData is HumanPlayerData { IsLocalPlayer: false };
    public int DestroyedUnits => ListUnits.Count(static unit => unit.Hitpoints < 1);
    public int RemainingShips => ListUnits.Count(static unit => unit.Hitpoints > 0);
    public int TotalShips => ListUnits.Count;
    public int RemainingHitpoints => ListUnits.Sum(static unit => Math.Max(0, unit.Hitpoints));
    public bool HasAiHitTooManyDifferentUnits => Ai is { UnitsHitSinceActivation: > 1 };
    public int Rank => PlayerData?.GetRank() ?? 0;

    public ChatType ChatType
    {
        get => PlayerData is HumanPlayerData human ? human.ChatType : ChatType.NoChat;
        set
        {
            if (PlayerData is HumanPlayerData human)
                human.ChatType = value;
        }
    }

    public bool HasChatWordFilterEnabled => PlayerData is not HumanPlayerData human || human.ChatWordFilterEnabled;

    /// <summary>Whether the whole fleet is sunk; the markers on the board decide unless an older way is asked for.</summary>
    public bool IsDefeated
    {
        get => RemoteConfigManager.UseDefeatCalculationVersion == 2 && ListUnits.Count > 0
            ? Grid.GetGridMarkerParent().GetAllInTree<GMHit>(includeInactive: true).Count >= ListUnits.Sum(static unit => unit.Size)
                || RemainingHitpoints == 0
            : ListUnits.TrueForAll(static unit => unit.Hitpoints < 1);
        set
        {
            if (value)
                ListUnits.ForEach(static unit => unit.Hitpoints = 0);
        }
    }

    public Player? Opponent => All.Find(other => !ReferenceEquals(other, this));
    public static Player? MyPlayer => All.Find(static player => player.IsMe);
    public static Player? MyOpponent => MyPlayer?.Opponent;
    public static Player? Player1 => All.Find(static player => player.Grid?.PlayerId == 1);
    public static Player? Player2 => All.Find(static player => player.Grid?.PlayerId == 2);
    public static bool BothPlayerWereCreated => All.Count > 1;
    public static IReadOnlyList<Player> Both => All;

    static List<Player> All => all ??= [];

    public static Player CreatePlayer() => new SceneObject(nameof(Player)).Add<Player>();

    public static void KillAll()
    {
        foreach (var player in All.ToArray())
            player.Owner.Destroy();
    }

    /// <summary>Takes the board of a number and puts the record's fleet onto it; false when that fleet cannot stand there.</summary>
    public bool InitForGame(GameSetup setup, int playerNumber, IMatchInterface matchInterface)
    {
        interfaceManager = matchInterface;
        Grid = playerNumber == 1 ? matchInterface.GridPlayer1 : matchInterface.GridPlayer2;
        Grid.DeleteCurrentFleet();
        Grid.ResetTiles();
        Owner.SetParent(setup.Owner);
        Owner.Name = string.Create(CultureInfo.InvariantCulture, $"Player: {PlayerData.Name}");
        return TakeFleet(PlayerData.FleetSetup ??= FleetSetup.DefaultFleetSetup(setup.FleetSetupType));
    }

    /// <summary>
    /// Makes the player's fleet; false when it cannot stand on his board. Only a peer's can fail: his device goes on with the ships that
    /// it has sent, so none may be put in their place.
    /// </summary>
    public bool TakeFleet(FleetSetup fleet)
    {
        if (IsPeer && !fleet.CanStandOn(Grid.GridSize))
            return false;
        Grid.CreateAndPlaceFleet(fleet, ListUnits);
        return true;
    }

    /// <summary>The score on the screen is that of the person before it, whoever shoots.</summary>
    public void AddAndUpdatePoints(float newPoints)
    {
        Points += newPoints;
        if (IsMe || MyPlayer is null)
            interfaceManager?.SetScore(Points);
    }

    public void CalculateTotalHitpointsOfUnits() => ListUnits.ForEach(static unit => unit.CalculateHitpoints());

    protected override void Created() => All.Add(this);
    protected override void Destroyed() => All.Remove(this);
}
