namespace Brinewake.Server.Players;

/// <summary>What a signed-in game shows with each call: whose session it is, so that any process finds its owner, and its secret.</summary>
readonly record struct SessionToken(string Player, string Secret)
{
    const string Scheme = "Bearer ";

    public override string ToString() => $"{Player}.{Secret}";

    public static SessionToken? Read(string? text)
    {
        var dot = text?.IndexOf('.') ?? -1;
        return dot > 0 && PlayerId.IsOne(text![..dot]) ? new SessionToken(text[..dot], text[(dot + 1)..]) : null;
    }

    public static SessionToken? ReadHeader(string? header) =>
        header?.StartsWith(Scheme, StringComparison.OrdinalIgnoreCase) == true ? Read(header[Scheme.Length..]) : null;
}
