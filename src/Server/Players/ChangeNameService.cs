using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class ChangeNameService() : Service<ChangeName, ChangeNameService.Answer>(ChangeName.Name)
{
    const int Longest = 50;

    public sealed record Answer(string PlayerName);

    protected override Task<Answer> Run(Player player, ChangeName request)
    {
        var name = request.PlayerName.Trim();
        if (name.Length is 0 or > Longest || name.Any(char.IsControl))
            throw new FormatException("This is no name.");
        // Who has a name of his own keeps it: what others may have, too, would take it from him.
        var mayChange = player.Record.Statistics.GetValueOrDefault("profLock") <= 0 && !player.Record.HasOwnName;
        if (player.Record.Name is not { } own || mayChange)
            player.Record.Name = own = name;
        return Task.FromResult(new Answer(own));
    }
}
