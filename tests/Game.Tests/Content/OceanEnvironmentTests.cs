namespace Quarvel.Corvane.Tests.Content;

public sealed class OceanEnvironmentTests : GameTest
{
    [Theory]
    [InlineData(true, true, DisplaySettings.High, true, true)]
    [InlineData(true, false, DisplaySettings.High, true, false)]
    [InlineData(false, true, DisplaySettings.High, false, false)]
    [InlineData(true, true, DisplaySettings.Low, false, false)]
    public void Water_moves_where_the_player_wants_it(bool water, bool waterOnBoards, DisplaySettings display, bool inMenu, bool underBoard)
    {
        SceneObject menu = new("Menu"), board = new("Board");
        new SceneObject("Switches").Add(new OceanEnvironment { WaterEffect = menu });
        new SceneObject("Switches").Add(new OceanEnvironment { WaterEffect = board, TargetIsGrid = true });
        Options.GameOptions.EnableWaterEffect = water;
        Options.GameOptions.EnableWaterEffectForGrid = waterOnBoards;
        Options.GameOptions.DisplaySettings = display;
        OceanEnvironment.RaiseOceanEffectChangedEvent();
        Assert.Equal((inMenu, underBoard), (menu.Active, board.Active));
    }

    [Fact]
    public void Explosions_and_splashes_go_back_to_the_pool()
    {
        var tile = Grid.Create(null, 1).GetTile(new System.Numerics.Vector2(2, 3))!;
        Effects.PlayExplosion(tile, -1);
        Effects.PlayWaterSplash(tile, -1);
        Assert.Equal(2, tile.Grid.Owner.Children.Count(static child => child.GetInTree<Particles>() is { IsAlive: true }));
        Step(seconds: 10.1);
        Assert.DoesNotContain(tile.Grid.Owner.Children, static child => child.GetInTree<Particles>(includeInactive: true) is not null);
        Options.GameOptions.DisplaySettings = DisplaySettings.Low;
        Effects.PlayExplosion(tile, -1);
        Effects.PlayWaterSplash(tile, -1);
        Assert.DoesNotContain(tile.Grid.Owner.Children, static child => child.GetInTree<Particles>(includeInactive: true) is not null);
    }
}
