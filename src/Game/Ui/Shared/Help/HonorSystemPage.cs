namespace Quarvel.Corvane.Interface;

/// <summary>How the game judges whether somebody plays his matches to their end.</summary>
public sealed class HonorSystemPage : InstructionsPage
{
    const int Standings = 4;
    const int Shields = 5;

    protected override void WriteText(SceneObject pane) => Write(
        pane, Texts.Of("FAQ/honorsystem_t3", ("value", Standings)), Texts.Of("FAQ/honorsystem_t12", ("maxvalue", Shields)));
}
