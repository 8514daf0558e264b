using System.Numerics;

namespace Quarvel.Corvane.Tests.Content;

public sealed class HitMarkerTests : GameTest
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(4, 4)]
    [InlineData(99, 0)]
    public void A_hit_wears_the_shooters_sign_and_colours(int chosen, int shown)
    {
        var tile = Grid.Create(null, 1).GetTile(new Vector2(2, 3))!;
        GridMarker.SetHitMarker(tile, new HitMarkerData(chosen) { ActiveColorId = 7 }, animate: false);
        var look = tile.GridMarker!.Owner.Children.Single();
        Assert.Equal($"HitMarker{shown}", look.Name);
        Assert.Equal(CustomColorSettings.GetHitpointColor(7), ColorOf("ActiveMarker"));
        Assert.Equal(CustomColorSettings.GetHitpointColor(14), ColorOf("InactiveMarker"));
        Assert.True(look.Find("ActiveMarker")!.Active);
        ((GMHit)tile.GridMarker).SetDestroyed();
        Assert.Equal((false, true), (look.Find("ActiveMarker")!.Active, look.Find("InactiveMarker")!.Active));

        Rgba ColorOf(string part) => look.Find(part)!.GetAllInTree<Sprite>(includeInactive: true).Single(static sprite => sprite.Owner.Tag == "Colorable").Tint;
    }

    [Fact]
    public void The_shop_offers_all_but_the_common_one_and_the_cheapest_first()
    {
        var offered = HitMarkerResourceSettings.Instance!.GetHitMarkersForShop();
        Assert.Equal([2, 1, 3, 4, 5], offered.Select(static marker => marker.Id));
        Assert.Equal("Thunderbolt", offered[^1].LocalizedName);
    }
}
