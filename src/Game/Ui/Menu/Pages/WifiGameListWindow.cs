namespace Quarvel.Corvane.Interface;

/// <summary>The games that are open in the local network, and the way to open one. It searches as long as it shows.</summary>
public sealed class WifiGameListWindow : Window<WifiGameListWindow>
{
    /// <summary>After so long a firewall may be the reason.</summary>
    const float DoubtsAfter = 4;

    RowList list = null!;

    /// <summary>Stands in the place of the list while nobody has been found.</summary>
    SceneObject search = null!;
    Label textDoubt = null!;
    bool isJoining;

    public static void ShowWindow() => Open();

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "Windows/Games in your network", align: TextAlign.Center);
        search = Kit.Column(body, "Search").Sized(share: 1);
        search.Get<Column>()!.Align = new(0.5f);
        Kit.Spinner(search, 44);
        Kit.Text(search, "Windows/No open game yet", align: TextAlign.Center, name: "Empty");
        textDoubt = Kit.Note(search, align: TextAlign.Center, name: "Doubt",
            text: Texts.Of("Windows/A firewall may hide games", ("first", $"{LanAddresses.FirstPort}"), ("last", $"{LanAddresses.FirstPort + LanAddresses.Ports - 1}")));
        list = Kit.Rows(body);
        Kit.PrimaryButton(body, "Windows/Open a game", Leave(ModeStart.HostWifi), name: "Open");
        BuildButtons(body, count: 0);
    }

    protected override void Fill()
    {
        isJoining = false;
        Draw([]);
        textDoubt.Owner.Active = false;
    }

    protected override void OnPopInCompleted() => Run(Doubt());

    protected override void Enabled() => LanNetworkManager.OnDiscoveredServerListChanged += Draw;
    protected override void Disabled() => LanNetworkManager.OnDiscoveredServerListChanged -= Draw;

    protected override void OnCloseTransitionFinished()
    {
        base.OnCloseTransitionFinished();
        if (isJoining)
            return;
        CorvaneNetworkManager.Kill();
        GameSetup.Kill();
    }

    public void Draw(IReadOnlyList<DiscoveredServer> servers)
    {
        list.Clear();
        search.Active = servers.Count == 0;
        list.View.Owner.Active = !search.Active;
        list.Add(servers, BuildRow, 72);
    }

    void BuildRow(SceneObject row, DiscoveredServer server)
    {
        Kit.DressEntry(row);
        Kit.Sign(row, Icon.Ship);
        var texts = Kit.Column(row, "Texts", 2).Sized(share: 1);
        Kit.Typed(texts, server.GameName).Overflow = TextOverflow.Shrink;
        Kit.Note(texts, text: $"{LocalizeHelper.Localize(server.FleetSetupType)} · {LocalizeHelper.Localize(server.RuleSetType, LocalizeType.Name)}", name: "Rules");
        row.Add(new Button()).Clicked += Leave(() => CorvaneNetworkManager.ConnectToGame(server));
    }

    /// <summary>What follows decides about the connection.</summary>
    Action Leave(Action next) => () =>
    {
        isJoining = true;
        SetOnCloseCallback(next);
        CloseWindow();
    };

    IEnumerator<Wait> Doubt()
    {
        yield return Wait.Seconds(DoubtsAfter);
        textDoubt.Owner.Active = true;
    }
}
