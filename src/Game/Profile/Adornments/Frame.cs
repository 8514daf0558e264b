/*
 * Binds the common code of adornments to frames, with FrameIndex as their catalogue and
 * Profile.Instance.Frames as the place of the owned ones.
 */
namespace Quarvel.Corvane;

/// <summary>The frame around a player's portrait.</summary>
public sealed class Frame : DecorationBase<Frame>
{
    public Frame(int id = 0, DurableOwnType ownType = DurableOwnType.PurchasedWithGold, bool isNew = false) : base(id, ownType, isNew) { }
    public Frame(Record dict) : base(dict) { }

    public static event Action<Frame>? OnFrameAwarded;

    public override string Type => AdornmentDesign.Frame;
    /// <summary>
    /// Looked up at each call, so a catalogue that is loaded later counts too; an unknown number
    /// gives null.
    /// </summary>
    public override DecorationData? Data => FrameIndex.Instance.Find(Id);
    protected override OwnedThings<int, Frame> Owned => Profile.Instance.Frames;

    protected override void Wear() => Profile.SetActiveFrame(this);
    protected override void RaiseAwarded() => OnFrameAwarded?.Invoke(this);
}
