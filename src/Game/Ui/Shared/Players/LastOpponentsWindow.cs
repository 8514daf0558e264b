/*
 * Lists the opponents that LastMatchedOpponents holds, without those who are blocked. Fill builds
 * the rows anew and shows either the explanation above them or the notice that there is nobody.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Whom the player has met last in quick matches, so that he can meet them again.</summary>
public sealed class LastOpponentsWindow : Window<LastOpponentsWindow>
{
    RowList list = null!;
    SceneObject explanation = null!;
    SceneObject emptiness = null!;

    public static void ShowWindow(WindowPriority priority) => Open(priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Medium);
        Kit.Headline(body, "Players/Last opponents", align: TextAlign.Center);
        explanation = Kit.Note(
            body, text: Texts.Of("Windows/last {value} opponents played on this device", ("value", LastMatchedOpponents.MaxUsers)),
            align: TextAlign.Center, name: "Explanation").Owner;
        emptiness = Kit.Text(body, "Players/You have met nobody yet.", align: TextAlign.Center, name: "Nobody").Owner;
        MainList = list = Kit.Rows(body, "Opponents");
        BuildButtons(body, count: 0);
    }

    protected override void Fill()
    {
        // The array fixes the result of the filter, so both texts and the rows rest on the same
        // players. If all opponents are blocked, the window looks as if none had been met.
        var opponents = LastMatchedOpponents.Opponents.Where(static opponent => !Blacklist.HasUser(opponent.Id)).ToArray();
        (explanation.Active, emptiness.Active) = (opponents.Length > 0, opponents.Length == 0);
        list.Clear();
        list.Add(opponents, static (row, opponent) => row.Add(new OpponentEntry()).Init(opponent), PlayerEntry.Height);
    }
}
