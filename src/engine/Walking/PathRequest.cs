namespace Toybox;

/// <summary>Path request of a <see cref="Walker"/>, renewed each time its destination is set.</summary>
sealed class PathRequest
{
    /// <summary>Whether the walker is still waiting for its path.</summary>
    public bool IsPending { get; private set; }

    /// <summary>ID of the latest request, used to discard stale results.</summary>
    public int Id { get; private set; }

    /// <summary>Whether the request is in the queue of the walker's <see cref="WalkArea"/>.</summary>
    public bool IsQueued { get; set; }

    public void Renew()
    {
        IsPending = true;
        Id++;
    }

    /// <summary>Ends the request, because a path has been found or is no longer needed.</summary>
    public void Complete() => IsPending = false;
}
