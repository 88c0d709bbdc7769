using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad;

/// <summary>
/// Controller of the camp sub-scene. A car brings two campers and a packed caravan. The player lets the campers out, unpacks the props,
/// lights the fire, and gives the campers drinks, the guitar and their bed.
/// </summary>
public sealed class StopForTheNightSceneController : AbstractSceneController<StopForTheNightSceneController>
{
    /// <summary>Zero-based index of the camp's current background, or null before the first visit.</summary>
    static int? backgroundIndex;

    public StopForTheNightCar car = null!;

    /// <summary>Points along the car's path to its parking spot.</summary>
    public Transform[] pathPoints = [];

    public StopForTheNightTottle lorvo = null!;
    public StopForTheNightTottle dulva = null!;

    /// <summary>Attach point on the car for the guitar.</summary>
    public AttachPoint guitarCarAttachPoint = null!;

    /// <summary>Landing spot of the camper Lorvo when he jumps out of the car.</summary>
    public Transform lorvoReachPoint = null!;

    /// <summary>Landing spot of the camper Dulva when she jumps out of the car.</summary>
    public Transform dulvaReachPoint = null!;

    /// <summary>All props that are packed in the caravan.</summary>
    public List<StopForTheNightProp> items = [];

    /// <summary>Height of the arc of a prop flying out of the caravan, in units.</summary>
    public float jumpMultiplier = 1.1f;

    /// <summary>Duration of a prop's flight out of the caravan, in seconds.</summary>
    public float jumpDuration = 2;

    public StopForTheNightGuitar guitar = null!;
    public StopForTheNightProp bed = null!;

    /// <summary>Stool packed below the other one, which must be unpacked first.</summary>
    public StopForTheNightProp bottomStool = null!;

    public StopForTheNightFire campfire = null!;

    /// <summary>Obstacle that makes the campers walk around the campfire.</summary>
    public AgentObstacle campfireObstacle = null!;

    /// <summary>Marker at the position from which a camper carries the pot to the campfire, and to which the camper returns.</summary>
    public Transform potCarrierStart = null!;

    public StopForTheNightAnimalController animals = null!;

    /// <summary>Backgrounds of the camp. Only one is visible on each visit.</summary>
    public List<SceneObject> backgrounds = [];

    readonly CarExit carExit;
    readonly CamperTasks camperTasks;
    readonly CampPropUse propUse;
    readonly CampPacking packing;
    readonly CampHints hints;
    readonly GuitarMusic guitarMusic;

    static StopForTheNightSceneController() => World.Ended += static () => backgroundIndex = null;

    public StopForTheNightSceneController()
    {
        carExit = new(this);
        camperTasks = new(this);
        propUse = new(this, camperTasks);
        packing = new(this);
        hints = new(this, camperTasks);
        guitarMusic = new(this);
    }

    internal StopForTheNightTottle[] Campers => [dulva, lorvo];

    /// <summary>AI agents of the campers and the wild animals.</summary>
    IEnumerable<SteeredAiAgent> Agents =>
        [.. Campers.Select(static camper => camper.agent), .. animals.animals.Select(static animal => animal.agent)];

    protected override void OnStarted()
    {
        car.OnTap += carExit.HandleCarTouch;
        car.OnDragBegin += (touchable, _) => carExit.HandleCarTouch(touchable);
        guitar.OnTap += HandlePropTap;
        foreach (var item in items) item.OnTap += HandlePropTap;
        foreach (var camper in Campers)
        {
            camper.OnTap += HandleFigTap;
            camper.OnDragBegin += (_, _) => CancelTimeout();
            camper.OnDragEnd += (_, _) => ResetTimeout();
            camper.OnPropReleased += HandlePropReleased;
            camper.OnGuitarStart += guitarMusic.Start;
            camper.OnGuitarStop += guitarMusic.Stop;
            foreach (var agent in Agents.Where(agent => agent != camper.agent)) agent.AddObstacle(camper.Require<AgentObstacle>());
        }
        AddObstacleToFigs(campfireObstacle);
        base.OnStarted();
    }

    void HandlePropTap(ITouchable touchable) => propUse.HandlePropTap(touchable);

    void HandleFigTap(ITouchable touchable) => propUse.HandleCamperTap(touchable);

    void HandlePropReleased(MobbiTottle figure, IAttachable prop, AttachPoint point) => propUse.HandlePropReleased(figure, prop, point);

    protected override void Prepare()
    {
        ShowNextBackground();
        campfire.Extinguish();
        guitar.Get<Guitar>()?.Remove();
        car.Leave();
        packing.Pack();
        animals.ResetAnimals();
        // Stops all coroutines, including the pending refill of an empty mug.
        StopCoroutines();
        foreach (var sceneObject in packing.TravellingObjects) sceneObject.IsActive = false;
    }

    void ShowNextBackground()
    {
        int previousIndex = backgroundIndex ?? GameRandom.Range(0, backgrounds.Count);
        backgroundIndex = (previousIndex + 1) % backgrounds.Count;
        for (int i = 0; i < backgrounds.Count; i++) backgrounds[i].IsActive = i == backgroundIndex;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var sceneObject in packing.TravellingObjects) sceneObject.IsActive = true;
        foreach (var camper in Campers) camper.AddAttachPoint(camper.bedAttachPoint);
        car.Ride([.. pathPoints.Select(static point => point.Position)]);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        StopCoroutines();
        foreach (var camper in Campers)
        {
            Sound.Stop(camper.song, camper.Transform);
            Sound.Stop(VO.character_snore, camper.Transform);
        }
    }

    /// <summary>Shows a prompt for the player's next step at the camp, such as a wobbling prop.</summary>
    public override void HandleTimeOut() => hints.ShowNext();

    /// <summary>Makes the guitar wobble after a short delay, as a prompt. Has no effect unless the guitar is on the ground.</summary>
    public void GuitarPrompt()
    {
        ResetTimeout();
        if (guitar.IsPlacedOnGround) After(.5f, hints.WobbleGuitar);
    }

    /// <summary>
    /// Called when a prop has been placed on the ground. Makes campers and animals walk around it. A stool also becomes a seat, and
    /// can no longer be dragged.
    /// </summary>
    public void SetUpPlacedProp(StopForTheNightProp prop)
    {
        if (prop.PropName == SFTNPropName.Stool)
        {
            prop.Require<MobbiTouchInput>().IsDraggable = false;
            bottomStool.IsTouchable = true;
            foreach (var camper in Campers) camper.AddAttachPoint(prop.SittingPoint!);
        }
        AddObstacleToFigs(prop.Obstacle);
    }

    public void AddObstacleToFigs(AgentObstacle obstacle)
    {
        foreach (var agent in Agents) agent.AddObstacle(obstacle);
    }

    public void RemoveObstacleFromFigs(AgentObstacle obstacle)
    {
        foreach (var agent in Agents) agent.RemoveObstacle(obstacle);
    }

    public bool IsUnpackingDone() => !items.Exists(static item => item.IsPacked);

    /// <summary>Returns a camper who can play the guitar now, or null. The camper Dulva can play only while standing.</summary>
    public StopForTheNightTottle? GetGuitarist()
    {
        if (dulva is { IsFree: true, IsSitting: false }) return dulva;
        return lorvo.IsFree ? lorvo : null;
    }

    /// <summary>Returns a camper with free hands, or null.</summary>
    public StopForTheNightTottle? GetFigToHoldMug() => Array.Find(Campers, static camper => camper.IsFree);

    /// <summary>Returns a standing camper with free hands, or null.</summary>
    public StopForTheNightTottle? GetAvailableFig() => Array.Find(Campers, static camper => camper is { IsFree: true, IsSitting: false });

    /// <summary>Returns a free, unpacked stool, or null.</summary>
    public StopForTheNightProp? GetAvailableStool() =>
        items.Find(static item => item is { PropName: SFTNPropName.Stool, IsPlacedOnGround: true, SittingPoint.IsAvailable: true });

    /// <summary>Plays a sound at a target, unless that sound is already playing there or the player is in another sub-scene.</summary>
    public void PlaySoundOnTransform(string id, Transform target)
    {
        if (IsActiveScene) Sound.PlayIfIdle(id, target);
    }
}
