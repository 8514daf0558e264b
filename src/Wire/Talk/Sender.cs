using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>Whose words these are. That they come from the server itself is told by a null, which must be there.</summary>
public sealed record Sender([property: JsonIgnore(Condition = JsonIgnoreCondition.Never)] string? Id);
