namespace Mobbi;

/// <summary>
/// Tracks which sub-scene the player is in, and notifies sub-scenes of transitions. Each sub-scene is notified in the order In, InComplete,
/// Out, even if transitions are interrupted. The sub-scenes form a ring: the last one is followed by the first.
/// </summary>
sealed class SubSceneSequence(SubSceneRow subScenes)
{
    // Index of the sub-scene that was last notified of an incoming transition (In), or -1 if there is none.
    int enteredIndex = -1;

    // Whether the sub-scene at enteredIndex has also been notified that the view has arrived (InComplete).
    bool isTransitionComplete;

    /// <summary>
    /// Index of the current sub-scene or, during a transition, of the target sub-scene. If a touch stops a transition, the index may change
    /// without a notification.
    /// </summary>
    public int ViewedIndex { get; set; } = -1;

    /// <summary>Index of the sub-scene where the latest transition started, or -1.</summary>
    public int PreviousIndex { get; private set; } = -1;

    /// <summary>Whether the player is already in the sub-scene or moving to it, so that no new transition is needed.</summary>
    public bool HasEntered(int index) => index == enteredIndex;

    /// <summary>Returns the index of a neighbouring sub-scene. The last and the first sub-scene are neighbours.</summary>
    /// <param name="direction">1 for the right neighbour, -1 for the left one.</param>
    public int GetNeighbour(int index, int direction) => (index + direction + subScenes.Count) % subScenes.Count;

    /// <summary>
    /// Whether two indices refer to the same sub-scene or to neighbours. The last and the first sub-scene are neighbours.
    /// </summary>
    public bool IsSameOrNeighbour(int index, int middle) =>
        index == middle || index == GetNeighbour(middle, 1) || index == GetNeighbour(middle, -1);

    /// <summary>Returns the index of the sub-scene nearest to a transition value, that is, to a position of the view in the row.</summary>
    public int GetNearest(float value) => Math.Clamp(value, 0, subScenes.Count - 1).Rounded();

    /// <summary>Starts a transition: notifies the current sub-scene (Out) and then the target sub-scene (In).</summary>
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

    /// <summary>Notifies the target sub-scene that the transition to it is complete.</summary>
    /// <returns>False if the sub-scene has already been notified.</returns>
    public bool TryCompleteTransition()
    {
        if (isTransitionComplete) return false;
        isTransitionComplete = true;
        subScenes.Notify(enteredIndex, SceneChangeState.InComplete);
        return true;
    }
}
