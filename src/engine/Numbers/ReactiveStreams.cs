using R3;

namespace Toybox;

/// <summary>Connects reactive streams to game time, and ends them when their owners are destroyed.</summary>
public static class ReactiveStreams
{
    static readonly GameTimeProvider clock = new();
    static readonly GameFrameProvider frames = new();
    static readonly Dictionary<IDestroyable, CancellationTokenSource> destroyTokens = new(ReferenceEqualityComparer.Instance);
    static readonly List<IDestroyable> destroyedOwners = [];

    /// <summary>
    /// Returns a cancellation token that is cancelled in the frame in which its owner is destroyed. Use
    /// <c>clicks.TakeUntil(this.DestroyToken())</c> to complete a stream, or <c>subscription.RegisterTo(this.DestroyToken())</c> to end a
    /// subscription.
    /// </summary>
    public static CancellationToken GetDestroyToken(this IDestroyable owner)
    {
        if (!owner.IsAlive) return new(canceled: true);
        if (!destroyTokens.TryGetValue(owner, out var source))
        {
            source = new();
            destroyTokens[owner] = source;
        }
        return source.Token;
    }

    internal static void Start()
    {
        ObservableSystem.DefaultTimeProvider = clock;
        ObservableSystem.DefaultFrameProvider = frames;
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => Log.Exception(error));
    }

    internal static void Step()
    {
        clock.Step();
        frames.Step();
    }

    /// <summary>Cancels the tokens of destroyed owners. Called after the destruction of objects at the end of a frame.</summary>
    internal static void CancelDestroyed()
    {
        foreach (var owner in destroyTokens.Keys)
        {
            if (!owner.IsAlive) destroyedOwners.Add(owner);
        }
        foreach (var owner in destroyedOwners)
        {
            if (destroyTokens.Remove(owner, out var source)) Cancel(source);
        }
        destroyedOwners.Clear();
    }

    internal static void Reset()
    {
        CancelDestroyed();
        destroyTokens.Clear();
        clock.Reset();
        frames.Reset();
    }

    static void Cancel(CancellationTokenSource source)
    {
        try { source.Cancel(); }
        catch (Exception error) { Log.Exception(error); }
    }
}
