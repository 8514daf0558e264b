using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Storage;

/// <summary>The tables. What they look like in the database is written in Steps.</summary>
public sealed class ServerDatabase(DbContextOptions<ServerDatabase> options) : DbContext(options)
{
    public DbSet<StoredRecord> Records => Set<StoredRecord>();
    public DbSet<StoredDocument> Documents => Set<StoredDocument>();
    public DbSet<StoredFile> Files => Set<StoredFile>();
    public DbSet<Identity> Identities => Set<Identity>();
    public DbSet<Booking> Bookings => Set<Booking>();
    public DbSet<TakenName> Names => Set<TakenName>();
    public DbSet<EndedAccount> EndedAccounts => Set<EndedAccount>();
    public DbSet<Writing> Writings => Set<Writing>();
    public DbSet<Newcomer> Newcomers => Set<Newcomer>();
    public DbSet<Friendship> Friends => Set<Friendship>();
    public DbSet<Score> Scores => Set<Score>();
    public DbSet<Contender> Contenders => Set<Contender>();
    public DbSet<Member> Members => Set<Member>();

    protected override void OnModelCreating(ModelBuilder model)
    {
        model.Entity<StoredRecord>(static record =>
        {
            record.HasKey(static row => new { row.Kind, row.Id });
            record.Property(static row => row.Version).IsConcurrencyToken();
        });
        model.Entity<StoredDocument>().HasKey(static row => new { row.Player, row.Type });
        model.Entity<StoredFile>(static file =>
        {
            file.HasKey(static row => new { row.Player, row.Name });
            file.HasIndex(static row => row.Key).IsUnique();
        });
        model.Entity<Identity>().HasKey(static row => new { row.Kind, row.Key });
        model.Entity<Booking>().HasKey(static row => new { row.Player, row.Script, row.Id });
        model.Entity<TakenName>().HasKey(static row => row.Key);
        model.Entity<EndedAccount>().HasKey(static row => row.Player);
        model.Entity<Writing>().HasKey(static row => new { row.Player, row.Kind, row.Place });
        model.Entity<Newcomer>().HasKey(static row => row.Player);
        model.Entity<Friendship>().HasKey(static row => new { row.Player, row.Friend });
        model.Entity<Score>().HasKey(static row => new { row.Player, row.Board, row.Version });
        model.Entity<Contender>(static contender =>
        {
            contender.HasKey(static row => row.Player);
            contender.Property(static row => row.Version).IsConcurrencyToken();
        });
        model.Entity<Member>(static member =>
        {
            member.HasKey(static row => row.Address);
            member.Property(static row => row.Version).IsConcurrencyToken();
        });
    }
}
