using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>
/// Controls the two plates in the strawberry patch: the customer's, and the player's for collecting the order. Counts the strawberries
/// aloud.
/// </summary>
public sealed class PlatesController : Component
{
    /// <summary>Full scale of the player's plate.</summary>
    public const float Plate2DMaxSize = .4f;

    /// <summary>Maximum distance from a plate for a dropped strawberry to land on it, ignoring depth, in units.</summary>
    const float DropDistance = .75f;

    // Minimum distance between a free position on the player's plate and the nearest strawberry, in units.
    const float AvailableDistance = .5f;

    /// <summary>The player's plate, for collecting the ordered strawberries.</summary>
    public Transform plate2D = null!;

    /// <summary>The customer's plate, held while eating.</summary>
    public Transform plate3D = null!;

    /// <summary>Strawberry positions on the player's plate, enough for the largest order.</summary>
    public Transform[] platePositions = [];

    /// <summary>Point that a customer looks at while waiting for the plate.</summary>
    public Transform lookReferencePoint = null!;

    public ParticleSystem particles = null!;

    /// <summary>Strawberries on the player's plate or on their way to it, with their target positions.</summary>
    readonly Dictionary<AttachedStrawberry, Vector3> strawberriesOnPlate = [];

    /// <summary>Strawberries that have landed on the player's plate.</summary>
    readonly HashSet<AttachedStrawberry> landedBerries = [];

    readonly CountingVoice countingVoice;
    readonly PlateDelivery delivery;
    double nextTapTime;
    int plateMaskCount;

    public PlatesController()
    {
        countingVoice = new(this);
        delivery = new(this);
    }

    /// <summary>Whether the player can pick strawberries, because the customer's order is shown.</summary>
    public bool IsPlateReady { get; private set; }

    public bool IsPlateFull { get; private set; }

    static ScrumptiousStrawberriesController Controller => ScrumptiousStrawberriesController.Instance!;

    protected override void OnCreated() => plate2D.Object.IsActive = plate3D.Object.IsActive = false;

    /// <summary>
    /// Drops a plate into the customer's hands, then shows the player's plate and the order. Called when the customer is ready to catch the
    /// plate.
    /// </summary>
    public void SpawnPlate(StrawberryCustomer customer) => RunCoroutine(ServeCustomer(customer));

    IEnumerator<Wait> ServeCustomer(StrawberryCustomer customer)
    {
        yield return Wait.For(delivery.DropPlate3D(customer));
        yield return delivery.ShowPlate2D();
        yield return Wait.For(Controller.RevealThoughtBubble());
        IsPlateReady = true;
    }

    /// <summary>Returns whether a dragged strawberry is over one of the two plates.</summary>
    public bool IsUnder(AttachedStrawberry berry, PointerEvent pointer) =>
        IsPlayerPlateUnder(berry) || IsNear(plate3D, berry) || IsUnderOnScreen(berry, pointer);

    public bool IsPlayerPlateUnder(AttachedStrawberry berry) => IsNear(plate2D, berry);

    static bool IsNear(Transform plate, AttachedStrawberry berry) =>
        (berry.Transform.Position - plate.Position).With(z: 0).Length() < DropDistance;

    // Compares positions on the screen, because the customer's plate is further away, and its rim counts as well.
    bool IsUnderOnScreen(AttachedStrawberry berry, PointerEvent pointer) =>
        new DropArea(berry.Object, Camera.GetCameraOf(berry), pointer).FindDropTarget([plate2D, plate3D]) is not null;

    public Vector3 AvailablePlatePosition()
    {
        var spot = platePositions.Where(IsFree).RandomElement() ?? platePositions[0];
        return spot.Position;

        bool IsFree(Transform candidate) =>
            strawberriesOnPlate.Values.All(taken => (taken - candidate.Position).With(z: 0).Length() >= AvailableDistance);
    }

    public void AddStrawberry(AttachedStrawberry berry, Vector3 position)
    {
        strawberriesOnPlate[berry] = position;
        IsPlateFull = strawberriesOnPlate.Count == Controller.StrawberryAmount;
    }

    /// <summary>Removes a strawberry from the player's plate.</summary>
    /// <returns>Whether the strawberry was on the plate.</returns>
    public bool RemoveStrawberry(AttachedStrawberry berry)
    {
        landedBerries.Remove(berry);
        return strawberriesOnPlate.Remove(berry);
    }

    public bool Contains(AttachedStrawberry berry) => strawberriesOnPlate.ContainsKey(berry);

    /// <summary>
    /// Counts a strawberry that has landed on the player's plate. Once the order is complete, the customer starts eating.
    /// </summary>
    public void CheckStrawberryTotal(AttachedStrawberry berry) => HandleBerryLanded(berry);

    void HandleBerryLanded(AttachedStrawberry berry)
    {
        landedBerries.Add(berry);
        Controller.PlaySFX(AudioId.transistion);
        countingVoice.Say(strawberriesOnPlate.Count);
        if (landedBerries.Count == Controller.StrawberryAmount) StartMeal();
    }

    void StartMeal()
    {
        foreach (var berry in landedBerries) berry.StartBeingEaten();
        Controller.EatPlate();
    }

    /// <summary>Takes one bite out of every strawberry on the plate. Called for each bite that the customer takes.</summary>
    public void IncrementPlateEating()
    {
        foreach (var berry in landedBerries) berry.GetEaten(plateMaskCount);
        plateMaskCount++;
        particles.Play();
        Controller.PlayVO(AudioId.munch_short);
    }

    public void ResetPlate()
    {
        plateMaskCount = 0;
        IsPlateFull = false;
        IsPlateReady = false;
        plate3D.Parent = null;
        ShrinkAway(plate3D);
        ShrinkAway(plate2D);
        foreach (var berry in strawberriesOnPlate.Keys) berry.Object.IsActive = false;
        strawberriesOnPlate.Clear();
        landedBerries.Clear();
    }

    static void ShrinkAway(Transform plate)
    {
        if (!plate.Object.IsActive) return;
        var fullScale = plate.LocalScale;
        plate.ScaleTo(0, seconds: .25f).WhenDone(() =>
        {
            plate.Object.IsActive = false;
            plate.LocalScale = fullScale;
        });
    }

    public void HandlePlateTap()
    {
        Sound.Play(FarmSounds.Book["plate_clink"], plate2D);
        plate2D.Object.TriggerAnimation("Wobble");
        if (strawberriesOnPlate.Count == 0 || IsPlateFull || Time.Now < nextTapTime) return;
        nextTapTime = Time.Now + CountingVoice.RepeatCooldown;
        Controller.PlayVO(strawberriesOnPlate.Count);
    }
}
