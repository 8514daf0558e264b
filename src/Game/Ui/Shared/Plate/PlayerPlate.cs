namespace Quarvel.Corvane.Interface;

/// <summary>A player as others see him: portrait, name, rank, what he has won, and whatever he adorns himself with.</summary>
public sealed partial class PlayerPlate : Component
{
    const string Won = "gw";
    const string Lost = "gl";
    PlayerData? playerData;
    GameType gameType;
    bool hasSubstitute;
    bool isOnFire;

    /// <summary>The figure to which the match that has just ended still belongs.</summary>
    string? uncounted;
    static bool CountsForStreak => Statistics.IsCountWinStreak(GameSetup.Instance);

    /// <summary>Portraits from the network come some time after the rest.</summary>
    public bool HasPortrait => imagePortrait is { Image: not null };
    public bool IsOpponent => playerData is not { IsLocalPlayer: true };

    /// <param name="animateRadioSilent">Whether the signs in place of a hidden name move.</param>
    public void Init(PlayerData playerData, GameType gameType, bool animateRadioSilent = false)
    {
        (this.playerData, this.gameType) = (playerData, gameType);
        silence.Owner.Active = IsEncryptedView;
        SetDisplayName(playerData.IsLocalPlayer ? Profile.DisplayName : playerData.Name ?? "");
        UnsettledText.Set(textDisplayName, IsEncryptedView && animateRadioSilent);
        SetRank(playerData is HumanPlayerData ? playerData.GetRank() : 0);
        // Neither of two people at one screen, nor of a recording, is the enemy of who looks at it.
        var isNeutral = gameType is GameType.MultiPlayerHotSeated or GameType.None;
        border.Tint = playerData.IsLocalPlayer ? Look.Go : isNeutral ? Look.Steel : Look.Alarm;
        isOnFire = false;
        if (playerData is HumanPlayerData { IsOnFire: true } hot && (uncounted != Lost || !CountsForStreak))
            SetOnFire(hot.RunningWinsInARow + (uncounted == Won && CountsForStreak ? 1 : 0));
        SetHonours(IsEncryptedView ? null : playerData as HumanPlayerData);
        SetStatistics(playerData);
        SetDecoration(playerData);
        SetLaurel(playerData.Laurel);
        SetAvatar(playerData.Face);
        SetCountry(playerData.CountryFlag);
        if (hasSubstitute)
            ShowSubstitute(true);
        ArrangeTexts();
    }

    /// <summary>Both records now count the match that has ended, though the other device has not told of it yet.</summary>
    public void InitAfterMatch(Player player)
    {
        var setup = GameSetup.Instance;
        var hasTold = player.PlayerData != setup.OpponentPlayerData; // with his wish for a rematch
        uncounted = player is { IsMe: false, Ai: null } && !hasTold && setup.ResultData is { } result ? Counted(result.GameOverResult) : null;
        Init(player.IsMe ? Profile.GetPlayerData(setup.FleetSetupType) : player.PlayerData, setup.GameType);
        if (!player.IsMe)
        {
            // The match has moved his rating, but only he is told how far.
            battleRating.Owner.Active = false;
            ArrangeTexts();
        }

        static string? Counted(GameOverResult own) => own switch
        {
            GameOverResult.Win => Lost,
            GameOverResult.Loss => Won,
            _ => null,
        };
    }

    /// <summary>Whom it is not about steps back.</summary>
    public void StepForward(bool isAhead) => Owner.GetOrAdd<ElementGroup>().Opacity = isAhead ? 1 : 0.55f;

    /// <summary>Marks who wins match after match.</summary>
    public void SetOnFire(int count)
    {
        isOnFire = true;
        onFire.Init(count);
        border.Tint = OnFireText.Flame;
    }

    /// <summary>The streak comes slowly where two opponents are shown to each other.</summary>
    public void OnAppearAtOpponentsPresentationPanel() => onFire.OnAppearAtOpponentsPresentationPanel();

    public void SetDisplayName(string name) =>
        textDisplayName.Text = IsEncryptedView ? RadioSilenceManager.GetEncryptedNameIfRadioSilent(name) : name;

    /// <summary>Who has no country, such as the computer's captains, sails without a flag.</summary>
    public void SetCountry(string? code) => flag.Init(IsEncryptedView ? null : code);

    /// <summary>Rank 0 is nobody's.</summary>
    public void SetRank(int newRank) => rank.SetRank(newRank);

    /// <summary>The computer plays in his place, which matters more than where he comes from and what he has won.</summary>
    public void ShowSubstitute(bool plays)
    {
        hasSubstitute = plays;
        if (playerData is not { } player)
            return;
        var shown = plays ? null : player as HumanPlayerData;
        SetCountry(shown?.CountryFlag);
        SetRank(shown?.GetRank() ?? 0);
        SetHonours(IsEncryptedView ? null : shown);
        SetStatistics(player);
    }

    /// <summary>Where figures mean nothing the plate tells the rank instead.</summary>
    public void HideStats() => ShowRecord(playerData is HumanPlayerData human ? RuleSetSettings.GetLocalizedRankTitle(human.GetRank()) : "");

    public void SetLaurel(LaurelType laurelType) => laurel.SetLaurel(IsEncryptedView ? LaurelType.None : laurelType);

    /// <summary>What others have given him, as far as it matters in such a match.</summary>
    void SetHonours(HumanPlayerData? human)
    {
        var countsHonor = gameType is GameType.None or GameType.MultiPlayerQuickmatch;
        honor.SetHonor(countsHonor && human is not null ? human : new HumanPlayerData());
        medals?.Init(gameType.LeaderboardType, (gameType.IsLocalMultiplayer ? null : human?.ChampionshipStats) ?? new ChampionshipStats());
    }

    void SetStatistics(PlayerData player)
    {
        textStats.Owner.GetOrAdd<Tooltip>().Text = "";
        // Grey gets lost in the picture of an adorned plate.
        textStats.Tint = hasSubstitute ? Look.Gold : player.NameplateId == 0 ? Look.Quiet : Look.Text;
        var rating = gameType == GameType.MultiPlayerBattleRatingMatch && !hasSubstitute ? (player as HumanPlayerData)?.BattleRating ?? -1 : -1;
        battleRating.Owner.Active = rating >= 0;
        battleRating.Init(rating);
        if (hasSubstitute)
            ShowRecord(Texts.Of("The computer plays"));
        else if (player is AIPlayerData computer)
            ShowRecord(LocalizeHelper.Localize(computer.Difficulty, LocalizeType.Name));
        else if (player is not HumanPlayerData { ShortStatistics: { } record })
            ShowRecord("");
        else if (gameType == GameType.MultiPlayerBattleRatingMatch)
            ShowRecord("");
        else
        {
            var (won, lost) = (Figure(record, Won), Figure(record, Lost));
            var sentence = Texts.Of("{matches}: {won} won, {lost} lost", ("matches", MatchesCounted(record)), ("won", won), ("lost", lost));
            // The pictures of an adorned plate begin where a sentence would end.
            var hasRoom = isLarge && !IsStreakSpelled && player is { NameplateId: 0, EmblemId: 0 }
                && !honor.Owner.Active && medals is not { Owner.Active: true };
            ShowRecord(hasRoom ? sentence : ShortRecord(player, record, won, lost));
            textStats.Owner.GetOrAdd<Tooltip>().Text = hasRoom ? "" : sentence;
        }
    }

    /// <summary>Against the computer it names the level, since the menu counts all of them. An emblem leaves no room for that.</summary>
    static string ShortRecord(PlayerData player, Record record, object won, object lost) =>
        player.EmblemId == 0 && (GameType)QVHelper.SafeIntCast(record.GetValueOrDefault("gt")) == GameType.SinglePlayer
            ? Texts.Of("{level} {won} : {lost}", ("level", MatchesCounted(record)), ("won", won), ("lost", lost))
            : Texts.Of("{won} : {lost}", ("won", won), ("lost", lost));

    object Figure(Record record, string key) => IsEncryptedView && RemoteConfigManager.RadioSilenceObfuscateStats
        ? RadioSilenceManager.GetEncryptedString("", 4, 4) : record.TryGetValue(key, out var figure) ? QVHelper.SafeIntCast(figure)
        + (key == uncounted ? 1 : 0) : "–";

    /// <summary>Which matches the figures count; against the computer they are those at its level.</summary>
    static string MatchesCounted(Record record) => (GameType)QVHelper.SafeIntCast(record.GetValueOrDefault("gt")) switch
    {
        GameType.SinglePlayer => LocalizeHelper.Localize((Difficulty)QVHelper.SafeIntCast(record.GetValueOrDefault("dif")), LocalizeType.Name),
        { IsLocalMultiplayer: true } => Texts.Of("LOCAL MULTI PLAYER"),
        GameType.MultiPlayerQuickmatch => Texts.Of("QUICKMATCH"),
        GameType.MultiPlayerPlayWithFriends => Texts.Of("PLAY WITH FRIENDS"),
        GameType.MultiPlayerBattleRatingMatch => Texts.Of("BATTLE RATED MATCH"),
        _ => Texts.Of("Statistics/Total Games Short"),
    };
}
