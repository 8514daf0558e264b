namespace Quarvel.Corvane.Interface;

/// <summary>Put on one of the words of a <see cref="PresentStage"/>, it gives that part a way of its own to come.</summary>
public abstract class PresentPart : Component
{
    /// <summary>
    /// Shows the part, step by step, and answers the seconds from each to the next. What moves goes through <see cref="PresentStage.Play"/>,
    /// what sounds through <see cref="PresentStage.Hear"/>: then it ends at once when the player is in a hurry.
    /// </summary>
    protected internal abstract IEnumerable<float> Tell(PresentStage stage);
}
