using System.Runtime.CompilerServices;

namespace Game.Qa;

/// <summary>A page of the debug console. Its public properties are controls, its public methods without arguments buttons.</summary>
public abstract class SROptionsBase
{
    /// <summary>With the page and the property's name.</summary>
    public event Action<object, string>? PropertyChanged;

    public void OnPropertyChanged(string propertyName) => PropertyChanged?.Invoke(this, propertyName);

    protected void Store<T>(ref T place, T value, [CallerMemberName] string propertyName = "")
    {
        place = value;
        OnPropertyChanged(propertyName);
    }

    protected static void Print(string text) => Log.Write("QA", text);

    public sealed class CategoryAttribute(string category) : Attribute
    {
        public string Category => category;
    }

    public sealed class DisplayNameAttribute(string name) : Attribute
    {
        public string Name => name;
    }

    public sealed class IncrementAttribute(double increment) : Attribute
    {
        public double Increment => increment;
    }

    public sealed class NumberRangeAttribute(double min, double max) : Attribute
    {
        public double Min => min;
        public double Max => max;
    }

    /// <summary>Within a category the lower comes first.</summary>
    public sealed class SortAttribute(int sortPriority) : Attribute
    {
        public int SortPriority => sortPriority;
    }
}
