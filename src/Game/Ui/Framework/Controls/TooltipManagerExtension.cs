namespace Quarvel.Corvane.Interface;

/// <summary>Gives tooltips the look of the game, and switches them off and on.</summary>
public sealed class TooltipManagerExtension : Component
{
    static TooltipManagerExtension? instance;

    public static TooltipManagerExtension? Instance => instance.Alive();

    public void EnableTooltips() => Tooltip.Build = Kit.Bubble;
    public void DisableTooltips() => Tooltip.Build = null;

    protected override void Created()
    {
        instance = this;
        EnableTooltips();
    }
}
