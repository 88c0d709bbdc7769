namespace Toybox.Playthroughs;

/// <summary>
/// Scene navigator for an activity with sub-scenes, or for a single scene. Leaves the tested scene by tapping the arrows, and passes
/// through the other scenes by starting their transitions directly.
/// </summary>
public class SubSceneNavigator(string scene) : SceneNavigator(scene)
{
    static readonly string[] arrows = ["Right arrow", "Left arrow"];

    public override bool IsInScene => IsAlone || Transitions.currentTransitionIndex == OwnIndex;

    public override string CurrentSceneName => IsAlone ? SceneName : Transitions.sceneNames[Transitions.currentTransitionIndex];

    public override bool HasNeighbours => !IsAlone && Transitions.SceneCount > 1;

    // Transition system of the activity. Exists only if the activity has several sub-scenes.
    static TransitionSystem Transitions => TransitionSystem.Instance!;

    static bool IsAtRest =>
        TransitionSystem.Instance.AliveOrNull() is null or { transitionInProgress: false, loadingScenesInProgress: false };

    // Index of the tested scene in the activity.
    int OwnIndex => Array.IndexOf(Transitions.sceneNames, SceneName);

    // Whether the tested scene is not part of a sequence of sub-scenes.
    bool IsAlone => TransitionSystem.Instance.AliveOrNull() is null || OwnIndex < 0;

    public override bool Owns(SceneObject sceneObject) =>
        IsAlone ? sceneObject.Scene != Scenes.Persistent : sceneObject.Scene.Name == SceneName;

    public override bool IsExit(SceneObject sceneObject) =>
        sceneObject.Name == "Home" || HasNeighbours && (arrows.Contains(sceneObject.Name) || sceneObject.Get<SwipeSurface>() is not null);

    public override void Arrive()
    {
        TrialRun.Step();
        WaitForTransition();
        if (!IsAlone) GoTo(OwnIndex);
    }

    public override bool TryLeave() => arrows.Any(TryLeaveWith);

    public override void ReachNeighbour() => WaitForTransition();

    public override void GoToDistantScene() => GoTo((OwnIndex + Math.Min(2, Transitions.SceneCount - 1)) % Transitions.SceneCount);

    bool TryLeaveWith(string arrow)
    {
        // In some scenes, the first tap on an arrow only moves the camera to another part of the scene.
        const int MaxTaps = 2;
        const float ReactionSeconds = 1.5f;
        for (int taps = 0; taps < MaxTaps && IsInScene; taps++)
            if (TrialRun.TryTap(arrow)) WaitWhileInScene(ReactionSeconds + Transitions.transitionDelay);
        return !IsInScene;
    }

    void GoTo(int index)
    {
        WaitForTransition();
        TrialRun.WaitUntil($"the view has come to {Transitions.sceneNames[index]}", () => Transitions.currentTransitionIndex == index,
            timeout: 90, step: () => StepTowards(index));
    }

    // Moves one step towards the scene with the given index, in the shorter direction, and waits until the transition has ended.
    void StepTowards(int index)
    {
        int count = Transitions.SceneCount;
        int stepsToTheRight = (index - Transitions.currentTransitionIndex + count) % count;
        if (stepsToTheRight <= count / 2) Transitions.StartTransitionRight();
        else Transitions.StartTransitionLeft();
        TrialRun.Simulate(.1f);
        WaitForTransition();
    }

    void WaitWhileInScene(float maxSeconds)
    {
        for (int frame = TrialRun.FramesIn(maxSeconds); frame > 0 && IsInScene; frame--) TrialRun.Step();
    }

    void WaitForTransition() => TrialRun.WaitUntil("the view has come to rest", () => IsAtRest, timeout: 20);
}
