using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>Asks for the pay of a way to play that the player was invited to try.</summary>
public sealed record AwardInvitation([property: JsonPropertyName("CTA")] string Invitation) : ICall<Awarded>
{
    public static string Name => "AwardCallToActionCurrency";
}
