namespace Brinewake.Engine.Testing;

/// <summary>Base of every test that needs a scene.</summary>
public abstract class SceneTest
{
}
