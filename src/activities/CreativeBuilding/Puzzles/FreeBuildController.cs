using Mobbi.UI;
using Quillmark.Core;

namespace Mobbi.CreativeBuilding;

/// <summary>
/// Leads from one model to the next: each is shown whole, flies apart, is rebuilt by the child and earns a star. It also is what the models
/// and their bricks ask when they need a sound or a highlighter.
/// </summary>
public class FreeBuildController : Component, IFreeBuildController
{
    /// <summary>From this moment on the model has room to be seen before the panel opens.⧉2</summary>
    const float PanelDelay = .75f;
    const float RedoDelay = .4f;

    /// <summary>The models, in the order in which they are built.</summary>
    public BuildBlueprint[] buildBlueprints = [];

    /// <summary>One for each <see cref="FreeBuildKiroBrick.highlightChoice"/>.</summary>
    public SceneObject[] highlightOptions = [];

    public KeyCurve HighlightAnimation { get; set; } = BrickCurves.Grow;

    /// <summary>The counter of the stars, with one slot for each model.</summary>
    public CollectableObject? starCollector;

    /// <summary>The one before which the panel hangs, if any, and the one that sees the models.⧉2</summary>
    public Camera? uiCamera;
    public Camera? mainCamera;

    public Celebration celebration = null!;

    public SoundSource aSourceOneShot = null!;

    public SoundClip? explodingBlockClip;
    public SoundClip? tapMoveClip;
    public SoundClip? starAppearClip;
    public SoundClip? starTapPlacedClip;
    public SoundClip? promptClip;
    public SoundClip? multiBlueprintSpawn;

    BuildBlueprint? activeBuild;

    /// <summary>The scene begins.</summary>
    public event Action? OnStart;

    /// <summary>A model is finished.</summary>
    public event Action? OnComplete;

    public static FreeBuildController Instance { get; private set; } = null!;

    /// <summary>The model that was begun last is finished.</summary>
    public bool BuildComplete { get; private set; }

    /// <summary>So is the last of all.</summary>
    public bool LevelComplete { get; private set; }

    /// <summary>How many models have been begun.</summary>
    public int CurrentLevel { get; private set; }

    public int MaxLevel { get; private set; }

    static BrickBuilding Building => BrickBuilding.Instance;

    Camera? MainCamera => mainCamera.OrNull() ?? Camera.Main;

    /// <summary>Begins the next model, unless one is still being built or there is none left.</summary>
    public void NewBuild()
    {
        if (activeBuild.IsAlive() && !BuildComplete || CurrentLevel >= buildBlueprints.Length) return;
        if (activeBuild.IsAlive())
        {
            // The old model takes its bricks back, but whoever sits on them has to get off first.
            List<KiroBrick> bricksToClear = [.. Building.AnchoredKiroBricks];
            activeBuild.CheckRemoveOldBuild();
            Clear(bricksToClear);
        }
        activeBuild = buildBlueprints[CurrentLevel];
        if (activeBuild.newBase.OrNull() is { } ground && !Building.AnchoredKiroBricks.Contains(ground))
            Building.AnchoredKiroBricks.Add(ground);
        activeBuild.Object.IsActive = true;
        activeBuild.Initialize(this);
        BuildComplete = false;
        CurrentLevel++;
    }

    /// <summary>Builds the model that was finished last once more.</summary>
    public void ResetPuzzle()
    {
        if (!BuildComplete || !activeBuild.IsAlive()) return;
        starCollector.OrNull()?.ResetCollectables();
        LevelComplete = false;
        CurrentLevel--;
        Reset(activeBuild);
        if (activeBuild.Get<MultipleBuildBlueprints>() is { } several)
        {
            several.ResetMultipleBuild();
            foreach (var model in several.multipleBuildBlueprints)
            {
                Reset(model);
                model.ResetTimeout();
            }
        }
        After(RedoDelay, NewBuild);

        // Its bricks come back to where it grows.
        static void Reset(BuildBlueprint model)
        {
            model.BuildReset();
            foreach (var brick in model.buildComponenets)
                if (brick.IsAlive()) brick.Transform.Parent = model.Transform;
        }
    }

    /// <summary>Forgets all that stands in the building.</summary>
    public void ResetBrickBuilding() => Clear([.. Building.AnchoredKiroBricks]);

    /// <summary>For scenes that have a control for it.</summary>
    public void CallBlueprintExplosion() => activeBuild.OrNull()?.ExplodeBlocks();

    public void NavigateHome() => ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();

    public bool Is3DObjectBehindUI(Transform t) =>
        MainCamera is { } camera && ReferencePanel.IsPointBehind(camera.ToScreen(t.Position).AsVector2(), uiCamera);

    public SceneObject? HighlightOption(int choice) => choice < highlightOptions.Length ? highlightOptions[choice] : null;

    public void CheckOnComplete() => activeBuild.OrNull()?.Complete();

    public void PlayPromptAudio() => PlayAudio(promptClip);

    public void PlayExplodingAudio() => PlayAudio(explodingBlockClip);

    public void PlayTapAudio() => PlayAudio(tapMoveClip);

    public void PlayMultiBlueprintSpawnAudio() => PlayAudio(multiBlueprintSpawn);

    public void PlayAudio(SoundClip? clip) => aSourceOneShot.PlayOneShot(clip);

    public void Celebrate()
    {
        if (MainCamera is { } camera) celebration.Begin(Building.Transform.Position, camera);
        starCollector.OrNull()?.RevealCollectableObject();
        BuildComplete = true;
        if (CurrentLevel >= MaxLevel) LevelComplete = true;
        OnComplete?.Invoke();
    }

    /// <summary>A star shows itself in the middle.</summary>
    public void HandleStarAppear() => PlayAudio(starAppearClip);

    public void HandleStarTap() => PlayAudio(starTapPlacedClip);

    /// <summary>It sets out for its slot: on to the next model.</summary>
    public void HandleStarMovedToTop()
    {
        PlayAudio(starTapPlacedClip);
        if (CurrentLevel < buildBlueprints.Length) ReferencePanel.Instance.OrNull()?.NextLevelRevealUI();
    }

    /// <summary>All stars have danced: the child may look at all that it has built.</summary>
    public void HandleCelebrationOver()
    {
        if (buildBlueprints.Length > 1) ReferencePanel.Instance.OrNull()?.LookBackThrough();
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnStarted()
    {
        if (starCollector.IsAlive()) FollowStars(starCollector);
        MaxLevel = buildBlueprints.Length;
        OnStart?.Invoke();
        foreach (var model in buildBlueprints) model.Object.IsActive = false;
        Run(Begin());
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
        if (starCollector.IsAlive()) ForgetStars(starCollector);
    }

    // The child should see what to build, and where the first bricks come from.
    IEnumerator<Wait> Begin()
    {
        while (SceneLoader.CoversScreen) yield return Wait.Frame;
        yield return Wait.Seconds(PanelDelay);
        ReferencePanel.Instance.OrNull()?.ReferenceImageInteraction();
    }

    void FollowStars(CollectableObject stars)
    {
        stars.HandleTransitionIn();
        stars.OnObjectAppear += HandleStarAppear;
        stars.OnObjectTapped += HandleStarTap;
        stars.OnObjectToTopRow += HandleStarMovedToTop;
        stars.OnCelebrationComplete += HandleCelebrationOver;
    }

    void ForgetStars(CollectableObject stars)
    {
        stars.OnObjectAppear -= HandleStarAppear;
        stars.OnObjectTapped -= HandleStarTap;
        stars.OnObjectToTopRow -= HandleStarMovedToTop;
        stars.OnCelebrationComplete -= HandleCelebrationOver;
    }

    void Clear(List<KiroBrick> bricksToClear)
    {
        var building = Building;
        bricksToClear.AddRange(building.LooseBricks);
        building.AnchoredKiroBricks.Clear();
        building.AnchoredHumanBricks.Clear();
        building.AnchoredAnimalBricks.Clear();
        building.SnapPegsForHuman.Clear();
        building.LooseBricks.Clear();
        foreach (var person in building.humanBricks)
        {
            if (!person.IsAlive() || person.Seat.OrNull()?.GetAbove<KiroBrick>() is not { } brick) continue;
            if (bricksToClear.Contains(brick)) person.JumpOff();
            else building.AnchoredHumanBricks.Add(person);
        }
        building.UpdateAllWorldOutilnes();
        building.UpdateHumanPegsAvailability();
    }
}
