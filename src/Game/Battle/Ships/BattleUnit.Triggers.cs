namespace Quarvel.Corvane;

public abstract partial class BattleUnit
{
    protected const string Left = "TurretsLeft";
    protected const string Right = "TurretsRight";
    protected static readonly string[] Turning = ["Trigger_right", "Trigger_left"];
    static readonly string[] oceanSinking = ["Sink1", "Sink2", "Sink3", "Sink4", "Sink5"];

    /// <summary>What the ship does while it waits; one is fired now and then.</summary>
    public abstract string[] AnimationTriggers { get; }

    public virtual string[] AnimationSinkTriggers =>
        FleetType == FleetType.Spanish ? ["Trigger_sink1", "Trigger_sink2"] : ["Trigger_Sink_1", "Trigger_Sink_2"];

    public virtual string[] AnimationOceanSinkTriggers => oceanSinking;
}
