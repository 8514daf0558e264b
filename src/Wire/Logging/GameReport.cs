namespace Brinewake.Wire;

/// <summary>What a game reports about itself, for the server's log. Each kind is a call of its own.</summary>
public abstract record GameReport(string Message, Record? Data = null);
