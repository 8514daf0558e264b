namespace Brinewake.Engine.Desktop;

enum WindowState
{
    Normal,
    Maximised,
    FullScreen,
}
