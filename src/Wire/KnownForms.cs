using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>
/// What a game reads and asks while it starts. The build works out the forms, since finding them by reflection would hold up the menu.
/// </summary>
[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(AdornmentList))]
[JsonSerializable(typeof(SignIn))]
[JsonSerializable(typeof(Session))]
[JsonSerializable(typeof(GetGeneralParameters))]
[JsonSerializable(typeof(ContentCatalogue))]
[JsonSerializable(typeof(HonorRule))]
[JsonSerializable(typeof(ListenToPresence))]
[JsonSerializable(typeof(ListenToPresence.Answer), TypeInfoPropertyName = "PresenceAnswer")]
[JsonSerializable(typeof(SubscribeToChannels))]
[JsonSerializable(typeof(SubscribeToChannels.Answer), TypeInfoPropertyName = "ChannelsAnswer")]
[JsonSerializable(typeof(SubscribeToEliminationMatchChannels))]
[JsonSerializable(typeof(SubscribeToEliminationMatchChannels.Answer), TypeInfoPropertyName = "TournamentChannelsAnswer")]
[JsonSerializable(typeof(Hearing))]
[JsonSerializable(typeof(TopicNotice))]
[JsonSerializable(typeof(News<Voice>))]
sealed partial class KnownForms : JsonSerializerContext;
