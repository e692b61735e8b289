namespace Forge;

/// <summary>Finds the commands, recipes, checks and figures, so that no list has to name them.</summary>
static class Discovery
{
    /// <summary>One of each class of a kind in this program.</summary>
    public static IEnumerable<T> All<T>() =>
        from type in typeof(Discovery).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(T)) && !type.IsAbstract
        select (T)Activator.CreateInstance(type)!;
}
