using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>The 3-D look of a ship. A neutral ship stands in where a nation's own is missing.</summary>
public sealed class UnitModel : Component
{
    const float RestSeconds = 1;
    Tween? tweenerWave;

    /// <summary>The loaded model.</summary>
    public SceneObject? TfModel { get; private set; }

    /// <summary>Idles: turrets turn, aircraft start. Sinking belongs to the one tagged "Animator".</summary>
    public Animator? DefaultAnimator => TfModel.Alive()?.GetAllInTree<Animator>().Find(static animator => animator.Owner.Tag != nameof(Animator));
    public Animator? Animator => TfModel.Alive()?.GetAllInTree<Animator>().Find(static animator => animator.Owner.Tag == nameof(Animator));

    /// <summary>
    /// A ship's model for screens. It is there at once; where a special ship's own has to be fetched, the usual one of its fleet stands in,
    /// and the caller hears when it has come. Who no longer wants the model destroys it.
    /// </summary>
    public static UnitModel GetUnitModel(
        UnitType unitType, FleetType fleetType, int uniqueBattleUnitId = 0, string? shortCodePaintJob = null, Action<UnitModel>? onLoaded = null)
    {
        var model = new SceneObject(BattleUnit.GetUnitModelName(unitType, fleetType)).Add(new UnitModel());
        model.Load("model", unitType, fleetType);
        model.AttachPaintJob(shortCodePaintJob);
        if (uniqueBattleUnitId < 1 || BattleUnitIndex.Instance.GetData(fleetType, unitType, uniqueBattleUnitId) is not { } special)
        {
            onLoaded?.Invoke(model);
            return model;
        }
        special.LoadUnitModel(template =>
        {
            if (model.IsDestroyed)
                return;
            if (template is not null)
            {
                model.TfModel.Alive()?.Destroy();
                model.TfModel = template.Make(model.Owner);
                model.AttachPaintJob(shortCodePaintJob);
            }
            onLoaded?.Invoke(model);
        });
        return model;
    }

    /// <summary>Takes the model of this kind ("gridmodel" on boards, "model" on screens) for a ship; a special one names its own.</summary>
    public void Load(string kind, UnitType unitType, FleetType fleetType, string? specialModel = null)
    {
        TfModel.Alive()?.Destroy();
        TfModel = null;
        var assets = Host.Current.Assets;
        var key = specialModel ?? kind + BattleUnit.GetUnitModelName(unitType, fleetType);
        if (!assets.Has<ObjectTemplate>(key))
            key = kind + BattleUnit.GetUnitModelName(unitType, FleetType.Neutral);
        if (assets.Has<ObjectTemplate>(key))
            TfModel = assets.Load<ObjectTemplate>(key)!.Make(Owner);
    }

    /// <summary>Paints the ship at once. Without a code, or with one that nobody knows, it wears its nation's own paint.</summary>
    public void AttachPaintJob(string? shortCode) => AttachPaintJob(PaintJobCode.Read(shortCode));
    public void AttachPaintJob(PaintJobCode paint) => TfModel.Alive()?.Get<Paintwork>()?.Wear(paint);

    /// <summary>Begins what a change to this paint will need.</summary>
    public void PreparePaintJob(PaintJobCode paint) => TfModel.Alive()?.Get<Paintwork>()?.Prepare(paint);

    /// <summary>Rolls the ship gently from side to side.</summary>
    public void StartAnimation()
    {
        tweenerWave?.Kill();
        if (TfModel.Alive() is not { } rolled)
            return;
        var angle = Host.Current.Chance.Range(2f, 5f);
        rolled.Pose.Angles = new Vector3(0, -angle, 0);
        tweenerWave = rolled.RotateTo(new Vector3(0, angle, 0), Host.Current.Chance.Range(4f, 6f)).With(Ease.InOutSine)
            .Loop(kind: LoopKind.BackAndForth);
    }

    public void StopAnimation() => tweenerWave?.Kill();

    public void ResetAnimation()
    {
        tweenerWave?.Kill();
        tweenerWave = TfModel.Alive()?.RotateTo(Vector3.Zero, RestSeconds).With(Ease.Linear);
    }

    public void EnableShadowCasting(bool enable)
    {
        foreach (var part in TfModel.Alive()?.GetAllInTree<Model3D>(includeInactive: true) ?? [])
            part.CastsShadow = enable;
    }

    protected override void Destroyed() => tweenerWave?.Kill();
}
