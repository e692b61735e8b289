using System.Reflection;
using static Game.Qa.SROptionsBase;

namespace Game.Qa;

/// <summary>A property or a method of a page, as its marks describe it. A category on the page's class holds for all its members.</summary>
sealed record ConsoleOption(SROptionsBase Page, MemberInfo Member)
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    public string Label => Mark<DisplayNameAttribute>()?.Name ?? Member.Name;
    public string Category => (Mark<CategoryAttribute>() ?? Page.GetType().GetCustomAttribute<CategoryAttribute>())?.Category ?? "Default";
    public int SortPriority => Mark<SortAttribute>()?.SortPriority ?? 0;
    public bool IsButton => Member is MethodInfo;

    public object Value
    {
        get => ((PropertyInfo)Member).GetValue(Page)!;
        set => ((PropertyInfo)Member).SetValue(Page, value);
    }

    public static IEnumerable<ConsoleOption> AllOf(SROptionsBase page)
    {
        var buttons = page.GetType().GetMethods(Own).Where(method => !method.IsSpecialName && method.GetParameters().Length == 0);
        return page.GetType().GetProperties(Own).Concat<MemberInfo>(buttons).Select(member => new ConsoleOption(page, member));
    }

    public void Press() => ((MethodInfo)Member).CreateDelegate<Action>(Page)();

    /// <summary>To the next or the former number or choice. Choices go round.</summary>
    public void Step(int direction)
    {
        if (Value is int number)
        {
            var range = Mark<NumberRangeAttribute>() ?? new(int.MinValue, int.MaxValue);
            Value = (int)Math.Clamp(number + direction * (Mark<IncrementAttribute>()?.Increment ?? 1), range.Min, range.Max);
            return;
        }
        var choices = Enum.GetValues(Value.GetType());
        Value = choices.GetValue((Array.IndexOf(choices, Value) + direction + choices.Length) % choices.Length)!;
    }

    T? Mark<T>() where T : Attribute => Member.GetCustomAttribute<T>();
}
