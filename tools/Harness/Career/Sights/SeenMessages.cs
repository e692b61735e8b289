using System.Runtime.CompilerServices;

namespace Game.Testing;

/// <summary>Counts the kinds of message that the tireless player has been shown.</summary>
public sealed class SeenMessages
{
    /// <summary>Nothing in a career sends these: they are no candidates of the scheduler, or wait for what is never written.</summary>
    static readonly Type[] asleep =
    [
        typeof(Message_BUY), typeof(Message_FACEBOOK_LIKE), typeof(Message_GIRLFRIEND_ANGRY), typeof(Message_GIRLFRIEND_BREAK),
        typeof(Message_GIRLFRIEND_FAIL), typeof(Message_RATESTORE), typeof(Message_REPAIRLUXURY), typeof(Message_SKILLS),
        typeof(Message_SKILLS_FIRST_TIME_WARNING), typeof(Message_TRAP), typeof(Messages_SPONSOR_LOST),
    ];

    readonly Dictionary<Type, int> times = [];
    Widget? last;

    public IEnumerable<string> Came => from kind in times orderby kind.Key.Name select $"{NameOf(kind.Key)} {kind.Value}";

    /// <summary>Those that can come in a career, and have not.</summary>
    public IEnumerable<string> Missing =>
        from kind in typeof(Message_Base).Assembly.GetTypes()
        where kind.IsSubclassOf(typeof(Message_Base)) && !kind.IsAbstract && !asleep.Contains(kind) && !times.ContainsKey(kind)
        orderby kind.Name
        select NameOf(kind);

    internal bool HasCome<TKind>() where TKind : Message_Base => times.ContainsKey(typeof(TKind));

    static string NameOf(Type kind) => kind.Name[(kind.Name.IndexOf('_') + 1)..];

    internal void Note(List<Widget> view)
    {
        var front = view.FindLast(widget => KindOf(widget) is not null);
        if (front is null || front == last) return;
        last = front;
        times[KindOf(front)!] = times.GetValueOrDefault(KindOf(front)!) + 1;
    }

    /// <summary>A popup belongs to the message that listens to its buttons.</summary>
    static Type? KindOf(Widget widget) =>
        widget.GetOrNone<DilemmaPanelConfigurer>() is not null ? typeof(Message_DILEMMA)
        : widget.GetOrNone<GenericPopupConfigurer>() is { } popup ? (ConfigOf(popup).GetButtonAction()?.Target as Message_Base)?.GetType()
        : null;

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "mPopupConfig")]
    static extern ref PopUpConfig ConfigOf(GenericPopupConfigurer popup);
}
