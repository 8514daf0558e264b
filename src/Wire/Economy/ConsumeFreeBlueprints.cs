/*
 * Brings pending finds along through its base while asking to spend blueprints.
 */
namespace Brinewake.Wire;

/// <summary>Spends universal blueprints.</summary>
public sealed record ConsumeFreeBlueprints(long RequestedBlueprints) : Finds, ICall<Spent>
{
    public static string Name => "ConsumeFreeBlueprints";
}
