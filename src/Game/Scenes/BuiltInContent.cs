namespace Quarvel.Corvane;

/// <summary>What the program brings along: registered by key at the start, made when it is first asked for.</summary>
public static class BuiltInContent
{
    /// <summary>Begins what takes its time and needs no run yet, so that it is there when one registers its content.</summary>
    public static void Prepare() => Task.Run(static () => AdornmentList.BuiltIn);

    public static void Register(Assets assets)
    {
        ShipContent.Register(assets);
        EffectTemplates.Register(assets);
        MarkerTemplates.Register(assets);
        assets.Register<object>(nameof(BattleUnitIndex), BattleUnitIndex.Make);
        assets.Register(HitMarkerResourceSettings.AssetName, HitMarkerResourceSettings.Make);
        PortraitContent.Register(assets);
        Icons.Register(assets);
        RankContent.Register(assets);
        MedalContent.Register(assets);
        ChampionshipMedalContent.Register(assets);
        HonorContent.Register(assets);
        LaurelContent.Register(assets);
        AdornmentContent.Register(assets);
        FlagContent.Register(assets);
        PreviewSounds.Register(assets);
    }
}
