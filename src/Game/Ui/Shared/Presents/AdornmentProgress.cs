using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>How the points of a tournament lead on to the next frame or wings, which the portrait shows as soon as they are reached.</summary>
sealed class AdornmentProgress : PresentPart
{
    const float SegmentSeconds = 0.7f;
    const float FaceSize = 62;
    readonly PlayerFace face;
    readonly TwoStepProgressBar bar;
    readonly Label textSum;
    readonly Label textAdded;
    int before;
    int added;
    bool isWeekly;

    AdornmentProgress(SceneObject line)
    {
        face = PlayerFace.Make(Kit.Box(line, "Portrait", 2 * FaceSize, 2 * FaceSize), FaceSize);
        var texts = Kit.Column(line, "Texts", 4).Sized(0, share: 1);
        texts.Get<Column>()!.Align = new(0.5f);
        textAdded = Kit.Figure(texts, name: "Added");
        textAdded.Tint = Look.Gain;
        bar = Kit.Bar(texts, 16);
        textSum = Kit.Figure(texts, align: TextAlign.Right, name: "Sum");
    }

    /// <summary>The tier whose adornment the points have brought; 0 when they have not reached the next one.</summary>
    public int NewTier =>
        DecorationProgress.GetDecoTier(before + added) is var tier && tier != DecorationProgress.GetDecoTier(before) ? tier : 0;

    public static AdornmentProgress Make(PresentStage stage)
    {
        var line = Kit.Row(stage.Words, "Adornment");
        return line.Add(new AdornmentProgress(line));
    }

    public void Set(int before, int added, bool isWeekly)
    {
        (this.before, this.added, this.isWeekly) = (before, added, isWeekly);
        textAdded.Text = "+" + Texts.Of("Ranking/{count} points", ("count", added));
        textSum.Text = Figures.Write(before);
        bar.SetBars(DecorationProgress.GetProgressBarValue(before), 0);
        SetDecoration(DecorationProgress.GetDecoTier(before));
    }

    protected internal override IEnumerable<float> Tell(PresentStage stage)
    {
        stage.Land(Owner);
        yield return PresentStage.Pause;
        var (steps, sum, shown) = (DecorationProgress.ListPointsProgress, before + added, before);
        var first = steps.TakeWhile(needed => needed <= before).Count();
        for (var i = first; i < steps.Count && shown < sum; i++)
        {
            var (lower, next) = (i == 0 ? 0 : steps[i - 1], steps[i]);
            var (from, to) = (shown, Math.Min(next, sum));
            stage.Play(Tween.Value(bar, Part(from), Part(to), SegmentSeconds, bar.SetUpperBar).With(Ease.OutSine));
            stage.Play(Tween.Whole(textSum, from, to, SegmentSeconds, value => textSum.Text = Figures.Write(value)).With(Ease.OutSine));
            yield return SegmentSeconds;
            shown = to;
            if (shown < next)
                continue;
            SetDecoration(steps.Count - i);
            stage.Play(face.Owner.PunchScale(new Vector3(0.1f), 0.5f));
            stage.Hear(SoundManager.PlayCalculateDecorationsShowNextDecoration);
            yield return PresentStage.Pause;

            float Part(int points) => (points - lower) / (float)(next - lower);
        }
        // Beyond the last step there is no bar to fill.
        textSum.Text = Figures.Write(sum);
        stage.Hear(SoundManager.PlayCalculateDecorationsFinish);
        yield return PresentStage.Pause;
    }

    /// <summary>Weeks bring frames, months wings; 0 shows neither.</summary>
    void SetDecoration(int tier)
    {
        var player = Profile.GetPlayerData();
        (player.FrameId, player.OuterFrameId) = isWeekly ? (tier, 0) : (0, tier);
        face.Init(player);
    }
}
