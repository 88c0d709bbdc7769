namespace Toybox;

/// <summary>Request of a <see cref="Walker"/> for a path to its destination. It is renewed each time the destination is set.</summary>
sealed class PathRequest
{
    /// <summary>Whether the path has not been found yet.</summary>
    public bool IsPending { get; private set; }

    /// <summary>ID of the latest request, used to discard stale results.</summary>
    public int Id { get; private set; }

    /// <summary>Whether the walker is in the queue of its walk area, which processes the request.</summary>
    public bool IsQueued { get; set; }

    public void Renew()
    {
        IsPending = true;
        Id++;
    }

    /// <summary>Ends the request, because a path has been found or is no longer needed.</summary>
    public void Complete() => IsPending = false;
}
