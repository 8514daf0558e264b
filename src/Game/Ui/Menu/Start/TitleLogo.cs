namespace Quarvel.Corvane.Interface;

/// <summary>The player's own battleship on the menu of plain pages, as his nation builds her.</summary>
public sealed class TitleLogo : Component
{
    Picture imageShip = null!;

    /// <summary>A fleet without a battleship changes nothing.</summary>
    public void SetShip()
    {
        var fleet = Profile.GetCurrentFleetSetup(Profile.Instance.CurrentFleetSetupType);
        if (fleet?.ListUnits.Find(static unit => QVHelper.SafeIntCast(unit.GetValueOrDefault("ut")) == (int)UnitType.Battleship) is { } flagship)
            imageShip.Image = BattleUnit.SideView(UnitType.Battleship, (FleetType)QVHelper.SafeIntCast(flagship.GetValueOrDefault("ft")));
    }

    protected override void Created()
    {
        imageShip = Owner.Add(new Picture { Mode = PictureMode.Fitted, Image = BattleUnit.SideView(UnitType.Battleship) });
        RuleSet.On_FleetSetupTypeChangedCompleted += OnFleetSetupTypeChanged;
        Profile.On_UnitFleetTypesInFleetSetupChanged += OnLooksChanged;
        SetShip();
    }

    protected override void Destroyed()
    {
        RuleSet.On_FleetSetupTypeChangedCompleted -= OnFleetSetupTypeChanged;
        Profile.On_UnitFleetTypesInFleetSetupChanged -= OnLooksChanged;
    }

    void OnFleetSetupTypeChanged(FleetSetupType type) => SetShip();
    void OnLooksChanged(FleetSetup fleet) => SetShip();
}
