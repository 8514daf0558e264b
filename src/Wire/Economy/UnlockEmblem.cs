/*
 * Spends universal blueprints on an emblem and brings pending finds along.
 */
using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>
/// Title travels as "name", because the static Name already holds the call's.
/// </summary>
public sealed record UnlockEmblem(long RequestedBlueprints, int Et, [property: JsonPropertyName("name")] string? Title = null) : Finds, ICall<Spent>
{
    public static string Name => "UnlockEmblemWithFreeBlueprints";
}
