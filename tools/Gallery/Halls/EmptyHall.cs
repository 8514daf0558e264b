/*
 * Registers a scene made in code and loads it. Room.Build leaves the root of its screens in Wall,
 * where the halls hang what they show; Wall is null until the first room is built, and each new
 * room replaces it.
 */
namespace Brinewake.Gallery.Halls;

/// <summary>Nothing but the usual backdrop, an interface and its windows.</summary>
public abstract class EmptyHall : Hall
{
    const string Scene = "Gallery";

    private protected static SceneObject Wall { get; private set; } = null!;

    internal override IEnumerator<Wait> Enter()
    {
        Host.Current.Scenes.Register(Scene, static () => new SceneObject("Interface").Add(new Room()));
        yield return Load(Scene);
    }

    sealed class Room : InterfaceManager
    {
        protected override void Build()
        {
            Kit.Backdrop(Screens);
            Wall = Screens;
        }
    }
}
