using System.Runtime.CompilerServices;

namespace Brinewake.Engine.Tests;

public sealed class AssetsTests : SceneTest
{
    [Fact]
    public void What_nobody_uses_any_more_leaves_no_name_behind()
    {
        var (held, heldName) = Use("held");
        var leftName = Use("left").Name;
        for (var scene = 0; scene < 2; scene++)
        {
            Host.Assets.ForgetUnused();
            GC.Collect();
        }
        Assert.Equal((true, false), (heldName.IsAlive, leftName.IsAlive));
        GC.KeepAlive(held);
    }

    /// <summary>Apart, so that only the assets hold the name.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    (object? Asset, WeakReference Name) Use(string word)
    {
        var name = $"{word} by a scene";
        var asset = Host.Assets.GetOrMake(name, static () => new object());
        return (word == "held" ? asset : null, new WeakReference(name));
    }
}
