using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// The medals of a match, which come one by one. The fewer there are, the larger they show; the most valuable hangs in the middle. A tap on
/// one tells about them all.
/// </summary>
sealed class MedalShow(IReadOnlyList<Medal> medals, bool isWide, bool areEarned = true) : Component
{
    const float TextHeight = 56;

    /// <summary>How much more room the words take that tell how to earn a medal.</summary>
    const float AdviceHeight = 30;
    const float WidestPlace = 212;
    const float Highest = 220;
    const float SmallerBeside = 0.9f;
    const float FallSeconds = 0.25f;
    readonly List<(Medal Medal, SceneObject Place, Label Points)> shown = [];
    readonly List<(Picture Picture, Label Title, float Size)> sized = [];
    readonly int rows = isWide || medals.Count <= 3 ? 1 : 2;
    Vector2 room;

    int PerRow => (medals.Count + rows - 1) / rows;

    protected override void Created()
    {
        foreach (var some in InOrder(medals).Chunk(PerRow))
        {
            var row = Kit.Row(Owner, "Medals");
            // Either way their names stand on one line.
            row.Get<Row>()!.Align = new Vector2(0.5f, areEarned ? 0 : 1);
            foreach (var medal in some)
                Hang(row, medal, !areEarned || rows > 1 || (some.Length % 2 == 1 && medal == some[some.Length / 2]) ? 1 : SmallerBeside);
        }
        Canvas.LayOutAll();
        Fit();
    }

    protected override void Frame()
    {
        if (Owner.Element!.Size != room)
            Fit();
    }

    void Fit()
    {
        room = Owner.Element!.Size;
        var width = MathF.Min(WidestPlace, (room.X / PerRow) - Look.Gap);
        var height = MathF.Min(MathF.Min(Highest, width / MedalEntry.Proportion), (room.Y / rows) - TextHeight - (areEarned ? 0 : AdviceHeight));
        foreach (var (picture, title, size) in sized)
        {
            picture.Owner.Parent!.Sized(width);
            picture.Sized(height: height * size);
            title.Style = Look.Subtitle with { Size = width < WidestPlace / 2 ? 17 : 22 };
        }
    }

    /// <summary>Answers the seconds from each step to the next.</summary>
    public IEnumerable<float> Present(float stepDuration)
    {
        foreach (var (medal, place, points) in shown)
        {
            place.Get<ElementGroup>()!.FadeTo(1, FallSeconds);
            place.ScaleTo(1, FallSeconds).With(Ease.InCubic);
            if (!Options.GameOptions.EnableFastResultsScreen)
                SoundManager.PlayMedalPresentedSound();
            yield return FallSeconds;
            if (medal.Score > 0)
                points.Text = "+" + QVHelper.GetScoreFormat(medal.Score);
            yield return stepDuration * 0.75f;
        }
    }

    /// <summary>Until then a tap is for those in a hurry.</summary>
    public void LetTouch()
    {
        foreach (var (picture, _, _) in sized)
            ResultsNews.LetTouch(picture.Owner.Parent!, ShowAll);
    }

    /// <summary>Each with how often the player has won it in all his matches. Who has earned none sees what there is.</summary>
    void ShowAll() => MedalsWindow.ShowWindow(
        listMedals: areEarned ? [.. medals.Select(static medal => Profile.Instance.Medals.Get(medal.MedalType) ?? medal)] : null);

    void Hang(SceneObject row, Medal medal, float size)
    {
        var place = Kit.Column(row, medal.MedalType.ToString(), 2);
        var picture = Kit.Picture(place, medal.Sprite).Explained(Explain);
        var title = Kit.Subtitle(place, text: medal.Title, align: TextAlign.Center, name: "Title");
        title.Wraps = false;
        row.GetOrAdd<EvenTitles>().Add(title, place.Element!, 0);
        sized.Add((picture, title, size));
        if (!areEarned)
        {
            (picture.Tint, title.Tint) = (MedalEntry.Missing, Look.Quiet);
            Kit.Note(place, text: medal.Description, align: TextAlign.Center);
            return;
        }
        place.Add(new ElementGroup { Opacity = 0 });
        place.Pose.Scale = new Vector3(1.5f);
        var points = Kit.Figure(place, " ", TextAlign.Center, "Points");
        (points.Tint, points.Style) = (Look.Gold, Look.Figure with { Size = 20 });
        shown.Add((medal, place, points));

        void Explain(SceneObject bubble)
        {
            Kit.Note(bubble, text: medal.Description).Tint = Look.Text;
            if (medal.Requirement is { } requirement)
                Kit.Note(bubble, text: requirement);
        }
    }

    static List<Medal> InOrder(IReadOnlyList<Medal> medals)
    {
        var order = new List<Medal>();
        foreach (var medal in medals.OrderByDescending(static medal => medal.Score))
            order.Insert(order.Count % 2 == 0 ? order.Count : 0, medal);
        return order;
    }
}
