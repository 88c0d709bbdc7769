namespace Toybox.Playthroughs;

/// <summary>
/// Test that finds objects which appear, disappear or move in a sub-scene when a transition to it begins. The player can see a sub-scene
/// while dragging the view, so it must not change at that moment.
/// </summary>
static class EntryChangeDetector
{
    const int MaxTransitionFrames = 1200;
    const int MinTransitionFrames = 60;

    /// <summary>Visits all sub-scenes of an activity in turn, and returns the changed objects of each.</summary>
    public static List<string> Find(string activity)
    {
        World.End();
        Preferences.DeleteAll();
        World.Start();
        Scenes.Load(activity);
        World.Simulate(1);
        List<string> changes = [];
        for (int visits = 1; TransitionSystem.Instance.AliveOrNull() is { } transitions && visits < transitions.SceneCount; visits++)
        {
            WaitForTransition(transitions);
            int next = (transitions.currentTransitionIndex + 1) % transitions.SceneCount;
            var scene = transitions.transitions[next]!.Object.Scene;
            var before = FindVisibleObjects(scene);
            transitions.StartTransitionRight();
            var changed = FindVisibleObjects(scene);
            changed.SymmetricExceptWith(before);
            if (changed.Count > 0) changes.Add($"{scene}: {string.Join(", ", changed)}");
        }
        return changes;
    }

    static void WaitForTransition(TransitionSystem transitions)
    {
        for (int frame = 0; frame < MaxTransitionFrames; frame++)
        {
            bool isMoving = transitions.transitionInProgress || transitions.loadingScenesInProgress;
            if (frame >= MinTransitionFrames && !isMoving) return;
            World.Step();
        }
        throw new PlaythroughException($"The transition in {transitions.Object.Scene} does not end.");
    }

    // Returns the names and screen positions of all visible objects in a scene.
    static HashSet<string> FindVisibleObjects(Scene scene) =>
        [.. from renderer in scene.FindAll<Renderer>()
            where renderer.IsActiveAndEnabled && renderer is not ParticleSystem
            let position = scene.MainCamera?.ToViewport(renderer.Bounds.Centre) ?? renderer.Bounds.Centre
            where scene.MainCamera is null || position is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }
            select $"{renderer.Name} at {position.AsVector2():F1}"];
}
