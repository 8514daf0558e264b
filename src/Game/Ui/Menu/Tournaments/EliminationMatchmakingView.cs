namespace Quarvel.Corvane.Interface;

/// <summary>Here the player waits until a public tournament is full, and sees who has come. <see cref="PublicMatchmaking"/> keeps the wait itself.</summary>
public sealed class EliminationMatchmakingView : Component
{
    const float LeastWidth = 300;
    readonly TournamentRulesCard rules;
    readonly Label textPlayers;
    readonly SceneObject progressIndicator;
    readonly RowList players;
    readonly SceneObject retry;

    EliminationMatchmakingView(SceneObject place)
    {
        rules = TournamentRulesCard.Make(place);
        var count = Kit.Row(place, "Count");
        textPlayers = Kit.Subtitle(count, text: "", name: "Players").Sized(0, share: 1);
        progressIndicator = Kit.Spinner(count, 28);
        players = Kit.Rows(place, "Waiting", cellWidth: LeastWidth);
        retry = Kit.PrimaryButton(place, "Tournaments/Try again", PublicMatchmaking.Ask).Owner;
        var buttons = Kit.Row(place, "Buttons");
        Kit.SecondaryButton(buttons, "Tournaments/Wait no longer", PublicMatchmaking.Cancel);
        PromoteEliminationMatchButton.Make(buttons);
    }

    /// <summary>Whether the player waits now.</summary>
    public static bool IsActive() => PublicMatchmaking.Setup is not null;

    public static EliminationMatchmakingView Make(SceneObject parent, string name = "Matchmaking")
    {
        var place = Kit.Pane(parent, name).Sized(share: 1);
        return place.Add(new EliminationMatchmakingView(place));
    }

    /// <summary>Begins to wait, and leads to the lobby, where one talks meanwhile.</summary>
    public static void Show(PublicEliminationMatchSetupData setupData)
    {
        PublicMatchmaking.Begin(setupData);
        EliminationMatchLobbyPanel.Open?.SetView(EliminationMatchLobbyPanelViewType.LobbyView);
    }

    protected override void Created()
    {
        PublicMatchmaking.Changed += UpdateView;
        UpdateView();
    }

    protected override void Destroyed() => PublicMatchmaking.Changed -= UpdateView;

    void UpdateView()
    {
        Owner.Active = IsActive();
        if (PublicMatchmaking.Setup is not { } setup)
            return;
        var waiting = PublicMatchmaking.Participants;
        rules.Init(setup.RuleType, setup.FleetSetupType, setup.KeepOneFieldDistance);
        progressIndicator.Active = PublicMatchmaking.IsAsking;
        retry.Active = !PublicMatchmaking.IsAsking && waiting.Count == 0;
        textPlayers.Text = retry.Active ? Texts.Of("Tournaments/The server has no seat for you.")
            : Texts.Of("Tournaments/{cur} of {max} captains are here", ("cur", waiting.Count), ("max", setup.MaxPlayers));
        players.Clear();
        if (!EliminationMatchSettings.PublicMatchmakingPlayersAreInvisible)
            players.Add(waiting, static (row, player) => row.Add(new PlayerEntry()).Init(player), PlayerEntry.Height);
    }
}
