/*
 * Binds the common code of adornments to outer frames, with a catalogue, a collection and an award
 * event apart from those of frames.
 */
namespace Quarvel.Corvane;

/// <summary>The wings, or whatever else spreads behind a portrait's frame.</summary>
public sealed class OuterFrame : DecorationBase<OuterFrame>
{
    /// <summary>
    /// Without arguments this makes number 0, the null instance, for which LoadOnImageTarget
    /// answers with no picture.
    /// </summary>
    public OuterFrame(int id = 0, DurableOwnType ownType = DurableOwnType.PurchasedWithGold, bool isNew = false) : base(id, ownType, isNew) { }
    public OuterFrame(Record dict) : base(dict) { }

    public static event Action<OuterFrame>? OnOuterFrameAwarded;

    /// <summary>
    /// DecorationCustomization compares this, together with the number, to match an offer with an
    /// owned thing.
    /// </summary>
    public override string Type => AdornmentDesign.OuterFrame;
    public override DecorationData? Data => OuterFrameIndex.Instance.Find(Id);
    protected override OwnedThings<int, OuterFrame> Owned => Profile.Instance.OuterFrames;

    protected override void Wear() => Profile.SetActiveOuterFrame(this);
    protected override void RaiseAwarded() => OnOuterFrameAwarded?.Invoke(this);
}
