namespace Quarvel.Corvane.Interface;

/// <summary>A part that lands with a sound, such as a place in a table.</summary>
public class PresentPunch : PresentPart
{
    protected internal override IEnumerable<float> Tell(PresentStage stage)
    {
        stage.Land(Owner);
        yield return PresentStage.LongPause;
    }
}
