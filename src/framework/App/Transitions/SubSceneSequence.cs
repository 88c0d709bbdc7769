namespace Mobbi;

/// <summary>
/// Ring of sub-scenes that tracks which one the player is in. However transitions are interrupted, each sub-scene is notified in the order
/// In, InComplete, Out, and only one at a time hosts the player.
/// </summary>
sealed class SubSceneSequence(int count)
{
    // Index of the sub-scene that was last notified with In, or -1.
    int host = -1;

    // Whether the host has also been notified with InComplete.
    bool isReached;

    public int Count => count;

    /// <summary>
    /// Index of the sub-scene that the view belongs to. If a touch stops a transition, this may change without a notification.
    /// </summary>
    public int Current { get; set; } = -1;

    /// <summary>Index of the sub-scene that the latest transition has left, or -1.</summary>
    public int Previous { get; private set; } = -1;

    /// <summary>Whether a sub-scene currently hosts the player, so that no transition to it is needed.</summary>
    public bool IsHost(int index) => index == host;

    /// <summary>Returns the index of the right neighbour (1) or the left one (-1).</summary>
    public int GetNeighbour(int index, int direction) => (index + direction + count) % count;

    /// <summary>Whether two indices are equal or neighbours in the ring.</summary>
    public bool IsSameOrNeighbour(int index, int middle) =>
        index == middle || index == GetNeighbour(middle, 1) || index == GetNeighbour(middle, -1);

    /// <summary>Returns the index of the sub-scene nearest to a transition value.</summary>
    public int GetNearest(float value) => Math.Clamp(value, 0, count - 1).Rounded();

    /// <summary>Starts a transition. Notifies the current host that the player leaves, and the new one that the player enters.</summary>
    /// <param name="notify">Notifies the sub-scene with the given index.</param>
    public void BeginTransition(int target, Action<int, SceneChangeState> notify)
    {
        if (target == host) return;
        int previousHost = host;
        if (previousHost >= 0)
        {
            Previous = previousHost;
            notify(previousHost, SceneChangeState.Out);
        }
        host = target;
        isReached = false;
        notify(target, SceneChangeState.In);
    }

    /// <summary>Notifies the current host that the view has arrived.</summary>
    /// <returns>False if the host has already been notified.</returns>
    public bool Arrive(Action<int, SceneChangeState> notify)
    {
        if (isReached) return false;
        isReached = true;
        notify(host, SceneChangeState.InComplete);
        return true;
    }
}
