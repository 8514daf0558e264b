using Brinewake.Server.Accounts;

namespace Brinewake.Server.Players;

sealed partial class PlayerGrain
{
    /// <summary>More devices than anybody has; the oldest session goes.</summary>
    const int MostSessions = 8;

    public async Task<string> SignIn(Arrival arrival)
    {
        var now = time.GetUtcNow();
        if (!IsStored)
        {
            Record.CreatedAt = now.ToUnixTimeMilliseconds();
            Record.CreatedBy = arrival.CallId;
            if (arrival.Kind != nameof(IdentityKind.Anonymous))
                Record.Identities[arrival.Kind] = arrival.Key;
        }
        var secret = Secret.New();
        Record.Sessions.RemoveAll(session => session.HasEnded(now));
        if (Record.Sessions.Count >= MostSessions)
            Record.Sessions.RemoveAt(0);
        Record.Sessions.Add(new KnownSession(Secret.Hash(secret), now.AddHours(settings.SessionHours).ToUnixTimeMilliseconds()));
        await Store();
        return Forms.Write(Welcome.Of(Id, Record, content) with
        {
            SessionToken = new SessionToken(Id, secret).ToString(),
            Servers = arrival.Servers,
            ClientIp = arrival.Address,
            NewUser = arrival.CallId is not null && arrival.CallId == Record.CreatedBy ? true : null,
        });
    }

    public async Task EndSessions()
    {
        if (!IsStored)
            return;
        Record.Sessions.Clear();
        await Store();
        await ExamineLine();
    }

    KnownSession? FindSession(string secret)
    {
        var hash = Secret.Hash(secret);
        return Record.Sessions.Find(session => session.Hash == hash);
    }
}
