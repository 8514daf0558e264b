namespace Quarvel.Corvane;

/// <summary>How the states of honor are called and look.</summary>
public static class HonorLooks
{
    public const string ColorTagHonorable = "<color=#E9DC68>";
    public const string ColorTagDishonorable = "<color=#FF0000>";
    public const string ColorTagEvaluating = "<color=#FFFFFF>";

    extension(Honor)
    {
        public static void SetHonorStateLocalization(HonorState state, Label title)
        {
            if (Enum.IsDefined(state))
                (title.Text, title.Tint) = (Texts.Of(TermOf(state)), ColorOf(state));
        }

        public static void SetHonorStateIcon(HonorState state, Picture icon)
        {
            if (Enum.IsDefined(state))
                (icon.Image, icon.Tint) = (Host.Current.Assets.Load<Image>(HonorContent.KeyOf(state)), ColorOf(state));
        }

        public static string GetLocalizedColoredHonor(HonorState state) =>
            TagOf(state) + Texts.Of(TermOf(state)) + ColorPalette.UITagOffColor;

        public static string GetLocalizedEvaluationCurrentHonor(HonorState currentState) =>
            Texts.Of("Social/current honor: {honor}", ("honor", new RichText(Honor.GetLocalizedColoredHonor(currentState))));
    }

    internal static string TermOf(HonorState state) => "Social/" + state switch
    {
        HonorState.MostHonorable => "title_mosthonorable",
        HonorState.Honorable => "title_honorable",
        HonorState.Undefined => "title_evaluatinghonor",
        HonorState.Dishonorable => "title_dishonorable",
        HonorState.MostDishonorable => "title_mostdishonorable",
        _ => throw new ArgumentOutOfRangeException(nameof(state)),
    };

    static string TagOf(HonorState state) =>
        state > HonorState.Undefined ? ColorTagHonorable : state < HonorState.Undefined ? ColorTagDishonorable : ColorTagEvaluating;

    static Rgba ColorOf(HonorState state) =>
        state > HonorState.Undefined ? ColorPalette.Green : state < HonorState.Undefined ? ColorPalette.Red : Rgba.White;
}
