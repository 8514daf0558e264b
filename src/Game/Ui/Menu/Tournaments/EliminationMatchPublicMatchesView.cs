namespace Quarvel.Corvane.Interface;

/// <summary>The tournaments that anybody may join.</summary>
public sealed class EliminationMatchPublicMatchesView : Component
{
    /// <summary>Outlives the view, which is made anew when the window turns.</summary>
    static IReadOnlyList<PublicEliminationMatchSetupData>? setups;
    static readonly TimeSpan freshFor = TimeSpan.FromMinutes(1);
    static DateTimeOffset toldAt;
    AwaitedContent awaited = null!;
    EliminationMatchPublicMatchesListController publicMatchesListController = null!;

    /// <summary>For the next account, which may be offered others.</summary>
    public static void Forget() => setups = null;

    /// <summary>Shows what is known, else asks for it: others may be open since.</summary>
    public void Init()
    {
        if (setups is not null && Host.Current.Clock.Now - toldAt < freshFor)
        {
            DrawContent();
            return;
        }
        awaited.ShowLoading();
        EliminationMatchSettings.GetPublicEliminationMatches(this.WhileAlive<List<PublicEliminationMatchSetupData>>(told =>
        {
            (setups, toldAt) = (told, Host.Current.Clock.Now);
            DrawContent();
        }), this.WhileAlive(() => awaited.Explain("Tournaments/Not known", "Tournaments/The server has not answered.", Init)));
    }

    protected override void Created()
    {
        awaited = AwaitedContent.Make(Owner);
        publicMatchesListController = EliminationMatchPublicMatchesListController.Make(awaited.Content);
    }

    /// <summary>What is over by now is left out.</summary>
    void DrawContent()
    {
        var open = setups!.Where(static setup => !setup.Expires || setup.ExpiresTime > Host.Current.Clock.Now.LocalDateTime).ToList();
        publicMatchesListController.Init(open);
        if (open.Count > 0)
            awaited.ShowContent();
        else
            awaited.Explain("Tournaments/None today", "Tournaments/Prepare one yourself, with friends.");
    }
}
