namespace Quarvel.Corvane.Interface;

/// <summary>One of the things in a gift that is still closed.</summary>
public sealed class GiftElement : Component
{
    const float Size = 52;

    /// <param name="value">An amount, or the id of an emblem.</param>
    public static void Make(SceneObject parent, GiftType type, long value)
    {
        var holder = Kit.Row(parent, type.ToString(), Size, 6);
        holder.Add(new GiftElement());
        if (type == GiftType.Emblem)
        {
            new Emblem((int)value).LoadOnImageTarget(Kit.Picture(holder, null, Size, Size));
            return;
        }
        var (icon, color) = type == GiftType.Gold ? (Icon.Gold, Look.Gold) : (Icon.Blueprint, Look.Foam);
        Kit.Sign(holder, icon, color, Size * 0.8f);
        var amount = Kit.Figure(holder, "× " + QVHelper.GetScoreFormat(value), name: "Amount");
        (amount.Style, amount.Tint, amount.Wraps) = (Look.Figure with { Size = 36 }, color, false);
    }
}
