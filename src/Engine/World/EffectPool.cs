namespace Brinewake.Engine;

/// <summary>Lends effects out and takes them back after a while, so that a salvo makes nothing new.</summary>
public sealed class EffectPool : Component
{
    public static readonly TimeSpan Loan = TimeSpan.FromSeconds(10);
    readonly Dictionary<ObjectTemplate, Stack<SceneObject>> resting = [];
    readonly Queue<(TimeSpan Due, ObjectTemplate Template, SceneObject Effect)> lent = new();

    /// <summary>An effect below this parent, switched on; it goes back by itself.</summary>
    public SceneObject Lend(ObjectTemplate template, SceneObject parent)
    {
        SceneObject? effect = null;
        if (resting.TryGetValue(template, out var free))
        {
            while (free.Count > 0 && effect.Alive() is null)
                effect = free.Pop();
        }
        effect = effect.Alive() ?? template.Make(Owner, active: false);
        effect.SetParent(parent);
        effect.Active = true;
        lent.Enqueue((Host.Current.Clock.Time + Loan, template, effect));
        return effect;
    }

    protected override void Frame()
    {
        while (lent.TryPeek(out var next) && next.Due <= Host.Current.Clock.Time)
        {
            lent.Dequeue();
            if (next.Effect.IsDestroyed)
                continue;
            next.Effect.Active = false;
            next.Effect.SetParent(Owner);
            if (!resting.TryGetValue(next.Template, out var free))
                resting[next.Template] = free = new Stack<SceneObject>();
            free.Push(next.Effect);
        }
    }
}
