using System.Text.Json.Serialization;

namespace Brinewake.Server.Talk;

/// <summary>Whose words these are. The games tell by a null, which must be there, that they come from the server itself.</summary>
public sealed record Sender([property: JsonIgnore(Condition = JsonIgnoreCondition.Never)] string? Id);
