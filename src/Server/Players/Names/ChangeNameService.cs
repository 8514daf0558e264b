using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class ChangeNameService(OwnNames names) : Service<ChangeName, ChangeName.Answer>
{
    const int Longest = 50;

    /// <summary>
    /// Who has a name of his own has chosen another one without a line: he gets it if he may, and else keeps his own. Before he has one, his game
    /// names him as it likes, but never like somebody else.
    /// </summary>
    protected override async Task<ChangeName.Answer> Run(Player player, ChangeName request)
    {
        var own = player.Record.Name;
        if (own is not null && own == request.PlayerName)
            return new ChangeName.Answer(own); // also one that nobody may take any more
        var name = OwnNames.Clean(request.PlayerName);
        if (name.Length is 0 or > Longest || request.PlayerName.Any(char.IsControl))
            throw new FormatException("This is no name.");
        if (own is not null && (own == name || player.Record.Statistics.GetValueOrDefault("profLock") > 0))
            return new ChangeName.Answer(own);
        if (!player.Record.HasOwnName)
            player.Record.Name = OwnNames.IsRefused(name) || await names.IsOfAnother(player, name) ? own ?? PlayerName.Nobody : name;
        else if (OwnNames.MayChange(player))
            await names.Take(player, false, name);
        return new ChangeName.Answer(player.Record.Name!);
    }
}
