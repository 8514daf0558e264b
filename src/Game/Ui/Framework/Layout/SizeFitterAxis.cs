namespace Quarvel.Corvane.Interface;

public enum SizeFitterAxis
{
    Width = 0,
    Height = 1,
}
