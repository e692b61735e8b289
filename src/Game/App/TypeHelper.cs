using System.Reflection;

namespace Game.App;

/// <summary>
/// Finds a class by its full name: in the game, in everything that is loaded, or in the library that the name begins with.
/// </summary>
public static class TypeHelper
{
    public static Type? GetType(string TypeName)
    {
        Assembly[] assemblies = [typeof(TypeHelper).Assembly, .. AppDomain.CurrentDomain.GetAssemblies()];
        var known = assemblies.Select(assembly => assembly.GetType(TypeName)).FirstOrDefault(type => type is not null);
        if (known is not null || !TypeName.Contains('.')) return known;
        try { return Assembly.Load(TypeName.Split('.')[0]).GetType(TypeName); }
        catch (Exception error) when (error is IOException or BadImageFormatException) { return null; }
    }
}
