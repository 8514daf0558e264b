namespace Quarvel.Corvane.Interface;

/// <summary>Two devices: one opens a game, the other one joins it.</summary>
public abstract class NearbyPage(string term, Action host, Action join) : MenuPage
{
    protected override void Build()
    {
        var list = BuildList(term);
        Kit.LargeButton(list, "OPEN A GAME", host, "Others join you, and you choose the rules", Icon.Flag);
        Kit.LargeButton(list, "JOIN A GAME", join, "Somebody nearby has opened one", Icon.Search);
    }
}
