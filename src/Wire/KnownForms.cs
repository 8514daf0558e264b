using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>What a game reads while it starts. The build works out its form, since finding it by reflection would hold up the menu.</summary>
[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(AdornmentList))]
sealed partial class KnownForms : JsonSerializerContext;
