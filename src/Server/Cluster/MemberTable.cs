using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Cluster;

/// <summary>
/// Lets the processes of one database find each other and agree on who has died. A change counts only when nobody else has changed the
/// table since it was read.
/// </summary>
sealed class MemberTable(IDbContextFactory<ServerDatabase> databases) : IMembershipTable
{
    /// <summary>
    /// A process that joins must reach all that are said to be up. Where nobody was left to tell that one has died, the next one finds its
    /// port closed, and says so.
    /// </summary>
    public async Task InitializeMembershipTable(bool tryInitTableVersion)
    {
        var known = await ReadAll();
        foreach (var (member, _) in known.Members.Where(static one => one.Item1.Status != SiloStatus.Dead))
        {
            if (await IsClosed(member.SiloAddress.Endpoint))
                await Bury(member.SiloAddress);
        }
    }

    public Task<MembershipTableData> ReadAll() => Find(null);

    public Task<MembershipTableData> ReadRow(SiloAddress key) => Find(key.ToParsableString());

    public Task<bool> InsertRow(MembershipEntry entry, TableVersion tableVersion) =>
        TryStore(tableVersion, database => database.Members.Add(Write(entry, 1)));

    public Task<bool> UpdateRow(MembershipEntry entry, string etag, TableVersion tableVersion) => TryStore(tableVersion, database =>
    {
        var before = Number(etag);
        var row = database.Members.Update(Write(entry, before + 1));
        row.Property(static member => member.Version).OriginalValue = before;
        row.Property(static member => member.Url).IsModified = false; // only its own process knows it
    });

    public async Task UpdateIAmAlive(MembershipEntry entry)
    {
        var (address, at) = (entry.SiloAddress.ToParsableString(), entry.IAmAliveTime.Ticks);
        await using var database = await databases.CreateDbContextAsync();
        await database.Members.Where(member => member.Address == address)
            .ExecuteUpdateAsync(change => change.SetProperty(static member => member.AliveAt, at));
    }

    public async Task CleanupDefunctSiloEntries(DateTimeOffset beforeDate)
    {
        var before = beforeDate.UtcTicks;
        await using var database = await databases.CreateDbContextAsync();
        await database.Members.Where(member => member.Status == (int)SiloStatus.Dead && member.AliveAt < before).ExecuteDeleteAsync();
    }

    public async Task DeleteMembershipTableEntries(string clusterId)
    {
        await using var database = await databases.CreateDbContextAsync();
        await database.Members.Where(static member => member.Address != Member.WholeTable).ExecuteDeleteAsync();
    }

    async Task Bury(SiloAddress address)
    {
        var known = await ReadRow(address);
        if (known.Members is not [var (member, etag)])
            return;
        member.Status = SiloStatus.Dead;
        await UpdateRow(member, etag, known.Version.Next());
    }

    static async Task<bool> IsClosed(IPEndPoint address)
    {
        using var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        try
        {
            using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(1));
            await socket.ConnectAsync(address, patience.Token);
            return false;
        }
        catch (SocketException exception)
        {
            return exception.SocketErrorCode == SocketError.ConnectionRefused;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
    }

    async Task<MembershipTableData> Find(string? address)
    {
        await using var database = await databases.CreateDbContextAsync();
        var rows = await database.Members.AsNoTracking()
            .Where(member => address == null || member.Address == address || member.Address == Member.WholeTable).ToListAsync();
        var table = rows.Single(static member => member.Address == Member.WholeTable);
        rows.Remove(table);
        return new MembershipTableData([.. rows.Select(static member => Tuple.Create(Read(member), Text(member.Version)))],
            new TableVersion((int)table.Version, Text(table.Version)));
    }

    /// <summary>False when somebody else was faster; then the table is read and decided upon anew.</summary>
    async Task<bool> TryStore(TableVersion version, Action<ServerDatabase> change)
    {
        await using var database = await databases.CreateDbContextAsync();
        var table = database.Members.Attach(new Member { Address = Member.WholeTable, Version = version.Version });
        table.Property(static member => member.Version).OriginalValue = Number(version.VersionEtag);
        table.Property(static member => member.Version).IsModified = true;
        change(database);
        try
        {
            await database.SaveChangesAsync();
            return true;
        }
        catch (DbUpdateException)
        {
            return false;
        }
    }

    static Member Write(MembershipEntry entry, long version) => new()
    {
        Address = entry.SiloAddress.ToParsableString(),
        Version = version,
        Status = (int)entry.Status,
        Name = entry.SiloName,
        StartedAt = entry.StartTime.Ticks,
        AliveAt = entry.IAmAliveTime.Ticks,
        Suspicions = string.Join(' ', (entry.SuspectTimes ?? []).Select(static one => one.Item1.ToParsableString() + "/" + Text(one.Item2.Ticks))),
    };

    static MembershipEntry Read(Member member) => new()
    {
        SiloAddress = SiloAddress.FromParsableString(member.Address),
        Status = (SiloStatus)member.Status,
        SiloName = member.Name,
        HostName = member.Name,
        StartTime = new DateTime(member.StartedAt, DateTimeKind.Utc),
        IAmAliveTime = new DateTime(member.AliveAt, DateTimeKind.Utc),
        SuspectTimes = [.. member.Suspicions.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static one => one.Split('/'))
            .Select(static one => Tuple.Create(SiloAddress.FromParsableString(one[0]), new DateTime(Number(one[1]), DateTimeKind.Utc)))],
    };

    static long Number(string text) => long.Parse(text, CultureInfo.InvariantCulture);
    static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
