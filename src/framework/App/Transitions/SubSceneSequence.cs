namespace Mobbi;

/// <summary>
/// Tracks which sub-scene the player is in, and notifies sub-scenes of transitions. Each of them is notified in the order In, InComplete,
/// Out, even if transitions are interrupted. The last sub-scene is followed by the first one.
/// </summary>
sealed class SubSceneSequence(SubSceneRow subScenes)
{
    // Index of the sub-scene that was last notified of an incoming transition (In), or -1 if there is none.
    int enteredIndex = -1;

    // Whether the sub-scene at enteredIndex has also been notified that the view has arrived (InComplete).
    bool isTransitionComplete;

    /// <summary>
    /// Index of the sub-scene that is currently in view. If a touch stops a transition, the index may change without a notification.
    /// </summary>
    public int ViewedIndex { get; set; } = -1;

    /// <summary>Index of the sub-scene from which the latest transition started, or -1.</summary>
    public int PreviousIndex { get; private set; } = -1;

    /// <summary>Whether the player is in the sub-scene, so that no transition to it is needed.</summary>
    public bool HasEntered(int index) => index == enteredIndex;

    /// <summary>Returns the index of a sub-scene's neighbour in the ring.</summary>
    /// <param name="direction">1 for the right neighbour, -1 for the left one.</param>
    public int GetNeighbour(int index, int direction) => (index + direction + subScenes.Count) % subScenes.Count;

    /// <summary>Whether two sub-scene indices are equal or neighbours in the ring.</summary>
    public bool IsSameOrNeighbour(int index, int middle) =>
        index == middle || index == GetNeighbour(middle, 1) || index == GetNeighbour(middle, -1);

    /// <summary>Returns the index of the sub-scene nearest to a transition value, which is the position of the view in the row.</summary>
    public int GetNearest(float value) => Math.Clamp(value, 0, subScenes.Count - 1).Rounded();

    /// <summary>Starts a transition: notifies the current sub-scene (Out) and the target sub-scene (In).</summary>
    public void BeginTransition(int target)
    {
        if (target == enteredIndex) return;
        if (enteredIndex >= 0)
        {
            PreviousIndex = enteredIndex;
            subScenes.Notify(enteredIndex, SceneChangeState.Out);
        }
        enteredIndex = target;
        isTransitionComplete = false;
        subScenes.Notify(target, SceneChangeState.In);
    }

    /// <summary>Notifies the current sub-scene that the transition to it has finished.</summary>
    /// <returns>False if the sub-scene has already been notified.</returns>
    public bool TryCompleteTransition()
    {
        if (isTransitionComplete) return false;
        isTransitionComplete = true;
        subScenes.Notify(enteredIndex, SceneChangeState.InComplete);
        return true;
    }
}
