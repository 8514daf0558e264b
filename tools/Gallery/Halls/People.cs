namespace Brinewake.Gallery.Halls;

/// <summary>Other players, in lists and by themselves.</summary>
public sealed class People : EmptyHall
{
    public void PlayerRows()
    {
        var challenges = new Dictionary<string, ChallengeMark> { ["Kapitän Nemo"] = ChallengeMark.Sent, ["Old Salt"] = ChallengeMark.Refused };
        var list = Kit.Rows(Kit.Screen(Wall, "PLAY WITH FRIENDS"));
        list.Add(MadeUp.Friends(), (row, friend) =>
        {
            var entry = row.Add(new PlayerEntry { Challenge = challenges.GetValueOrDefault(friend.Name!) });
            entry.Init(friend);
        }, PlayerEntry.Height);
    }
}
