namespace Quarvel.Corvane.Interface;

/// <summary>The laurel around the portrait of a champion: golden for a championship, silver for a week.</summary>
public sealed class LaurelDisplay : Component
{
    readonly Picture image;

    LaurelDisplay(Picture image) => this.image = image;

    public static LaurelDisplay Make(SceneObject portrait, float size)
    {
        var laurel = Kit.Picture(portrait, null, size, size, "Laurel");
        return laurel.Owner.Add(new LaurelDisplay(laurel));
    }

    public void SetLaurel(LaurelType laurelType)
    {
        Owner.Active = laurelType != LaurelType.None;
        image.Image = laurelType == LaurelType.None ? null : Host.Current.Assets.Load<Image>(LaurelContent.KeyOf(laurelType));
    }
}
