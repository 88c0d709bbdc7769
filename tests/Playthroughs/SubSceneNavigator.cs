namespace Toybox.Playthroughs;

/// <summary>
/// Scene navigator for an activity with sub-scenes, or for a single scene. Leaves the tested scene by tapping the arrows, and passes
/// through the other scenes by starting their transitions directly.
/// </summary>
public class SubSceneNavigator(string scene) : SceneNavigator(scene)
{
    const int MaxTapsPerArrow = 2;

    static readonly string[] arrows = ["Right arrow", "Left arrow"];

    public override bool IsInScene => IsAlone || Row!.currentTransitionIndex == OwnIndex;

    public override string CurrentScene => IsAlone ? SceneName : Row!.sceneNames[Row.currentTransitionIndex];

    public override bool HasNeighbours => !IsAlone && Row!.SceneCount > 1;

    static TransitionSystem? Row => TransitionSystem.Instance.AliveOrNull();

    static bool IsAtRest => Row is null or { transitionInProgress: false, loadingScenesInProgress: false };

    // Index of the tested scene in the activity, or -1 for a single scene.
    int OwnIndex => Row is null ? -1 : Array.IndexOf(Row.sceneNames, SceneName);

    bool IsAlone => OwnIndex < 0;

    public override bool Owns(SceneObject sceneObject) =>
        IsAlone ? sceneObject.Scene != Scenes.Persistent : sceneObject.Scene.Name == SceneName;

    public override bool IsExit(SceneObject sceneObject) =>
        sceneObject.Name == "Home" || HasNeighbours && (arrows.Contains(sceneObject.Name) || sceneObject.Get<SwipeSurface>() is not null);

    public override void Arrive()
    {
        TrialRun.Step();
        GoTo(OwnIndex);
    }

    public override bool TryLeave()
    {
        // In some scenes, the first tap on an arrow only moves the camera to another part of the scene, so each arrow is tapped twice.
        foreach (string arrow in arrows)
            for (int taps = 0; taps < MaxTapsPerArrow && IsInScene; taps++)
                if (TrialRun.TryTap(arrow)) WaitWhileInScene(1.5f + Row!.transitionDelay);
        return !IsInScene;
    }

    public override void ReachNeighbour() => WaitForTransition();

    public override void GoToDistantScene() => GoTo((OwnIndex + Math.Min(2, Row!.SceneCount - 1)) % Row.SceneCount);

    void GoTo(int index)
    {
        WaitForTransition();
        if (index < 0) return;
        TrialRun.WaitUntil($"the view has come to {Row!.sceneNames[index]}", () => Row.currentTransitionIndex == index, 90, step: () =>
        {
            int count = Row.SceneCount;
            int stepsToTheRight = (index - Row.currentTransitionIndex + count) % count;
            if (stepsToTheRight <= count / 2) Row.StartTransitionRight();
            else Row.StartTransitionLeft();
            TrialRun.Simulate(.1f);
            WaitForTransition();
        });
    }

    void WaitWhileInScene(float maxSeconds)
    {
        for (int frame = TrialRun.FramesIn(maxSeconds); frame > 0 && IsInScene; frame--) TrialRun.Step();
    }

    void WaitForTransition() => TrialRun.WaitUntil("the view has come to rest", () => IsAtRest, 20);
}
