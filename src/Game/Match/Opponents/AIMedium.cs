namespace Quarvel.Corvane;

/// <summary>Searches at random and follows up its hits, which it takes for one ship.</summary>
public sealed class AIMedium : HunterAI
{
    protected override Tile? Search() => IsEasyCheatingAIActive ? GetCheatedTargetTile(null) : RandomTile();

    protected override IEnumerable<List<Tile>> GroupHits() => [[.. Hits]];
}
