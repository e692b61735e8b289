using System.Runtime.CompilerServices;

namespace Desktop.Gpu;

/// <summary>
/// What the graphics card holds for things of the game. A copy is made when it is first drawn, anew when the thing has changed, and freed
/// when the thing is gone.
/// </summary>
sealed class Copies<TThing, TCopy>(Func<TThing, int> version, Func<TThing, TCopy> make, Action<TCopy> free) where TThing : class
{
    readonly ConditionalWeakTable<TThing, Holder> all = [];

    public TCopy Of(TThing thing)
    {
        if (all.TryGetValue(thing, out var holder))
        {
            if (holder.Version == version(thing)) return holder.Copy;
            Free(thing, holder);
        }
        holder = new(make(thing), version(thing), free);
        all.Add(thing, holder);
        return holder.Copy;
    }

    /// <summary>Frees all copies. Each is made again when it is next drawn.</summary>
    public void FreeAll()
    {
        foreach (var (thing, holder) in all.ToList()) Free(thing, holder);
    }

    void Free(TThing thing, Holder holder)
    {
        all.Remove(thing);
        GC.SuppressFinalize(holder);
        free(holder.Copy);
    }

    sealed class Holder(TCopy copy, int version, Action<TCopy> free)
    {
        public TCopy Copy => copy;
        public int Version => version;

        /// <summary>The garbage collector has its own thread, and only the window's may talk to the graphics card.</summary>
        ~Holder() => Waste.Throw(() => free(copy));
    }
}
