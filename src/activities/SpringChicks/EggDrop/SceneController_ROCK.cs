namespace Mobbi.SpringToLife;

/// <summary>
/// Controller of the egg game sub-scene. The player tilts trees to make an egg roll down to its nest, where it hatches. Then a curtain
/// closes, and the next level begins.
/// </summary>
public sealed class SceneController_ROCK : AbstractSceneController<SceneController_ROCK>
{
    const float CameraTime = 1;

    /// <summary>Levels of the egg game. They are played in this order once, and then in random order.</summary>
    public LevelController[] levels = [];

    public CurtainTransition dreamTransition = null!;

    /// <summary>Duration of each half of the curtain transition between two levels (closing and opening), in seconds.</summary>
    public float dreamTransitionDuration = 2;

    int currentLevel;

    /// <summary>Whether the player has played all levels once.</summary>
    bool firstCycleCompleted;

    /// <summary>
    /// Whether the next level has to begin when the player returns. True if the egg was already in its nest when the player left.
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

    /// <summary>Starts the transition to the next level of the egg game. Called when the chick has hatched.</summary>
    public void HandleEggLandedInNest() => RunCoroutine(TransitionAndChangeLevel());

    /// <summary>Moves the camera to its pose at the start of a level.</summary>
    public Tweener MoveCameraToLevel(LevelController level) => MoveCamera(GetStartView(level));

    /// <summary>Moves the camera to a pose. Cancels its current movement.</summary>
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
