namespace Quarvel.Corvane.Interface;

/// <summary>A panel that shows one of its navigation pages.</summary>
public interface IPageHolder
{
    NavigationPage? CurrentPage { get; set; }
}
