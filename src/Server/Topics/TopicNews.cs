namespace Brinewake.Server.Topics;

/// <summary>What a topic still knows of the time after some order. The newest order may be one that it no longer keeps.</summary>
[GenerateSerializer, Immutable]
public sealed record TopicNews(long Newest, Told[] Told)
{
    /// <summary>As this player may read it.</summary>
    public Document[] ShowTo(string player) => [.. Told.Where(told => told.IsFor(player)).Select(static told => new Document(told.Data))];
}
