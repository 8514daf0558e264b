namespace Quarvel.Corvane.Interface;

/// <summary>Gives tooltips the look of the game, and switches them off and on.</summary>
public sealed class TooltipManagerExtension : Component
{
    static TooltipManagerExtension? _instance;

    public static TooltipManagerExtension? Instance => _instance.Alive();

    public void EnableTooltips() => Tooltip.Build = Kit.Bubble;
    public void DisableTooltips() => Tooltip.Build = null;

    protected override void Created()
    {
        _instance = this;
        EnableTooltips();
    }
}
