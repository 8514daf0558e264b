namespace Brinewake.Server.Accounts;

/// <summary>What somebody reads whom a player has invited into the game.</summary>
sealed record InvitationWords(string Waits, string Game, string Get, string Have, string Open);
