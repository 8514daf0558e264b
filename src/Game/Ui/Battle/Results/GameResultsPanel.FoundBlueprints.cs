namespace Quarvel.Corvane.Interface;

public sealed partial class GameResultsPanel
{
    readonly List<FoundShipCard> foundShips = [];
    UniBlueprintListEntry? foundUniversal;

    /// <summary>What was found on the enemy's board. All of it is the player's already.</summary>
    IEnumerable<float> PresentResultsPageFoundBlueprints(float stepDuration)
    {
        var body = MakeBody(ResultsPage.FoundBlueprints);
        body.Get<Column>()!.Align = new(0.5f);
        yield return stepDuration * 0.5f;
        var finds = ShipFind.Of(result);
        var universal = ShipFind.CountUniversal(result);
        if (finds.Count == 0 && universal == 0)
        {
            Kit.Headline(body, "Windows/No blueprints found", align: TextAlign.Center).Owner.PunchScale(new(0.1f), stepDuration * 0.5f, 10);
            Kit.Text(body, "Windows/They lie hidden on the enemy's board.", align: TextAlign.Center);
            yield return stepDuration * 0.5f;
            yield break;
        }
        if (!Options.GameOptions.EnableFastResultsScreen)
            SoundManager.PlayVoiceOverBlueprintsFoundResultsScreen();
        Kit.Headline(body, "Windows/Blueprints found", align: TextAlign.Center);
        var cards = Kit.Grid(body, IsLandscape ? 4 : 2, 140, "Finds");
        if (universal > 0)
        {
            foundUniversal = Kit.Box(cards, "Universal").Add(new UniBlueprintListEntry());
            foundUniversal.AnimateCount(universal, stepDuration);
            yield return stepDuration * 1.25f;
        }
        foreach (var find in finds)
        {
            var card = Kit.Box(cards, find.Before.UnitType.ToString()).Add(new FoundShipCard { Find = find });
            foundShips.Add(card);
            card.Present(stepDuration);
            yield return stepDuration * 1.25f;
        }
    }
}
