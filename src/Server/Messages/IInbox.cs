using Brinewake.Server.Talk;

namespace Brinewake.Server.Messages;

/// <summary>
/// What others have said to one player alone. It arrives at once if he is there, and stays here all the same: a game may be too busy to
/// open a conversation, and knows by the ids what it has dealt with.
/// </summary>
public interface IInbox : ITalk;
