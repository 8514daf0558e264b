namespace Quarvel.Corvane.UserEvents;

/// <summary>Gives a newcomer, once, the open sea and the coat of paint in which everybody's first fleet sails.</summary>
public static class UserEventSelectOceanOptionAsDefault
{
    public const string StartPaint = "P1_V13";

    static readonly UnitType[] startShips =
        [UnitType.Battleship, UnitType.Carrier, UnitType.Cruiser, UnitType.Submarine, UnitType.Destroyer, UnitType.PatrolBoat];

    /// <summary>How many of the player's coats he began with.</summary>
    public static int GiftedCount => startShips.Count(static ship => PaintJobManager.Owned.Of(ship, FleetType.Neutral, 0).Contains(StartPaint));

    static bool IsNewUser => Profile.Instance.ExperiencePoints == 0;

    public static void HandleAutoEvent()
    {
        if (UserFlags.HasOceanOptionAsDefaultBeenChecked)
            return;
        PlayerPrefsWrapper.SaveTogether(static () =>
        {
            UserFlags.HasOceanOptionAsDefaultBeenChecked = true;
            UserFlags.Save();
            if (!IsNewUser)
                return;
            GiftPaint();
            Options.GameOptions.EnableWaterEffect = Options.GameOptions.EnableWaterEffectForGrid = true;
            Options.Save();
        });
    }

    static void GiftPaint()
    {
        // He has got it at another device, and may have painted his ships since.
        if (GiftedCount > 0)
            return;
        foreach (var ship in startShips)
            PaintJobManager.AddPaintJobId(ship, FleetType.Neutral, 0, StartPaint, isNew: false);
        PaintJobManager.Save();
        foreach (var composition in new[] { FleetSetupType.Russian, FleetSetupType.Standard, FleetSetupType.Classic })
            ShipLooks.PaintFleet(composition, StartPaint);
    }
}
