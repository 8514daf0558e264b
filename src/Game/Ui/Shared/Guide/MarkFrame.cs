namespace Quarvel.Corvane.Interface;

/// <summary>Lights a card of which somebody hears for the first time, for as long as he reads.</summary>
public static class MarkFrame
{
    const float BeatSeconds = 0.5f;
    const int Beats = 10;

    public static void Show(SceneObject card)
    {
        var light = Kit.Box(card, "Mark").Add(new Plate { Image = Plates.CardChosen, Reach = Plates.Shadow, Tint = Rgba.White.WithAlpha(0) });
        light.Owner.SiblingIndex = 0;
        light.FadeTo(1, BeatSeconds).With(Ease.InOutSine).Loop(Beats, LoopKind.BackAndForth).WhenDone(light.Owner.Destroy);
    }
}
