/*
 * Shows a rank with its sign, title and number, a bar towards the next rank, and the experience in
 * figures. The constructor builds empty labels, and Init fills them all from a single experience
 * value, by default that of the profile. Nothing here listens for changes, so whoever shows it
 * must call Init again when the experience has grown. LeadOn is optional and turns the whole
 * column into a button.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>How far the player has come: his rank, and the way to the next one. His name and his flag stand on his plate.</summary>
public sealed class PlayerDisplay : Component
{
    const float Width = 230;
    const float SignSize = 44;
    readonly Picture imageRank;
    readonly Label textRank;
    readonly Label textRankNumber;
    readonly TwoStepProgressBar bar;
    readonly Label textCurrentNextExperience;
    readonly Label textTotalExperience;

    PlayerDisplay(SceneObject holder)
    {
        var row = Kit.Row(holder, "Rank");
        imageRank = Kit.Picture(row, null, SignSize, SignSize, "Sign");
        var texts = Kit.Column(row, "Texts", 2).Sized(0, share: 1);
        textRank = Kit.Subtitle(texts, text: "", name: "Title");
        textRankNumber = Kit.Note(texts, text: "", name: "Number");
        bar = Kit.Bar(holder);
        textCurrentNextExperience = Kit.Note(holder, text: "", name: "Way");
        textTotalExperience = Kit.Note(holder, text: "", name: "Total");
    }

    public static PlayerDisplay Make(SceneObject parent)
    {
        var holder = Kit.Column(parent, "Career", 6);
        holder.Sized(Width);
        return holder.Add(new PlayerDisplay(holder));
    }

    /// <summary>Lets the player touch it to see his road.</summary>
    public void LeadOn()
    {
        // The arrow joins the row that holds the rank's sign, behind the texts. Each call adds
        // another arrow and another button, so one call per display is enough.
        Kit.Sign(imageRank.Owner.Parent!, Icon.Next, Look.Quiet, 24);
        Owner.Add(new ExperienceProgressButton());
    }

    /// <summary>Tells what the profile knows now.</summary>
    public void Init() => Init(Profile.Instance.ExperiencePoints);

    public void Init(long experience)
    {
        var settings = RuleSetSettings.Instance;
        var rank = settings.GetRankForExperience(experience);
        imageRank.Image = QVHelper.GetRankIcon(rank);
        textRank.Text = RuleSetSettings.GetLocalizedRankTitle(rank);
        textRankNumber.Text = Texts.Of("Rank {rank}", ("rank", rank));
        var fill = settings.GetFillValueForExperience(experience);
        // Both steps of the bar get the same fill, so no gain stands out between them.
        bar.SetBars(fill, fill);
        // Figures count from the start of the present rank, not from zero. If it begins at 1000
        // and the next at 1500, an experience of 1200 reads "200 / 500". A need below 1 for the
        // next rank means that there is none, and MAX stands in place of the second figure.
        var (from, next) = (settings.GetExperiencePointsNeedForRank(rank), settings.GetExperiencePointsNeedForRank(rank + 1));
        textCurrentNextExperience.Text = Texts.Of(
            "{cur} / {max}", ("cur", QVHelper.GetScoreFormat(experience - from)), ("max", next < 1 ? Texts.Of("MAX") : QVHelper.GetScoreFormat(next - from)));
        textTotalExperience.Text = Texts.Of("Total XP: {xp}", ("xp", QVHelper.GetScoreFormat(experience)));
    }
}
