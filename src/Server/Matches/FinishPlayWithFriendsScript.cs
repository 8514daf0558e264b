using Brinewake.Server.Content;

namespace Brinewake.Server.Matches;

sealed class FinishPlayWithFriendsScript(MatchBook book, ContentFiles content) : FinishMatch<FinishPlayWithFriends>(book, content);
