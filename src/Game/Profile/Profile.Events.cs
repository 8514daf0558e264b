/*
 * Announces changes of the profile to whoever shows them. The events are static, so subscriptions
 * outlast Kill and a new profile instance, and a subscriber has to remove itself. C# lets only the
 * declaring class invoke an event, which is why other classes go through the RaiseEvent methods.
 */
namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>Raised when the server knows better whether the player sees advertisements.</summary>
    public static event Action<bool>? On_AdsRemovalChanged;
    public static event Action<string>? On_ProfileDisplayNameChanged;
    public static event Action<string>? On_ProfileCountryFlagChanged;
    public static event Action<Avatar>? On_ProfileAvatarChanged;
    public static event Action<Emblem>? OnProfileEmblemChanged;
    public static event Action<Frame>? OnProfileFrameChanged;
    public static event Action<OuterFrame>? OnProfileOuterFrameChanged;
    public static event Action<NamePlate>? OnProfileNamePlateChanged;
    public static event Action<AwardedTitle>? OnProfileAwardedTitleChanged;
    public static event Action<PlateEffectData>? OnPlateEffectChanged;
    public static event Action<LaurelType>? OnProfileLaurelTypeChanged;

    /// <summary>The player's ships look different now. Tells the current composition.</summary>
    public static event Action<FleetSetup>? On_UnitFleetTypesInFleetSetupChanged;

    /// <summary>
    /// SetDisplayName stores a name without raising anything, so a caller that wants listeners told
    /// calls this afterwards. With no subscriber it does nothing.
    /// </summary>
    public static void RaiseEvent_DisplayNameChanged(string name) => On_ProfileDisplayNameChanged?.Invoke(name);
    public static void RaiseEvent_CountryFlagChanged(string code) => On_ProfileCountryFlagChanged?.Invoke(code);
    public static void RaiseEvent_AvatarChanged(Avatar avatar) => On_ProfileAvatarChanged?.Invoke(avatar);
    public static void RaiseEvent_UnitsFleetTypesInFleetSetupChanged(FleetSetup setup) => On_UnitFleetTypesInFleetSetupChanged?.Invoke(setup);
}
