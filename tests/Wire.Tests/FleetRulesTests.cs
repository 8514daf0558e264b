namespace Brinewake.Wire.Tests;

public sealed class FleetRulesTests
{
    /// <summary>
    /// One fort of a fleet that keeps its distance stands elsewhere: beside another one, at its corner, on it, or not on the board.
    /// </summary>
    [Theory]
    [InlineData(1, 4, true, true)]
    [InlineData(2, 4, true, false)]
    [InlineData(2, 3, true, false)]
    [InlineData(2, 3, false, true)]
    [InlineData(3, 4, false, false)]
    [InlineData(1, -1, false, false)]
    [InlineData(10, 2, false, false)]
    public void Ships_stand_on_the_board_alone_and_apart_where_they_must(int x, int y, bool keepsDistance, bool isAllowed)
    {
        List<Record> ships =
        [
            UnitRecord.Default(UnitType.Cruiser, 0, 8), UnitRecord.Default(UnitType.Destroyer, 2, 8, 1),
            UnitRecord.Default(UnitType.Destroyer, 4, 8, 2),
            UnitRecord.Default(UnitType.PatrolBoat, 6, 9, 1), UnitRecord.Default(UnitType.PatrolBoat, 8, 9, 2),
            UnitRecord.Default(UnitType.PatrolBoat, 9, 5, 3), UnitRecord.Default(UnitType.SeaFortress, x, y, 1),
            UnitRecord.Default(UnitType.SeaFortress, 3, 4, 2), UnitRecord.Default(UnitType.SeaFortress, 5, 4, 3),
            UnitRecord.Default(UnitType.SeaFortress, 7, 4, 4),
        ];
        Assert.Equal(isAllowed, new FleetRules(FleetSetupType.Russian, keepsDistance).Allow(ships, FleetSetupType.Russian));
    }

    /// <summary>What is zipped grows by them. When the owner of such a fleet came back, no room would carry what he must be told.</summary>
    [Fact]
    public void A_fleet_is_as_long_as_its_bytes()
    {
        Assert.Single(FleetRules.Read(Noted('x')).Ships);
        Assert.Throws<FormatException>(() => FleetRules.Read(Noted('海')));

        static Record Noted(char letter) => new()
        {
            ["li_u"] = new List<object?> { new Record(UnitRecord.Default(UnitType.Cruiser, 0, 0)) { ["note"] = new string(letter, 4000) } },
            ["fst"] = 1L,
        };
    }
}
