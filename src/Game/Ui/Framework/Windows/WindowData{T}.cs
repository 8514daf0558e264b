namespace Quarvel.Corvane.Interface;

/// <summary>A request that knows its window's type.</summary>
sealed class WindowData<T>(object? arguments) : WindowData(arguments) where T : Window, new()
{
    public override Type WindowType => typeof(T);
    internal override Window WindowIn(WindowManager manager) => manager.Find<T>();
}
