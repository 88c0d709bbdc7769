namespace Mobbi.SpringToLife;

/// <summary>
/// Egg game scene controller. The player tilts trees to roll an egg down to its nest, where it hatches. Then a curtain closes, and the next
/// level begins.
/// </summary>
public sealed class SceneController_ROCK : AbstractSceneController<SceneController_ROCK>
{
    const float CameraTime = 1;

    /// <summary>Levels of the egg game, played once in this order and then at random.</summary>
    public LevelController[] levels = [];

    public CurtainTransition dreamTransition = null!;

    /// <summary>Duration of each half of the curtain transition (closing, then opening), in seconds.</summary>
    public float dreamTransitionDuration = 2;

    int currentLevel;

    /// <summary>Whether the player has played every level once.</summary>
    bool firstCycleCompleted;

    /// <summary>
    /// Whether to start the next level when the player returns, because the egg was already in the nest when the player left.
    /// </summary>
    bool transitionOnEntry;

    public LevelController Level => levels[currentLevel];

    SubSceneCamera SceneCamera => SubSceneSession.FindFor(this).Camera;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        Prepare();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (transitionOnEntry) RunCoroutine(TransitionAndChangeLevel());
        else Level.egg.Release();
        transitionOnEntry = false;
    }

    IEnumerator<Wait> TransitionAndChangeLevel()
    {
        Sound.FadeOut(SFX.rem_kids_cheer, seconds: 1);
        Sound.Play(SFX.stl_cloud_transition);
        dreamTransition.Close(dreamTransitionDuration);
        yield return Wait.Seconds(dreamTransitionDuration);
        ResetLevel();
        Level.Object.IsActive = false;
        ChooseNextLevel();
        // If the player has left the sub-scene, the next level begins on the next visit.
        if (!IsActiveScene) yield break;
        Level.Object.IsActive = true;
        Level.ResetTargetObjectColliders();
        SceneCamera.Pose = GetStartView(Level);
        dreamTransition.Open(dreamTransitionDuration);
        yield return Wait.Seconds(dreamTransitionDuration);
        if (IsActiveScene) Level.egg.Release();
        ResetTimeout();
    }

    void ResetLevel()
    {
        Level.ResetEgg();
        Level.ResetTargetObjectColliders();
    }

    void ChooseNextLevel()
    {
        bool hasNextInOrder = !firstCycleCompleted && currentLevel + 1 < levels.Length;
        if (hasNextInOrder) currentLevel++;
        else ChooseRandomLevel();
    }

    void ChooseRandomLevel()
    {
        firstCycleCompleted = true;
        int previousLevel = currentLevel;
        do currentLevel = GameRandom.Range(0, levels.Length);
        while (currentLevel == previousLevel && levels.Length > 1);
    }

    static CameraPose GetStartView(LevelController level) => level.targetToCameraPointPairs[0].CameraPoint;

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Level.egg.StopFalling();
    }

    public override void HandleTimeOut() => Level.WobbleCurrentTree();

    /// <summary>Starts the transition to the next level. Called when the chick has hatched.</summary>
    public void HandleEggLandedInNest() => RunCoroutine(TransitionAndChangeLevel());

    /// <summary>Moves the camera to the start pose of a level.</summary>
    public Tweener MoveCameraToLevel(LevelController level) => MoveCamera(GetStartView(level));

    /// <summary>Moves the camera to a pose, replacing any current movement.</summary>
    public Tweener MoveCamera(CameraPose view) => SceneCamera.MoveTo(view, CameraTime).WithEase(Ease.OutQuad);

    protected override void Prepare()
    {
        firstCycleCompleted = false;
        foreach (var level in levels) level.Object.IsActive = level == Level;
        transitionOnEntry |= Level.egg.HasLanded;
        ResetLevel();
        SceneCamera.Pose = GetStartView(Level);
    }
}
