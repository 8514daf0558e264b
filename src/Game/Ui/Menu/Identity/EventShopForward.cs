namespace Quarvel.Corvane.Interface;

/// <summary>The way to what event coins buy. It wears one of the marks that are for sale there.</summary>
public static class EventShopForward
{
    const int Marker = 4;
    const float SignSize = 30;

    public static void Make(SceneObject parent)
    {
        var button = Kit.SquareButton(parent, Icon.Star, ProfilePanel.OpenEventShop, nameof(EventShopForward));
        button.ImageIcon!.Owner.Active = false;
        HitPointPicture.Make(button.Owner, Marker, color: 0, isActive: true, SignSize);
        button.Explained("Windows/Event shop");
    }
}
