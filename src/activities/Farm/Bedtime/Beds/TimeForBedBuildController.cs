using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Controller of the bed-building game. Picks a building plan for each animal, removes the previous bed, and celebrates when the player
/// finishes a bed.
/// </summary>
public sealed class TimeForBedBuildController : Component, IFreeBuildController
{
    // Number of finished beds at or above which all building plans are offered. Before that, only the first plans of each list are offered.
    const int OnboardingBeds = 4;

    /// <summary>Number of building plans for small animals that are available to new players.</summary>
    const int ShortOnboardingBuilds = 6;

    /// <summary>Number of building plans for large animals that are available to new players.</summary>
    const int TallOnboardingBuilds = 2;

    /// <summary>Building plans for the beds of small animals, in order of difficulty.</summary>
    public BedPlan[] shortBuilds = [];

    /// <summary>Building plans for the beds of large animals, in order of difficulty.</summary>
    public BedPlan[] tallBuilds = [];

    public Transform[] spawnPositions = [];
    public KiroBrick newBase = null!;
    public SleepinngFarmer sleepinngFarmer = null!;

    /// <summary>Renderer of the highlighter: a translucent copy of the next brick, shown where it belongs in the bed.</summary>
    public ModelRenderer highlighter = null!;

    /// <summary>Building plan of the latest bed, which is not picked twice in a row. Null before the first animal arrives.</summary>
    BedPlan? previousBuild;

    int buildsCompletedCount;

    public TimeForBedBuildBlueprint? ActiveBuild { get; private set; }

    public KeyframeCurve HighlightAnimation => BrickCurves.Grow;

    static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    public void CreateBuild(SleepyAnimal animal)
    {
        var plan = GameRandom.Pick(RandomBuildOptions(animal.animalBuildType));
        if (ActiveBuild is { } previousBed) DestroyPreviousBuild(previousBed);
        previousBuild = plan;

        ActiveBuild = plan.Instantiate(position: Transform.Position.Add(y: 50)).Require<TimeForBedBuildBlueprint>();
        ActiveBuild.spawnPositions = spawnPositions;
        ActiveBuild.newBase = newBase;
        ActiveBuild.Initialize(this);
        animal.AddSnapPegs(ActiveBuild.buildSnapPegs);
        Bedtime.thoughtBubble.RevealThoughtBubble(animal.thoughtBubblePosition, ActiveBuild.referenceImage);
    }

    /// <summary>Returns the building plans to pick from. Excludes the previous plan, and advanced plans for new players.</summary>
    List<BedPlan> RandomBuildOptions(SleepyAnimal.BuildType type)
    {
        var (plans, onboardingCount) = type == SleepyAnimal.BuildType.Short
            ? (shortBuilds, ShortOnboardingBuilds)
            : (tallBuilds, TallOnboardingBuilds);
        bool isOnboarding = buildsCompletedCount < OnboardingBeds;
        int count = isOnboarding ? onboardingCount : plans.Length;
        return [.. plans.Take(count).Where(plan => plan != previousBuild)];
    }

    void DestroyPreviousBuild(TimeForBedBuildBlueprint build)
    {
        DisableBuild();
        foreach (var brick in build.buildComponenets) BrickBuilding.Instance.ReleaseBrick(brick);
        build.Object.Destroy();
    }

    /// <summary>Hides the bed and all its bricks.</summary>
    public void DisableBuild()
    {
        if (ActiveBuild is not { } build) return;
        foreach (var brick in build.buildComponenets) brick.Transform.Parent = build.Transform;
        build.Object.IsActive = false;
    }

    public void ExplodeBlocks() => ActiveBuild?.ExplodeBlocks();

    public SceneObject HighlightOption(int choice)
    {
        var part = previousBuild!.Parts[choice];
        highlighter.Model = part.Shape.Model;
        highlighter.Colour = part.Colour.Mix(Palette.Milk, .4f);
        return highlighter.Object;
    }

    public void CheckOnComplete() => ActiveBuild?.Complete();

    public void Celebrate()
    {
        buildsCompletedCount++;
        Bedtime.thoughtBubble.Disappear();
        ActiveBuild?.OpenDoor();
        sleepinngFarmer.Cheer();
        Bedtime.ActiveAnimal?.WalkToBed();
    }

    public bool IsBuildReady() => ActiveBuild is { Object.IsActive: true, IsBuildComplete: true };

    public void ForceBricksPointerUp()
    {
        foreach (var brick in ActiveBuild?.buildComponenets ?? []) brick.ForcePointerUp();
    }

    public bool Is3DObjectBehindUI(Transform target) => false;

    public void PlayPromptAudio() => Bedtime.PlaySFX(AudioSFX.Brick_Prompt);

    public void PlayTapAudio() => Bedtime.PlaySFX(AudioSFX.Brick_Transition);

    void IFreeBuildController.PlayExplodingAudio() { }

    void IFreeBuildController.PlayMultiBlueprintSpawnAudio() { }

    void IFreeBuildController.PlayAudio(SoundClip? clip) { }
}
