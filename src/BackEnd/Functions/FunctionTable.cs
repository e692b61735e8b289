using System.Reflection;

namespace BackEnd;

/// <summary>Finds the named functions and calls them with the arguments that came.</summary>
static class FunctionTable
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    static readonly Dictionary<string, MethodInfo> functions = typeof(AccountFunctions).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(AccountFunctions)))
        .SelectMany(type => type.GetMethods(Own)).ToDictionary(method => method.Name);

    public static IEnumerable<string> Names => functions.Keys.Order(StringComparer.Ordinal);

    /// <summary>The keys of a function's arguments, with those that may be left out in brackets.</summary>
    public static string Describe(string name) =>
        string.Join(" ",
            functions[name].GetParameters().Select(parameter => parameter.HasDefaultValue ? $"[{parameter.Name}]" : parameter.Name));

    public static object? Call(Account account, string name, Asked arguments)
    {
        if (!functions.TryGetValue(name, out var method)) throw new Refusal(ServiceError.UnknownFunction, $"there is no function '{name}'");
        var values = method.GetParameters().Select(parameter => Value(parameter, arguments)).ToArray();
        var target = (AccountFunctions)Activator.CreateInstance(method.DeclaringType!)!;
        target.Account = account;
        return method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, values, null);
    }

    static object? Value(ParameterInfo parameter, Asked arguments) =>
        parameter.HasDefaultValue && !arguments.Has(parameter.Name!)
            ? parameter.DefaultValue
            : arguments.Get(parameter.Name!, parameter.ParameterType);
}
