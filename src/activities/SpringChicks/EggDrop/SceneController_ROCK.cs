namespace Mobbi.SpringToLife;

/// <summary>
/// An egg comes down through the treetops, while the child tips the trees. In the nest it hatches, and behind a curtain another way down is
/// made ready.
/// </summary>
public sealed class SceneController_ROCK : AbstractSceneController<SceneController_ROCK>
{
    const float CameraTime = 1;

    /// <summary>Played in this order first, and then in any.</summary>
    public LevelController[] levels = [];

    public CurtainTransition dreamTransition = null!;

    /// <summary>Seconds in which the curtain closes, and opens again.</summary>
    public float dreamTransitionDuration = 2;

    int currentLevel;
    bool firstCycleCompleted;
    bool transitionOnEntry;

    public LevelController Level => levels[currentLevel];

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        Prepare();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (!transitionOnEntry)
        {
            Level.egg.Release();
            return;
        }
        transitionOnEntry = false;
        Run(TransitionAndChangeLevel());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Level.egg.Halt();
    }

    public override void HandleTimeOut() => Level.WobbleCurrentTree();

    /// <summary>The chick is out. A child who has left before finds the next level on the way back.</summary>
    public void HandleEggLandedInNest() => Run(TransitionAndChangeLevel());

    /// <summary>The opening view, whatever the camera was about to show.</summary>
    public Tweener MoveCameraToLevel(LevelController level) => MoveCamera(level.targetToCameraPointPairs[0].CameraPoint);

    public Tweener MoveCamera(CameraPose view) => SubSceneSession.Of(this).Camera.MoveTo(view, CameraTime).Eased(Ease.OutQuad);

    protected override void Prepare()
    {
        firstCycleCompleted = false;
        foreach (var level in levels) level.Object.IsActive = level == Level;
        transitionOnEntry |= Level.egg.HasLanded;
        Level.ResetEgg();
        Level.ResetTargetObjectColliders();
        SubSceneSession.Of(this).Camera.Pose = Level.targetToCameraPointPairs[0].CameraPoint;
    }

    IEnumerator<Wait> TransitionAndChangeLevel()
    {
        Sound.FadeOut(SFX.rem_kids_cheer, 1);
        Sound.Play(SFX.stl_cloud_transition);
        dreamTransition.Close(dreamTransitionDuration);
        yield return Wait.Seconds(dreamTransitionDuration);
        Level.ResetEgg();
        Level.ResetTargetObjectColliders();
        Level.Object.IsActive = false;
        ChooseNextLevel();
        // Whoever has left finds it on the way back.
        if (!IsActiveScene) yield break;
        Level.Object.IsActive = true;
        Level.ResetTargetObjectColliders();
        SubSceneSession.Of(this).Camera.Pose = Level.targetToCameraPointPairs[0].CameraPoint;
        dreamTransition.Open(dreamTransitionDuration);
        yield return Wait.Seconds(dreamTransitionDuration);
        if (IsActiveScene) Level.egg.Release();
    }

    void ChooseNextLevel()
    {
        int last = currentLevel;
        if (!firstCycleCompleted && ++currentLevel < levels.Length) return;
        firstCycleCompleted = true;
        do currentLevel = Chance.Range(0, levels.Length);
        while (currentLevel == last && levels.Length > 1);
    }
}
