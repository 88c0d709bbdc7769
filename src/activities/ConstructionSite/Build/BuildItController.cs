namespace Mobbi.ConstructionSite;

/// <summary>
/// Controller of the house-building scene. A family arrives, a house is chosen, and its bricks are delivered. When the house is finished,
/// all characters cheer.
/// </summary>
public sealed class BuildItController : AbstractSceneController<BuildItController>, IFreeBuildController
{
    /// <summary>Minimum number of houses left to choose from. When it is reached, all houses become available again.</summary>
    const int MinimumBuildOptions = 2;

    /// <summary>
    /// Minimum distance of loose bricks from the screen edges, in units. Also the distance beyond the left edge at which the family
    /// appears.
    /// </summary>
    internal const float EdgeMargin = 1.75f;

    const float DelayBeforeDelete = .4f;

    public BuildItTruck buildItTruck = null!;
    public BuildItCrane buildItCrane = null!;
    public BuildItCraneDriver buildItCraneDriver = null!;
    public BuildItUIController buildItUIController = null!;

    /// <summary>Prefabs of the houses that the player can build, each with its reference picture.</summary>
    public BuildBlueprint[] buildBlueprints = [];

    public KiroBrick brickBuildingBase = null!;
    public Transform spawnPosition = null!;
    public Transform truckBlockSpawnPoint = null!;
    public BasicHuman[] familyMembers = [];

    /// <summary>Spots that the family members walk to, in the order of the members.</summary>
    public Transform[] walkOnPoints = [];

    public SceneObject[] highlightOptions = [];
    public ParticleSystem dust = null!;
    public string explodingBlockClip = "pop";
    public string tapMoveClip = "swish_small";
    public string promptClip = "mobbi_prompt";
    public string multiBlueprintSpawn = "appear";
    public string jumpClip = "jump";
    public string longCheerClip = "kids_cheer";
    public string cheerClip = "vo_character_hooray";

    readonly List<BuildBlueprint> buildChoices = [];

    readonly HouseFamily family;
    bool isComplete;

    public BuildItController() => family = new(this);

    public KeyframeCurve HighlightAnimation { get; set; } = BrickCurves.Grow;

    /// <summary>Whether the truck has been called to deliver the current house's bricks.</summary>
    public bool BlocksDispenced { get; private set; }

    public bool IsFamilyOnScreen { get; private set; }

    public BuildBlueprint? ActiveBuild { get; private set; }

    /// <summary>
    /// Minimum x coordinate of loose bricks, in world space. Bricks outside the bounds are dropped onto the screen again.
    /// </summary>
    public float LowBound => Camera.GetCameraOf(this).GetLeftEdge(Transform.Position).X + EdgeMargin;

    /// <summary>Maximum x coordinate of loose bricks, in world space.</summary>
    public float HighBound => Camera.GetCameraOf(this).GetRightEdge(Transform.Position).X - EdgeMargin;

    /// <summary>
    /// Minimum x coordinate for the row of loose bricks to be both on-screen and within reach of the crane, in world space.
    /// </summary>
    public float RowStart => MathF.Max(buildItCrane.LeftmostReachableX, LowBound);

    /// <summary>Z coordinate of loose house bricks, in world space.</summary>
    public static float LooseBrickZ => BrickBuilding.Instance.humanBricks[0].Transform.Position.Z;

    protected override void Prepare()
    {
        if (isComplete) ClearPlinth(delay: 0);
    }

    void ClearPlinth(float delay)
    {
        if (ActiveBuild is null) return;
        var bricks = ActiveBuild.buildComponenets;
        foreach (var brick in bricks) BrickBuilding.Instance.ReleaseBrick(brick);
        // The bricks are not children of the house, so they remain until the end of the delay.
        After(delay, () => DeletePreviousBricks(bricks));
        ActiveBuild.Object.Destroy();
        ActiveBuild = null;
        isComplete = false;
    }

    void DeletePreviousBricks(FreeBuildKiroBrick[] bricks)
    {
        foreach (var brick in bricks)
        {
            dust.Transform.Position = brick.Transform.Position;
            dust.Emit(6);
            brick.Object.Destroy();
        }
    }

    public void OnTransitionComplete()
    {
        buildItCraneDriver.Wave();
        if (!IsFamilyOnScreen) BringInFamily();
        else if (ActiveBuild is null || isComplete) CreateNewBuild();
        else buildItUIController.MaximizeReferenceImage();
    }

    void BringInFamily()
    {
        IsFamilyOnScreen = true;
        RunCoroutine(family.Enter());
    }

    public void CreateNewBuild()
    {
        BlocksDispenced = false;
        ClearPlinth(DelayBeforeDelete);
        var template = ChooseHouse();
        buildItUIController.HouesImage(template.referenceImage!);
        ActiveBuild = template.Object.Spawn(spawnPosition.Position).Require<BuildBlueprint>();
        ActiveBuild.Initialize(this);
        buildItUIController.MaximizeReferenceImage();
    }

    /// <summary>
    /// Picks a random house, and returns its prefab. The house cannot be picked again until all houses become available again.
    /// </summary>
    BuildBlueprint ChooseHouse()
    {
        if (buildChoices.Count <= MinimumBuildOptions)
        {
            ClearChoices();
            buildChoices.AddRange(buildBlueprints);
        }
        var house = GameRandom.Pick(buildChoices);
        buildChoices.Remove(house);
        return house;
    }

    void ClearChoices() => buildChoices.Clear();

    public void TruckDriveOn()
    {
        BlocksDispenced = true;
        buildItTruck.DriveOn();
    }

    public void TruckReadyDumpBlocks() => ActiveBuild?.ExplodeBlocks();

    public void RandomFamilyBlockLook(Transform lookTarget)
    {
        foreach (var member in familyMembers)
            if (GameRandom.Happens(.5f)) member.SetLookTarget(lookTarget);
    }

    public void CheckOnComplete() => ActiveBuild?.Complete();

    public void Celebrate()
    {
        isComplete = true;
        RunCoroutine(family.Cheer());
        buildItCraneDriver.Cheer();
        PlayAudio(longCheerClip);
        buildItUIController.StarCelebration();
    }

    public bool Is3DObjectBehindUI(Transform target) => false;

    public SceneObject HighlightOption(int choice) => highlightOptions[choice];

    public void PlayPromptAudio() => PlayAudio(promptClip);

    public void PlayExplodingAudio() => PlayAudio(explodingBlockClip);

    public void PlayTapAudio() => PlayAudio(tapMoveClip);

    public void PlayMultiBlueprintSpawnAudio() => PlayAudio(multiBlueprintSpawn);

    public void PlayAudio(SoundClip? clip) => Object.GetOrAdd<SoundSource>().PlayOneShot(clip);

    public override float PlayAudio(string id)
    {
        Sound.Play(id, Transform);
        return 0;
    }

    /// <summary>Has no effect, because the house and its picture prompt the player themselves.</summary>
    public override void HandleTimeOut() { }
}
