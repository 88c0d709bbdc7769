namespace Toybox;

/// <summary>Cancellation tokens that are cancelled when their owners are destroyed, to end reactive streams.</summary>
public static class DestroyTokens
{
    static readonly Dictionary<IDestroyable, CancellationTokenSource> sources = new(ReferenceEqualityComparer.Instance);
    static readonly List<IDestroyable> destroyedOwners = [];

    /// <summary>
    /// Returns a token that is cancelled in the frame in which its owner is destroyed. Use <c>clicks.TakeUntil(this.GetDestroyToken())</c>
    /// to complete a stream, or <c>subscription.RegisterTo(this.GetDestroyToken())</c> to end a subscription.
    /// </summary>
    public static CancellationToken GetDestroyToken(this IDestroyable owner)
    {
        if (!owner.IsAlive) return new(canceled: true);
        if (!sources.TryGetValue(owner, out var source))
        {
            source = new();
            sources[owner] = source;
        }
        return source.Token;
    }

    /// <summary>Cancels the tokens of destroyed owners. Called after the destruction of objects at the end of a frame.</summary>
    internal static void CancelDestroyed()
    {
        foreach (var owner in sources.Keys)
            if (!owner.IsAlive) destroyedOwners.Add(owner);
        foreach (var owner in destroyedOwners)
            if (sources.Remove(owner, out var source)) Cancel(source);
        destroyedOwners.Clear();
    }

    internal static void Reset()
    {
        CancelDestroyed();
        sources.Clear();
    }

    static void Cancel(CancellationTokenSource source)
    {
        try { source.Cancel(); }
        catch (Exception error) { Log.Exception(error); }
    }
}
