namespace Brinewake.Server;

/// <summary>Makes one object of each class that derives from a type, so that nobody keeps a list of them.</summary>
static class FoundClasses
{
    public static IEnumerable<T> Make<T>(IServiceProvider services) => typeof(T).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract)
        .Select(type => (T)ActivatorUtilities.CreateInstance(services, type));
}
