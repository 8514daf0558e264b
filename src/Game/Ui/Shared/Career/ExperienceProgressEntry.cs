using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// A step of the road of experience. On a wide screen the road runs in the middle, ranks stand at its left and rewards at its right, and
/// beyond it the experience that they take; on a high one all of it stands beside the road.
/// </summary>
public abstract class ExperienceProgressEntry(ExperienceMilestoneData milestone) : Component
{
    public const float Height = 78;
    protected const float SignSize = 54;
    const float RoadWidth = 56;
    const float NodeSize = 24;
    const float PointsWidth = 130;

    public bool IsFirst { get; set; }
    public bool IsLast { get; set; }
    public bool IsAchieved { get; set; }
    public bool IsHighlightLatestAchieved { get; set; }

    /// <summary>What is missing to the player's next step; 0 for all others.</summary>
    public long Missing { get; set; }

    /// <summary>On which side of the road it stands on a wide screen.</summary>
    protected abstract bool IsLeft { get; }

    /// <summary>Puts what it brings into a row.</summary>
    protected abstract void Describe(SceneObject card);

    /// <summary>Makes a part of the road, and lets what belongs to it follow the shape of the window.</summary>
    internal static SceneObject PaveRoad(SceneObject row, RoadLine line, Action<bool> arrange)
    {
        var road = Kit.Box(row, "Road");
        Kit.Box(road, "Line").Add(line);
        row.Add(new TwoLayouts { Portrait = () => Turn(false), Landscape = () => Turn(true) });
        return road;

        void Turn(bool isWide)
        {
            var x = isWide ? 0.5f : 0;
            road.Element!.Place(new(x, 0), new(x, 1), new(x, 0.5f), default, new(RoadWidth, 0));
            arrange(isWide);
        }
    }

    /// <summary>Lets a part take the room at one side of the road.</summary>
    internal static void PutBeside(SceneObject part, bool isWide, bool isLeft)
    {
        var middle = isWide ? 0.5f : 0;
        (part.Element!.AnchorMin, part.Element.AnchorMax) =
            isLeft && isWide ? (Vector2.Zero, new Vector2(middle, 1)) : (new Vector2(middle, 0), Vector2.One);
        var (near, far) = (isWide ? RoadWidth / 2 : RoadWidth, 2f);
        part.Element.SizeDelta = new(-near - far, -10);
        part.Element.Position = new((isLeft && isWide ? far - near : near - far) / 2, 0);
    }

    protected override void Created()
    {
        var card = Kit.Tray(Owner);
        if (IsHighlightLatestAchieved)
        {
            Kit.Choose(card, true);
            Kit.Glow(card, Look.Gold.WithAlpha(0.3f), 420, 200).Owner.Add(new ElementGroup()).FadeTo(0.4f, 1).Loop(kind: LoopKind.BackAndForth);
        }
        var content = Kit.Row(card, "Content");
        Describe(content);
        var points = Kit.Figure(Owner, Missing > 0
            ? Texts.Of("Career/{points} XP to go", ("points", Missing)) : $"{QVHelper.GetScoreFormat(milestone.Experience)} XP", name: "Points");
        (points.Style, points.Wraps) = (Look.Figure with { Size = 20 }, false);
        points.Tint = Missing > 0 ? Look.Gain : IsAchieved ? Look.Text : Look.Quiet;
        var line = new RoadLine { Foot = IsFirst ? 0.5f : 0, Head = IsLast && !IsAchieved ? 0.5f : 1, Lit = IsAchieved ? 1 : 0 };
        var road = PaveRoad(Owner, line, isWide =>
        {
            PutBeside(card, isWide, IsLeft);
            content.Element!.Fill(Look.Gap, 0, isWide ? Look.Gap : PointsWidth, 0);
            PutBeside(points.Owner, isWide, !IsLeft);
            points.Align = isWide && IsLeft ? TextAlign.Left : TextAlign.Right;
            if (!isWide)
                points.Owner.Element!.SizeDelta -= new Vector2(2 * Look.Gap, 0);
        });
        var node = Kit.Picture(road, Plates.Disc, NodeSize, NodeSize, "Node");
        node.Tint = IsAchieved ? Look.Gain : Look.Line;
        if (IsAchieved)
            Kit.Sign(node.Owner, Icon.Check, Look.Ink, 16);
        else
            Kit.Picture(node.Owner, Plates.Disc, NodeSize - 8, NodeSize - 8, "Hole").Tint = Look.Ink;
    }

    /// <summary>The name of a step and, smaller, what there is to say about it.</summary>
    protected static SceneObject Name(SceneObject card, string title)
    {
        var texts = Kit.Column(card, "Texts", 0).Sized(0, share: 1);
        texts.Get<Column>()!.Align = new(0, 0.5f);
        Kit.Subtitle(texts, text: title, name: "Title").Wraps = false;
        return texts;
    }
}
