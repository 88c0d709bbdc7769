using Mobbi.UI;
using Quillmark.Core;

namespace Mobbi.CreativeBuilding;

/// <summary>
/// Controller of the brick puzzles. Each model is shown, explodes into loose bricks, and earns a star when the player has rebuilt it. Also
/// plays sounds and provides highlighters for the models.
/// </summary>
public class FreeBuildController : Component, IFreeBuildController
{
    /// <summary>
    /// Delay before the panel with the picture of the first model opens, in seconds. The empty base plate is visible in the meantime.
    /// </summary>
    const float PanelDelay = .75f;

    /// <summary>Delay before a finished model restarts after a tap on the redo button, in seconds.</summary>
    const float RedoDelay = .4f;

    /// <summary>Brick models in building order.</summary>
    public BuildBlueprint[] buildBlueprints = [];

    /// <summary>Highlighters for the target positions of bricks, indexed by <see cref="FreeBuildKiroBrick.highlightChoice"/>.</summary>
    public SceneObject[] highlightOptions = [];

    /// <summary>Scale of a highlighter while it appears at the target position of a brick, for a progress from 0 to 1.</summary>
    public KeyframeCurve HighlightAnimation { get; set; } = BrickCurves.Grow;

    /// <summary>Star counter with a slot for each model. Null if another <see cref="IStarController"/> shows the stars.</summary>
    public CollectableObject? starCollector;

    /// <summary>Camera of the canvas with the picture panel. Null if the canvas is a screen overlay.</summary>
    public Camera? uiCamera;

    /// <summary>Camera that renders the brick models. Null for the main camera.</summary>
    public Camera? mainCamera;

    public Celebration celebration = null!;

    public SoundSource aSourceOneShot = null!;

    public SoundClip? explodingBlockClip;
    public SoundClip? tapMoveClip;
    public SoundClip? starAppearClip;
    public SoundClip? starTapPlacedClip;
    public SoundClip? promptClip;
    public SoundClip? multiBlueprintSpawn;

    /// <summary>Most recently started brick model, or null if none has been started.</summary>
    BuildBlueprint? activeBuild;

    /// <summary>Raised when the puzzle scene starts.</summary>
    public event Action? OnStart;

    /// <summary>Raised when the player has finished a brick model.</summary>
    public event Action? OnComplete;

    public static FreeBuildController Instance { get; private set; } = null!;

    /// <summary>Whether the player has finished the most recently started brick model.</summary>
    public bool BuildComplete { get; private set; }

    /// <summary>Whether the player has finished all brick models of the scene.</summary>
    public bool LevelComplete { get; private set; }

    /// <summary>Number of brick models that have been started.</summary>
    public int CurrentLevel { get; private set; }

    /// <summary>Number of brick models in the scene.</summary>
    public int MaxLevel { get; private set; }

    /// <summary>0-based index of the most recently started brick model, or -1 if none has been started.</summary>
    public int NewestLevel => CurrentLevel - 1;

    /// <summary>Most recently started brick model. Only valid if a model has been started.</summary>
    public BuildBlueprint CurrentBlueprint => buildBlueprints[NewestLevel];

    public bool HasNextBlueprint => CurrentLevel < buildBlueprints.Length;

    /// <summary>Next brick model for the player to build. Only valid if <see cref="HasNextBlueprint"/> is true.</summary>
    public BuildBlueprint NextBlueprint => buildBlueprints[CurrentLevel];

    static BrickBuilding Building => BrickBuilding.Instance;

    Camera? MainCamera => mainCamera.AliveOrNull() ?? Camera.Main;

    protected override void OnCreated() => Instance = this;

    protected override void OnStarted()
    {
        if (starCollector.IsAlive()) SubscribeTo(starCollector);
        MaxLevel = buildBlueprints.Length;
        OnStart?.Invoke();
        foreach (var blueprint in buildBlueprints) blueprint.Object.IsActive = false;
        RunCoroutine(OpenPanel());
    }

    void SubscribeTo(CollectableObject stars)
    {
        stars.HandleTransitionIn();
        stars.OnObjectAppear += HandleStarAppear;
        stars.OnObjectTapped += HandleStarTap;
        stars.OnObjectToTopRow += HandleStarMovedToTop;
        stars.OnCelebrationComplete += HandleCelebrationOver;
    }

    // Coroutine that opens the panel with the picture of the first model after a delay, in which the empty base plate is visible.
    IEnumerator<Wait> OpenPanel()
    {
        while (SceneLoader.CoversScreen) yield return Wait.NextFrame;
        yield return Wait.Seconds(PanelDelay);
        ReferencePanel.Instance.AliveOrNull()?.ToggleSize();
    }

    /// <summary>Starts the next brick model. Has no effect while a model is being built, or if there is none left.</summary>
    public void NewBuild()
    {
        bool isBuilding = activeBuild.IsAlive() && !BuildComplete;
        if (isBuilding || !HasNextBlueprint) return;
        if (activeBuild.IsAlive()) RemoveOldBuild(activeBuild);
        activeBuild = NextBlueprint;
        BuildingSite.AnchorBasePlate(activeBuild);
        activeBuild.Object.IsActive = true;
        activeBuild.Initialize(this);
        BuildComplete = false;
        CurrentLevel++;
    }

    void RemoveOldBuild(BuildBlueprint blueprint)
    {
        // The previous model takes back its bricks, so the characters on them have to get off.
        List<KiroBrick> bricksToClear = [.. Building.AnchoredKiroBricks];
        blueprint.CheckRemoveOldBuild();
        BuildingSite.Clear(bricksToClear);
    }

    /// <summary>Restarts the latest brick model after the player has finished it.</summary>
    public void ResetPuzzle()
    {
        if (!BuildComplete || !activeBuild.IsAlive()) return;
        starCollector.AliveOrNull()?.ResetCollectables();
        LevelComplete = false;
        CurrentLevel--;
        BuildingSite.Restore(activeBuild);
        After(RedoDelay, NewBuild);
    }

    /// <summary>Removes all bricks and characters from the building.</summary>
    public void ResetBrickBuilding() => BuildingSite.Clear([.. Building.AnchoredKiroBricks]);

    /// <summary>Explodes the current brick model into loose bricks.</summary>
    public void CallBlueprintExplosion() => activeBuild.AliveOrNull()?.ExplodeBlocks();

    public void NavigateHome() => ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();

    /// <summary>Returns whether an object is hidden behind the picture panel.</summary>
    public bool Is3DObjectBehindUI(Transform target) =>
        MainCamera is { } camera && ReferencePanel.IsPointBehind(camera.ToScreen(target.Position).AsVector2(), uiCamera);

    /// <summary>
    /// Returns the highlighter with the given index, which marks the target position of a brick, or null if there is none.
    /// </summary>
    public SceneObject? HighlightOption(int choice) => choice < highlightOptions.Length ? highlightOptions[choice] : null;

    public void CheckOnComplete() => activeBuild.AliveOrNull()?.Complete();

    public void PlayPromptAudio() => PlayAudio(promptClip);

    public void PlayExplodingAudio() => PlayAudio(explodingBlockClip);

    public void PlayTapAudio() => PlayAudio(tapMoveClip);

    public void PlayMultiBlueprintSpawnAudio() => PlayAudio(multiBlueprintSpawn);

    public void PlayAudio(SoundClip? clip) => aSourceOneShot.PlayOneShot(clip);

    /// <summary>Celebrates the finished brick model and awards a star.</summary>
    public void Celebrate()
    {
        if (MainCamera is { } camera) celebration.Begin(Building.Transform.Position, camera);
        starCollector.AliveOrNull()?.RevealCollectableObject();
        BuildComplete = true;
        if (CurrentLevel >= MaxLevel) LevelComplete = true;
        OnComplete?.Invoke();
    }

    /// <summary>Plays the sound of a large star appearing in the centre of the screen.</summary>
    public void HandleStarAppear() => PlayAudio(starAppearClip);

    /// <summary>Plays the sound of a tap on the large star.</summary>
    public void HandleStarTap() => PlayAudio(starTapPlacedClip);

    /// <summary>Unlocks the next brick model. Called when the earned star starts to fly to its slot.</summary>
    public void HandleStarMovedToTop()
    {
        PlayAudio(starTapPlacedClip);
        if (HasNextBlueprint) ReferencePanel.Instance.AliveOrNull()?.NextLevelRevealUI();
    }

    /// <summary>Lets the player browse the finished models. Called at the end of the celebration for the last star.</summary>
    public void HandleCelebrationOver()
    {
        if (buildBlueprints.Length > 1) ReferencePanel.Instance.AliveOrNull()?.LookBackThrough();
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
        if (starCollector.IsAlive()) UnsubscribeFrom(starCollector);
    }

    void UnsubscribeFrom(CollectableObject stars)
    {
        stars.OnObjectAppear -= HandleStarAppear;
        stars.OnObjectTapped -= HandleStarTap;
        stars.OnObjectToTopRow -= HandleStarMovedToTop;
        stars.OnCelebrationComplete -= HandleCelebrationOver;
    }
}
