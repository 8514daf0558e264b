namespace Quarvel.Corvane.Interface;

/// <summary>
/// Both players after their match, and between them how often each has won: against a person all matches with him, against the computer those
/// of the same kind.
/// </summary>
public sealed class VersusView : Component
{
    const float RecordSize = 118;
    const float HeightBetweenPlates = 56;
    readonly PlayerPlate myPlayerPlate;
    readonly PlayerPlate opponentPlayerPlate;
    readonly Label textWins;
    readonly Label textLosses;
    readonly SceneObject record;

    VersusView(SceneObject holder, bool isWide, float scale)
    {
        myPlayerPlate = Plate(isOwn: true);
        record = Kit.Box(holder, "Record", isWide ? RecordSize : null, isWide ? PlayerPlate.Height : HeightBetweenPlates * scale);
        record.Add(new Row { Align = new(0.5f), Spacing = 10 });
        textWins = Write("Wins", Look.Go);
        Kit.BigFigure(record, ":", name: "Colon").Tint = Look.Text;
        textLosses = Write("Losses", Look.Alarm);
        opponentPlayerPlate = Plate(isOwn: false);

        PlayerPlate Plate(bool isOwn)
        {
            var plate = PlayerPlate.Make(holder, isMirrored: !isOwn, name: isOwn ? "Own plate" : "Enemy plate", isLarge: scale >= 1, scale: scale);
            plate.Owner.Sized(0, PlayerPlate.Height * scale, isWide ? 1 : null);
            return plate;
        }

        Label Write(string name, Rgba color)
        {
            var figure = Kit.BigFigure(record, name: name);
            figure.Tint = color;
            return figure;
        }
    }

    /// <summary>The plates stand side by side when there is room, else below each other.</summary>
    public static VersusView Make(SceneObject parent, bool isWide, float scale = 1)
    {
        var holder = isWide ? Kit.Row(parent, "Versus") : Kit.Column(parent, "Versus", 0);
        return holder.Add(new VersusView(holder, isWide, scale));
    }

    /// <summary>A tap on either player, or on their record, shows everything larger.</summary>
    public void OfferLargeView() => Owner.Add(new Button()).Clicked += VersusViewWindow.ShowWindow;

    /// <summary>Tells of the match that has just ended.</summary>
    public void Init()
    {
        // Of two at one screen neither is the player of this device.
        var first = Player.MyPlayer ?? Player.Player1!;
        myPlayerPlate.InitAfterMatch(first);
        opponentPlayerPlate.InitAfterMatch(first.Opponent!);
        var known = FindRecord();
        record.Active = known is not null;
        // Nothing else keeps the plates apart.
        Owner.Get<Column>()?.Spacing = known is null ? Look.Gap : 0;
        (textWins.Text, textLosses.Text) = (Figures.Write(known?.Wins ?? 0), Figures.Write(known?.Losses ?? 0));
    }

    /// <summary>None before the first match. After draws alone nobody has won.</summary>
    static (int Wins, int Losses)? FindRecord()
    {
        var setup = GameSetup.Instance;
        // Nothing is counted of the first lesson, whose enemy has no level.
        if (setup is { GameType: GameType.SinglePlayer, Difficulty: Difficulty.None or Difficulty.Custom })
            return null;
        if (setup.GameType == GameType.SinglePlayer)
            return Profile.Instance.Statistics.GetStatsSet(setup.GameType, setup.FleetSetupType, setup.RuleType, setup.Difficulty)
                is { TotalGames: > 0 } games
                ? (games.Wins, games.Losses) : null;
        return OpponentMatchHistoryData.GetOpponentMatchHistoryData((Player.MyOpponent?.PlayerData as HumanPlayerData)?.Id)
            is { TotalGames: > 0 } history
            ? (history.Wins, history.Losses) : null;
    }
}
