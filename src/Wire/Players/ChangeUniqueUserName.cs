using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>
/// Gives the player a name that nobody else has. An account without such a name is forced to take one, and offers others in case its own is
/// taken.
/// </summary>
public sealed record ChangeUniqueUserName(
    [property: JsonPropertyName("name")] string Wanted, bool ForceNameChange = false,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.Never)] string[]? AlternativeNames = null)
    : ICall<ChangeUniqueUserName.Answer>
{
    public static string Name => "ChangeUniqueUserName";

    /// <summary>A failure tells why, in the form of a refused call.</summary>
    public sealed record Answer
    {
        public Dictionary<string, long>? Statistics { get; init; }
        public string? UniqueName { get; init; }
        public bool? Failed { get; init; }

        [JsonPropertyName("reason_code")]
        public int? ReasonCode { get; init; }

        [JsonPropertyName("status_message")]
        public string? StatusMessage { get; init; }
    }
}
