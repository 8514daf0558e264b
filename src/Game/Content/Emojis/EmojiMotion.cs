namespace Quarvel.Corvane;

/// <summary>Lets an emoji move for a moment, and again some seconds later.</summary>
public sealed class EmojiMotion : Component
{
    const double Lasts = 1.2;
    const double Rests = 2.4;
    Picture picture = null!;
    string name = null!;
    float size;
    double began;

    /// <summary>Shows an emoji with this side, which moves if its kind does; nothing for a name that is no emoji's.</summary>
    public static void Show(Picture picture, string name, float size)
    {
        picture.Image = Emojis.Get(name, size);
        picture.On = picture.Image is not null;
        var motion = picture.Owner.GetOrAdd<EmojiMotion>();
        (motion.picture, motion.name, motion.size, motion.began) = (picture, name, size, Host.Current.Clock.Time.TotalSeconds);
        motion.On = Emojis.Moves(name);
    }

    protected override void Frame()
    {
        var time = (Host.Current.Clock.Time.TotalSeconds - began) % (Lasts + Rests);
        picture.Image = Emojis.GetMoment(name, size, time < Lasts ? (int)(time / Lasts * EmojiPainter.Moments) : 0);
    }
}
