/*
 * Fixes at compile time that the old rule settings behaviour stays off.
 */
namespace Quarvel.Corvane;

public static class VersionSwitch
{
    public static bool UseOldRuleSettingsBehaviour => false;
}
