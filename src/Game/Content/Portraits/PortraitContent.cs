namespace Quarvel.Corvane;

/// <summary>Registers every built-in portrait under its key.</summary>
static class PortraitContent
{
    public static void Register(Assets assets)
    {
        var names = Enum.GetValues<AvatarType>().Where(static type => !Avatar.IsCustom(type)).Select(Avatar.ResourceName).Append("Unknown").Distinct();
        foreach (var name in names)
        {
            assets.Register<Image>(Avatar.PicturePath + name, () => new DrawnImage(
                PortraitPainter.Field, PortraitPainter.Field, canvas => PortraitPainter.Paint(canvas, new Sitter(name))));
        }
    }
}
