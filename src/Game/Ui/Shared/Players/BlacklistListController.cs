namespace Quarvel.Corvane.Interface;

/// <summary>Those who are blocked, in the order in which they were.</summary>
public sealed class BlacklistListController : Component
{
    BlacklistListController(RowList rows) => Rows = rows;

    internal RowList Rows { get; }

    public static BlacklistListController Make(SceneObject parent, string name = "Blocked")
    {
        var rows = Kit.Rows(parent, name);
        return rows.View.Owner.Add(new BlacklistListController(rows));
    }

    public void Init()
    {
        Rows.Clear();
        Rows.Add(Blacklist.DictionaryBlacklist, Build, PlayerEntry.Height);
    }

    public static void RemoveUserFromList(string userId, string userName) => Blacklist.AskToUnblock(userId, userName);

    static void Build(SceneObject row, KeyValuePair<string, object?> user)
    {
        var name = new RecordReader(Json.AsRecord(user.Value)).Text("name") is { Length: > 0 } known ? known : $"user {user.Key}";
        Kit.DressEntry(row);
        Kit.Typed(row, name).Sized(0, share: 1);
        Kit.SquareButton(row, Icon.Sound, () => RemoveUserFromList(user.Key, name), "Unblock").Sized(44, 44).Explained("Players/Unblock");
    }
}
