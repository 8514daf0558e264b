namespace Brinewake.Server.Topics;

/// <summary>Something that goes on telling: the posts of a channel, or what a player does. It numbers what it tells.</summary>
public interface ITopic : IGrainWithStringKey
{
    /// <summary>A process that has not asked for so long has gone.</summary>
    static readonly TimeSpan HeardFor = TimeSpan.FromSeconds(40);

    /// <summary>
    /// Tells what is newer than this order, and from now on whatever comes, to this process, where these players hear it. It asks again now
    /// and then, so nothing is missed for long when either end dies.
    /// </summary>
    Task<TopicNews> Listen(IEars ears, long after, string[] players);
}
