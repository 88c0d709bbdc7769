namespace Mobbi;

/// <summary>
/// Who is next to whom among the sub-scenes, and what each was told. Whatever interrupts a move, every sub-scene hears in turn that it is
/// entered, reached and left, and never two at once that the child is there.
/// </summary>
sealed class SubSceneSequence(int count)
{
    // The one that was last told that the child comes, and whether it was also told that the view has arrived.
    int host = -1;
    bool isReached;

    public int Count => count;

    /// <summary>The one that the view belongs to. A finger that stops a move may change it, and no sub-scene is told.</summary>
    public int Current { get; set; } = -1;

    /// <summary>The one that the latest move has left.</summary>
    public int Previous { get; private set; } = -1;

    /// <summary>Whether the view would only go back to where the child is anyway.</summary>
    public bool IsHost(int index) => index == host;

    /// <summary>The neighbour on the right, or with -1 the one on the left.</summary>
    public int NeighbourOf(int index, int direction) => (index + direction + count) % count;

    /// <summary>Whether a sub-scene is another one or its neighbour.</summary>
    public bool IsSameOrNeighbour(int index, int middle) =>
        index == middle || index == NeighbourOf(middle, 1) || index == NeighbourOf(middle, -1);

    /// <summary>The nearest sub-scene to a place of the view.</summary>
    public int Nearest(float value) => Math.Clamp(value, 0, count - 1).Rounded();

    /// <summary>
    /// The view sets out for another sub-scene. Whoever hosted the child hears that it leaves, the new host that it comes.
    /// </summary>
    public void BeginTransition(int target, Action<int, SceneChangeState> tell)
    {
        if (target == host) return;
        int left = host;
        if (left >= 0)
        {
            Previous = left;
            tell(left, SceneChangeState.Out);
        }
        host = target;
        isReached = false;
        tell(target, SceneChangeState.In);
    }

    /// <summary>The view rests on its sub-scene.</summary>
    /// <returns>False if the sub-scene knew that already.</returns>
    public bool Arrive(Action<int, SceneChangeState> tell)
    {
        if (isReached) return false;
        isReached = true;
        tell(host, SceneChangeState.InComplete);
        return true;
    }
}
