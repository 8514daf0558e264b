namespace Quarvel.Corvane;

public abstract partial class BattleUnit
{
    const float MarkersHideAfter = 0.25f;
    const float ExplosionsBeginAfter = 0.5f;
    const float CellExplosionStep = 0.15f;
    const float SinksAfter = 2;
    const float WreckStaysFor = 42;
    const float DepthOfSunkModel = 5;

    /// <summary>How long the match waits before it shows the result.</summary>
    public static float GetExplosionDuration() => Options.IsLowDisplaySettings ? 1 : 2.5f;

    /// <summary>Shows the ship as sunk: with all that burns during the match, at once when a match is taken up again.</summary>
    public void MarkAsDestroyed(bool animate)
    {
        if (!animate || Options.IsLowDisplaySettings)
        {
            ShowMarkers(true);
            ShowWreck();
            return;
        }
        var hasOcean = Options.GameOptions.EnableWaterEffectForGrid;
        Body.Active = true;
        ShowMarkers(false);
        Grid.AnimateGridOnDestroyedUnit(1);
        Tween.Timer(Owner, MarkersHideAfter, () => ShowMarkers(false));
        Tween.Timer(Owner, ExplosionsBeginAfter, () =>
        {
            Grid.AnimateImpactByUnit(this, 3, 1);
            for (var i = 0; i < Connectors.Length; i++)
                ExplodeCell(i);
        });
        Tween.Timer(Owner, SinksAfter, () =>
        {
            ShowMarkers(true);
            Model?.StopAnimation();
            PlaySinkAnimation();
            ShowPicture(!hasOcean, Wreck.Drowned);
        });
        if (hasOcean)
            return;
        LoadPicture();
        Tween.Timer(Owner, WreckStaysFor, () => Model!.Owner.Active = false);
    }

    public void PlaySinkAnimation()
    {
        if (Options.IsLowDisplaySettings || Model is null)
            return;
        var isFortress = UnitType == UnitType.SeaFortress;
        var animator = isFortress ? Model.DefaultAnimator : Model.Animator;
        if (animator is null)
            return;
        Model.ResetAnimation();
        animator.Fire(Host.Current.Chance.Pick(isFortress ? AnimationSinkTriggers : AnimationOceanSinkTriggers));
    }

    void ExplodeCell(int index) => Tween.Timer(Owner, CellExplosionStep * (index + 1), () =>
    {
        if (Connectors[index].ConnectedTile is { } tile)
            Effects.PlayExplosion(tile, BoardEffects.Depth);
        if (index == Connectors.Length - 1)
            SoundManager.PlayLastExplosionOnDestroyingShip();
        else
            SoundManager.PlayExplosionOnDestroyingShip();
    });

    void ShowWreck()
    {
        var hasOcean = Options.GameOptions.EnableWaterEffectForGrid && !Options.IsLowDisplaySettings;
        ShowPicture(!hasOcean, Wreck.Drowned);
        sprite2D.Owner.Active = false;
        Model!.StopAnimation();
        Model.Owner.Active = hasOcean;
        if (hasOcean && Model.TfModel.Alive() is { } body)
            body.Pose.Position = body.Pose.Position with { Z = DepthOfSunkModel };
    }

    void ShowMarkers(bool show)
    {
        foreach (var cell in Connectors)
        {
            if (cell.ConnectedTile?.GridMarker.Alive() is not { } marker)
                continue;
            marker.Owner.Active = show;
            if (show && marker is GMHit hit)
                hit.SetDestroyed();
        }
    }
}
