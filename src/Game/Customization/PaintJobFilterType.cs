namespace Quarvel.Corvane.Customization;

/// <summary>Kinds of paint by what one looks for. The numbers are stored.</summary>
[Flags]
public enum PaintJobFilterType
{
    None = 0,
    UniColor = 2,
    BiColor = 4,
    Special = 8,
    All = UniColor | BiColor | Special,
}
