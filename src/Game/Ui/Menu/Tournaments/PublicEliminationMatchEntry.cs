namespace Quarvel.Corvane.Interface;

/// <summary>A tournament that anybody may join: for how many, by which rules, and until when.</summary>
public sealed class PublicEliminationMatchEntry : Component
{
    public const float Height = 84;
    readonly PublicEliminationMatchSetupData setup;
    readonly Label? textExpires;

    PublicEliminationMatchEntry(SceneObject row, PublicEliminationMatchSetupData setup)
    {
        this.setup = setup;
        Kit.DressEntry(row);
        var size = Kit.Figure(row, Figures.Write(setup.MaxPlayers), TextAlign.Center, "Players").Sized(40);
        size.Tint = Look.Gold;
        Kit.Sign(row, Icon.Person, Look.Gold, 22);
        var texts = Kit.Column(row, "Texts", 0).Sized(0, share: 1);
        var (ruleType, fleet) = TournamentRulesCard.Tell(setup.RuleType, setup.FleetSetupType, setup.KeepOneFieldDistance);
        Kit.Subtitle(texts, text: ruleType, name: "RuleType");
        Kit.Note(texts, text: fleet, name: "Fleet");
        if (setup.Expires)
            textExpires = Kit.Note(texts, text: "", name: "Expires");
        Kit.PrimaryButton(row, "Tournaments/Join", OnButtonStart).Sized(150, share: 0);
    }

    public static void Make(SceneObject row, PublicEliminationMatchSetupData setup) => row.Add(new PublicEliminationMatchEntry(row, setup));

    public void OnButtonStart() => EliminationMatchmakingView.Show(setup);

    protected override void Created() => Frame();

    protected override void Frame() => textExpires?.Text = Texts.Of(
        "System/Time left: {time}", ("time", QVHelper.GetRemainingTime(setup.ExpiresTime)));
}
