namespace Quarvel.Corvane;

/// <summary>The game's generation of which a record tells. Stored and sent by its name.</summary>
public enum StatisticsVersion
{
    Version20 = 0,
    Version21 = 1,
}
