namespace Quarvel.Corvane.Interface;

/// <summary>A player's flag. The pointer brings the name of the country. Who has chosen none sails without.</summary>
public sealed class FlagDisplay : Component
{
    readonly Picture imageFlag;

    FlagDisplay(Picture imageFlag) => this.imageFlag = imageFlag;

    public static FlagDisplay Make(SceneObject parent, float width, string name = "Flag")
    {
        var flag = Kit.Picture(parent, null, width, width * 2 / 3, name);
        return flag.Owner.Add(new FlagDisplay(flag));
    }

    public void Init(string? countryCode)
    {
        Owner.Active = !string.IsNullOrEmpty(countryCode);
        imageFlag.Image = string.IsNullOrEmpty(countryCode) ? null : QVHelper.GetCountryFlag(countryCode);
        Owner.GetOrAdd<Tooltip>().Text = string.IsNullOrEmpty(countryCode) ? "" : QVHelper.GetCountryName(countryCode);
    }
}
