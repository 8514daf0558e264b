namespace Brinewake.Server.Reports;

/// <summary>Who was reported, and for which post, if there is one.</summary>
sealed record ReportedPlayer(string Player, string? Channel = null, string? Post = null);
