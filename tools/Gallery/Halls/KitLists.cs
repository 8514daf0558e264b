namespace Brinewake.Gallery.Halls;

/// <summary>Two shapes that lists have: rows of several heights, and portraits side by side. Only what is in view is made.</summary>
sealed class KitLists : Component
{
    const int OwnPlace = 214;

    protected override void Created()
    {
        var panes = Kit.Panes(Kit.Screen(Owner, "Fleet", back: static () => { })).Sized(share: 1);
        var ranking = Kit.Rows(Kit.Pane(panes).Sized(share: 1));
        ranking.Add(static row => Kit.Caption(row, text: "This week"), 24);
        ranking.Add(Enumerable.Range(OwnPlace - 3, 3), Player, 54);
        ranking.Add(static row => Player(row, OwnPlace), 76);
        ranking.Add(Enumerable.Range(OwnPlace + 1, 400), Player, 54);
        var portraits = Kit.Rows(Kit.Pane(panes).Sized(share: 1), spacing: Look.Gap, cellWidth: 84);
        portraits.Add(static row => Kit.Caption(row, text: "Yours"), 24, isWide: true);
        portraits.Add(Enumerable.Range(0, 5), Portrait, 84);
        portraits.Add(static row => Kit.Caption(row, text: "For gold"), 24, isWide: true);
        portraits.Add(Enumerable.Range(5, 40), Portrait, 84);
    }

    static void Player(SceneObject row, int place)
    {
        Kit.DressEntry(row);
        Kit.Choose(row, place == OwnPlace);
        Kit.Figure(row, $"{place}").Sized(50);
        Portrait(Kit.Box(row, "Portrait", 40, 40), place % 60);
        Kit.Typed(row, $"Sailor {place}").Sized(share: 1);
        Kit.Figure(row, QVHelper.GetScoreFormat(13_000 - (place * 7)), TextAlign.Right).Sized(90);
    }

    static void Portrait(SceneObject holder, int number) => Kit.Picture(holder, Avatar.GetAvatar(AvatarType.PortraitPerson_1 + number));
}
