using System.Reflection;

namespace Game.App;

/// <summary>Copies values between members of the same name. Of a field and a property with that name the property counts.</summary>
public static class ReflectionUtils
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.Instance, Static = BindingFlags.Public | BindingFlags.Static;

    public static void AssignByReflection(object source, object destination) => Assign(source.GetType(), source, Own, destination);

    /// <summary>From the static members of a class.</summary>
    public static void AssignByReflection(Type source, object destination) => Assign(source, null, Static, destination);

    /// <summary>Into fields only.</summary>
    public static void AssignByReflection(Dictionary<string, object> source, object destination)
    {
        foreach (var field in destination.GetType().GetFields(Own))
            if (source.TryGetValue(field.Name, out var value)) field.SetValue(destination, value);
    }

    static void Assign(Type type, object? source, BindingFlags which, object destination)
    {
        foreach (var target in destination.GetType().GetMembers(Own))
        {
            if (target is not (FieldInfo or PropertyInfo)) continue;
            if (type.GetField(target.Name, which) is { } field) Set(target, destination, field.GetValue(source));
            if (type.GetProperty(target.Name, which) is { } property) Set(target, destination, property.GetValue(source));
        }
    }

    static void Set(MemberInfo target, object destination, object? value)
    {
        if (target is FieldInfo field) field.SetValue(destination, value);
        else ((PropertyInfo)target).SetValue(destination, value);
    }
}
