using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>One side of the running match: its board, its ships, what it has found, and who plays for it.</summary>
public sealed class Player : Component
{
    static List<Player>? all;
    IMatchInterface? interfaceManager;

    /// <summary>The own board, at which the opponent shoots.</summary>
    public Grid grid { get; private set; } = null!;
    public List<BattleUnit> listUnits { get; } = [];

    /// <summary>Loot found on the opponent's board.</summary>
    public List<Loot> listLoot { get; } = [];
    public AI? ai { get; set; }
    public bool hasSurrendered { get; set; }
    public PlayerData playerData { get; set; } = null!;
    public float points { get; set; }

    public int playerId => grid.playerId;
    public bool IsMe => playerData is { IsLocalPlayer: true };

    /// <summary>A person at another device.</summary>
    public bool IsPeer => playerData is HumanPlayerData { IsLocalPlayer: false };
    public int DestroyedUnits => listUnits.Count(static unit => unit.hitpoints < 1);
    public int RemainingShips => listUnits.Count(static unit => unit.hitpoints > 0);
    public int TotalShips => listUnits.Count;
    public int RemainingHitpoints => listUnits.Sum(static unit => Math.Max(0, unit.hitpoints));
    public bool HasAiHitTooManyDifferentUnits => ai is { unitsHitSinceActivation: > 1 };
    public int Rank => playerData?.GetRank() ?? 0;

    public ChatType chatType
    {
        get => playerData is HumanPlayerData human ? human.ChatType : ChatType.NoChat;
        set
        {
            if (playerData is HumanPlayerData human)
                human.ChatType = value;
        }
    }

    public bool HasChatWordFilterEnabled => playerData is not HumanPlayerData human || human.ChatWordFilterEnabled;

    /// <summary>Whether the whole fleet is sunk; the markers on the board decide unless an older way is asked for.</summary>
    public bool IsDefeated
    {
        get => RemoteConfigManager.UseDefeatCalculationVersion == 2 && listUnits.Count > 0
            ? grid.GetGridMarkerParent().GetAllInTree<GMHit>(includeInactive: true).Count >= listUnits.Sum(static unit => unit.Size) || RemainingHitpoints == 0
            : listUnits.TrueForAll(static unit => unit.hitpoints < 1);
        set
        {
            if (value)
                listUnits.ForEach(static unit => unit.hitpoints = 0);
        }
    }

    public Player? Opponent => All.Find(other => !ReferenceEquals(other, this));
    public static Player? MyPlayer => All.Find(static player => player.IsMe);
    public static Player? MyOpponent => MyPlayer?.Opponent;
    public static Player? Player1 => All.Find(static player => player.grid?.playerId == 1);
    public static Player? Player2 => All.Find(static player => player.grid?.playerId == 2);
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
        grid = playerNumber == 1 ? matchInterface.gridPlayer1 : matchInterface.gridPlayer2;
        grid.DeleteCurrentFleet();
        grid.ResetTiles();
        Owner.SetParent(setup.Owner);
        Owner.Name = string.Create(CultureInfo.InvariantCulture, $"Player: {playerData.Name}");
        return grid.CreateAndPlaceFleet(playerData.FleetSetup ??= FleetSetup.DefaultFleetSetup(setup.fleetSetupType), this);
    }

    public void AddAndUpdatePoints(float newPoints)
    {
        points += newPoints;
        interfaceManager?.SetScore(points);
    }

    public void CalculateTotalHitpointsOfUnits() => listUnits.ForEach(static unit => unit.CalculateHitpoints());

    protected override void Created() => All.Add(this);
    protected override void Destroyed() => All.Remove(this);
}
