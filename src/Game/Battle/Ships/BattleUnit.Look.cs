using System.Numerics;

namespace Quarvel.Corvane;

public abstract partial class BattleUnit
{
    const float DepthOfPicture = -0.1f;
    static readonly Rgba invalidTint = new(1, 0.25f, 0.2f);
    Sprite sprite = null!;
    Sprite sprite2D = null!;
    PlacingShadow placingShadow = null!;
    SceneObject? goSelectedEffect;
    float timeUntilAnimation;

    public bool AnimationsRunning { get; private set; }
    public bool IsPlacingShadowEnabled { get; private set; } = true;

    /// <summary>The name of a ship's models and pictures, such as "GermanBattleship".</summary>
    public static string GetUnitModelName(UnitType type, FleetType fleet) =>
        type == UnitType.SeaFortress ? "NeutralSeaFortress" : (Enum.IsDefined(fleet) ? fleet : FleetType.Neutral).ToString() + type;

    /// <summary>A kind of ship from the side, as screens show it.</summary>
    public static Image? SideView(UnitType type, FleetType fleet = FleetType.Neutral) =>
        Host.Current.Assets.Load<Image>("persp" + GetUnitModelName(type, fleet));

    public void SetIsVisible(bool visible)
    {
        if (IsDestroyedShip)
            sprite.On = visible;
        else
            Body.Active = visible;
    }

    /// <summary>A ship that breaks a rule shows as a red picture.</summary>
    public void SetIsInvalidPosition(bool invalid)
    {
        Body.Active = !invalid;
        ShowPicture(invalid, invalid ? invalidTint : Rgba.White);
    }

    public void ResetVisualState() => SetIsInvalidPosition(false);

    public void EnablePlacingShadow(bool enable)
    {
        IsPlacingShadowEnabled = enable;
        ShowPlacingShadow();
    }

    public void EnableSelectVisuals(bool enable)
    {
        if (goSelectedEffect.Alive() is null && enable)
            goSelectedEffect = SelectionFrame.Make(Owner, UnitType);
        if (goSelectedEffect.Alive() is { } effect)
            effect.Active = enable;
    }

    public void EnableAnimations(bool enable)
    {
        if (Options.IsLowDisplaySettings)
            return;
        AnimationsRunning = enable;
        if (UnitType == UnitType.SeaFortress)
            return;
        if (!enable)
            Model?.StopAnimation();
        else if (!IsDestroyedShip)
            Model?.StartAnimation();
    }

    protected override void Frame()
    {
        if (!AnimationsRunning || Options.IsLowDisplaySettings)
            return;
        timeUntilAnimation -= Host.Current.Clock.DeltaSeconds;
        if (timeUntilAnimation > 0)
            return;
        var triggers = special?.AnimationTriggers ?? AnimationTriggers;
        if (!IsDestroyedShip && triggers.Count > 0 && Model?.DefaultAnimator is { IsRunning: true } animator)
            animator.Fire(Host.Current.Chance.Pick(triggers));
        timeUntilAnimation = Host.Current.Chance.Range(20f, 30f);
    }

    /// <summary>What shows while the ship is afloat: its model, or with low display settings its picture.</summary>
    SceneObject Body => Options.IsLowDisplaySettings ? sprite2D.Owner : Model!.Owner;

    void MakeLook()
    {
        sprite = Picture("Sprite");
        sprite2D = Picture("Sprite2D");
        placingShadow = Owner.Add(new PlacingShadow(this) { On = false });
        Model = new SceneObject("Model", Owner).Add(new UnitModel());
        sprite.Owner.Active = false;
        sprite2D.Owner.Active = Options.IsLowDisplaySettings;

        Sprite Picture(string name) => new SceneObject(name, Owner).Add(new Sprite { Size = ShipShape.Size(UnitType) });
    }

    void ShowPlacingShadow() => placingShadow.On = isPlacingActive && IsPlacingShadowEnabled;

    void LoadLook()
    {
        if (!HasOwner || Model is null)
            return;
        var isPictureWanted = isPlacingActive || sprite.Image is not null || Options.IsLowDisplaySettings;
        sprite.Image = null;
        if (isPictureWanted)
            LoadPicture();
        sprite2D.Image = sprite.Image;
        foreach (var flat in new[] { sprite, sprite2D })
        {
            flat.Pose.Position = new Vector3(ShipShape.Middle(UnitType), DepthOfPicture) + (special?.OffsetGridSprite ?? Vector3.Zero);
            flat.Pose.Scale = special?.ScaleGridSprite ?? Vector3.One;
        }
        if (!Options.IsLowDisplaySettings)
        {
            Model.Load("gridmodel", UnitType, FleetType, special?.GridUnitModel);
            Model.AttachPaintJob(VisiblePaint);
            Model.Pose.Position = UnitModelOffsetData.GetUnitModelOffsetPosition(Design);
        }
    }

    ShipDesign Design => new(UnitType, FleetType, UniqueBattleUnitId);

    void ShowPicture(bool shows, Rgba tint)
    {
        if (shows)
            LoadPicture();
        sprite.Owner.Active = shows;
        sprite.Tint = tint;
    }

    /// <summary>Most ships of a match never need one, and it takes a moment to be drawn.</summary>
    void LoadPicture()
    {
        if (sprite.Image is not null)
            return;
        var picture = special?.GridSprite ?? "sprite" + GetUnitModelName(UnitType, FleetType);
        // Only with low display settings the picture is all that one sees of a ship.
        if (Options.IsLowDisplaySettings && Design.IsOurs && picture == "sprite" + Design.Name)
            sprite.Image = ShipContent.Top(Design.In(VisiblePaint));
        else if (Host.Current.Assets.Has<Image>(picture))
            sprite.Image = Host.Current.Assets.Load<Image>(picture);
    }

    /// <summary>Who wants to see no paint sees all ships in that of their nations.</summary>
    public PaintJobCode VisiblePaint => Options.GameOptions.EnableForceBlueprintLook ? default : PaintJobCode.Read(ShortCodePaintJob);
}
