using Brinewake.Server.Content;

namespace Brinewake.Server.Matches;

sealed class FinishPlayWithFriends(MatchBook book, ContentFiles content) : FinishMatch("FinishPlayWithFriends", book, content);
