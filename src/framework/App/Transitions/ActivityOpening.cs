namespace Mobbi;

/// <summary>
/// Startup sequence of an activity: loads the first sub-scene and its neighbours, and notifies the first sub-scene once it is visible to
/// the player.
/// </summary>
sealed class ActivityOpening(TransitionSystem transitionSystem, SubSceneStreaming streaming, SubSceneSequence sequence)
{
    /// <summary>Whether the startup sequence is still running. It ends when the view has arrived at the first sub-scene.</summary>
    public bool IsRunning { get; private set; } = true;

    // Whether the view is at rest in the first sub-scene, and the player can see it.
    bool CanComplete => !transitionSystem.transitionInProgress && Time.Scale != 0 && !SceneLoader.Instance.IsAlive();

    /// <summary>Coroutine for the startup sequence. Ends early if none of the sub-scenes can be loaded.</summary>
    public IEnumerator<Wait> InitLoadRoutine(int initSceneIndex)
    {
        transitionSystem.transitionInProgress = true;
        yield return Wait.For(streaming.ViewFirstAvailable(initSceneIndex));
        if (transitionSystem.ViewedSubScene is null)
        {
            End();
            transitionSystem.transitionInProgress = false;
            yield break;
        }
        var loading = streaming.LoadAround(sequence.ViewedIndex);
        // When the view arrives, characters greet the player, which must not happen behind the loading screen.
        while (SceneLoader.CoversScreen) yield return Wait.NextFrame;
        transitionSystem.EnterFirstScene();
        yield return Wait.For(loading);
        while (!CanComplete) yield return Wait.NextFrame;
        if (IsRunning) Complete();
    }

    void Complete()
    {
        End();
        sequence.TryCompleteTransition();
    }

    /// <summary>
    /// Ends the startup sequence without notifying the first sub-scene, because the player has already moved on to another one.
    /// </summary>
    public void End() => IsRunning = false;
}
