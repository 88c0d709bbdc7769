namespace Toybox.Playthroughs;

/// <summary>
/// Detects pop-ins: objects that suddenly appear, disappear or move in a sub-scene when a transition to it begins. The player can see the
/// sub-scene while dragging the view, so it must not change at that moment.
/// </summary>
static class PopInDetector
{
    const int MaxTransitionFrames = 1200;
    const int MinTransitionFrames = 60;

    /// <summary>Visits all sub-scenes of an activity in turn, and returns a description of the pop-ins in each.</summary>
    public static List<string> FindPopIns(string activity)
    {
        World.End();
        Preferences.DeleteAll();
        World.Start();
        Scenes.Load(activity);
        World.Simulate(1);
        if (TransitionSystem.Instance.AliveOrNull() is not { } transitions) return [];
        List<string> popIns = [];
        for (int visits = 1; visits < transitions.SceneCount; visits++)
            if (FindPopInsOfNextScene(transitions) is { } scenePopIns) popIns.Add(scenePopIns);
        return popIns;
    }

    // Starts the transition to the next sub-scene. Returns a description of the pop-ins, or null if there are none.
    static string? FindPopInsOfNextScene(TransitionSystem transitions)
    {
        WaitForTransition(transitions);
        int next = (transitions.currentTransitionIndex + 1) % transitions.SceneCount;
        var scene = transitions.transitions[next]!.Object.Scene;
        var before = FindVisibleObjects(scene);
        transitions.StartTransitionRight();
        var changed = FindVisibleObjects(scene);
        changed.SymmetricExceptWith(before);
        return changed.Count > 0 ? $"{scene}: {string.Join(", ", changed)}" : null;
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
    static HashSet<string> FindVisibleObjects(Scene scene)
    {
        var renderers = scene.FindAll<Renderer>().Where(static renderer => renderer.IsActiveAndEnabled && renderer is not ParticleSystem);
        if (scene.MainCamera is not { } camera) return [.. renderers.Select(static renderer => Describe(renderer, renderer.Bounds.Centre))];
        return
        [
            .. from renderer in renderers
               let position = camera.ToViewport(renderer.Bounds.Centre)
               where IsInView(position)
               select Describe(renderer, position),
        ];
    }

    static bool IsInView(Vector3 viewportPosition) => viewportPosition is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };

    static string Describe(Renderer renderer, Vector3 position) => $"{renderer.Name} at {position.AsVector2():F1}";
}
