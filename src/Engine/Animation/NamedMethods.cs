using System.Reflection;

namespace Engine.Animation;

/// <summary>Calls the method that a clip names, on the component that has it: of the animated object, or of the nearest above it.</summary>
static class NamedMethods
{
    static readonly Dictionary<(Type, string), Action<Component>?> known = [];

    /// <summary>Whether any kind of component has the method.</summary>
    public static bool Exists(string name) => Types.All.Any(type => type.IsSubclassOf(typeof(Component)) && Find(type, name) is not null);

    public static void Call(SceneObject from, string name)
    {
        for (var thing = from; thing is not null; thing = thing.Parent!)
            foreach (var component in thing.Components)
                if (Find(component.GetType(), name) is { } method)
                {
                    method(component);
                    return;
                }
        throw new ContentException($"a clip calls '{name}', but no component of {from} or above it has that method");
    }

    static Action<Component>? Find(Type type, string name)
    {
        if (known.TryGetValue((type, name), out var method)) return method;
        var found = type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);
        return known[(type, name)] = found is null ? null : component => found.Invoke(component, null);
    }
}
