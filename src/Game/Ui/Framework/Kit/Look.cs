using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Colours, type, space and motion of the whole interface. Whoever needs another value changes it here, for everybody.</summary>
public static class Look
{
    public static readonly Rgba Text = Rgba.White;
    public static readonly Rgba Quiet = Rgba.Parse("#9DB4C8");
    public static readonly Rgba Foam = Rgba.Parse("#7FD4E8");
    public static readonly Rgba Action = Rgba.Parse("#E8760C");
    public static readonly Rgba Go = Rgba.Parse("#16A026");
    public static readonly Rgba Alarm = Rgba.Parse("#E2362E");

    /// <summary>Alarm as a colour of small letters.</summary>
    public static readonly Rgba Warning = Rgba.Parse("#FF7D6B");
    public static readonly Rgba Gold = Rgba.Parse("#D4AF37");

    /// <summary>What has just been won.</summary>
    public static readonly Rgba Gain = Rgba.Parse("#FFD65A");
    public static readonly Rgba Ink = Rgba.Parse("#090F1D");
    public static readonly Rgba Line = Rgba.Parse("#2E5A7E");
    public static readonly Rgba Steel = Rgba.Parse("#3F7BA6");

    /// <summary>What lies over the screen while a window asks for attention.</summary>
    public static readonly Rgba Dim = Rgba.Parse("#040914BF");

    public static readonly TextStyle Display = new(Font.CondensedExtraBold, 72) { Spacing = 0.02f, LineHeight = 1.05f, Capitals = true };
    public static readonly TextStyle Title = new(Font.CondensedExtraBold, 36) { LineHeight = 1.1f, Capitals = true };
    public static readonly TextStyle Subtitle = new(Font.CondensedBold, 25) { LineHeight = 1.2f };
    public static readonly TextStyle Control = new(Font.CondensedBold, 25) { Spacing = 0.05f, LineHeight = 1.1f, Capitals = true };
    public static readonly TextStyle Primary = Control with { Size = 32 };
    public static readonly TextStyle Body = new(Font.Regular, 20) { LineHeight = 1.4f };
    public static readonly TextStyle Caption = new(Font.CondensedBold, 15) { Spacing = 0.1f, LineHeight = 1.3f, Capitals = true };
    public static readonly TextStyle Note = new(Font.SemiBold, 15) { LineHeight = 1.35f };
    public static readonly TextStyle Figure = new(Font.CondensedSemiBold, 25) { LineHeight = 1.2f };
    public static readonly TextStyle BigFigure = new(Font.CondensedSemiBold, 46) { LineHeight = 1.1f };

    /// <summary>Between the screen's edge and what stands on it.</summary>
    public const float Margin = 20;
    public const float Gap = 12;
    public const float ButtonHeight = 60;
    public const float PrimaryHeight = 72;

    /// <summary>The least height of what a finger shall meet.</summary>
    public const float TouchHeight = 54;
    public const float IconSize = 30;

    /// <summary>Seconds in which a control gives way to the finger, and in which a panel comes and goes.</summary>
    public const float Press = 0.1f;
    public const float Move = 0.35f;

    public static readonly Vector4 CardPadding = new(Margin, Margin, Margin, Margin);
}
