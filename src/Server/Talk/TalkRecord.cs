namespace Brinewake.Server.Talk;

public sealed class TalkRecord
{
    /// <summary>The order of what was said last, also when it has been deleted.</summary>
    public long Newest { get; set; }
    public List<Said> Said { get; init; } = [];
}
