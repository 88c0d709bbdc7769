using static Mobbi.Farm.GM_Controller;

namespace Mobbi.Farm;

/// <summary>
/// Controls the tasks of the two kids in the barnyard: one feeds the animals, and the other gives them water from a bucket.
/// </summary>
public sealed class GM_Feeding : Component
{
    public Item Bucket = null!;
    public SplashEffect bucketSplash = null!;
    public CharacterMarks waterkidMarks = null!;
    public CharacterMarks foodkidMarks = null!;
    public List<Transform> foodkidWanderingPoints = [];

    /// <summary>Time that a kid stays with an animal while it eats (Food) or drinks (Water), in seconds.</summary>
    public (float Food, float Water) feedingDurations = (.5f, .5f);

    /// <summary>
    /// Stopping distance of the feeding kid from the animal's mouth, in units. Any closer, and her head would hide the mouth.
    /// </summary>
    public float feedingDistance;

    /// <summary>Food prefabs. The tractor delivers a random one per trip.</summary>
    public List<IPrefab> foodPrefabs = [];

    /// <summary>Pegs in the barnyard that the player can place food on.</summary>
    public List<BaseSnapPeg> foodSnapPegs = [];

    /// <summary>Food in the barnyard that the kid can fetch for the animals.</summary>
    public List<Item> foods = [];

    public GM_ThoughtBubble thoughts = null!;

    readonly FeedingJob feedingJob;
    readonly WateringJob wateringJob;

    public GM_Feeding()
    {
        feedingJob = new(this);
        wateringJob = new(this);
    }

    static GM_Controller Barnyard => GM_Controller.Instance!;

    static GM_ComplexCharacter FoodKid => Barnyard.foodkid;

    static GM_ComplexCharacter WaterKid => Barnyard.waterkid;

    protected override void OnStarted()
    {
        WaterKid.Transform.SetPose(waterkidMarks.sceneStart.Position, waterkidMarks.sceneStart.Rotation);
        FoodKid.Transform.SetPose(foodkidMarks.sceneStart.Position, foodkidMarks.sceneStart.Rotation);
        WaterKid.AssignItem(Bucket);
    }

    public Item SpawnFood()
    {
        int kind = GameRandom.Range(0, foodPrefabs.Count);
        var food = foodPrefabs[kind].Instantiate().Require<Item>();
        food.kind = kind;
        RegisterFood(food);
        return food;
    }

    public void RegisterFood(Item food)
    {
        food.Require<DraggableItem>().AddSnapPegs(foodSnapPegs);
        food.HandleTapEvent += HandleFoodTap;
        food.OnBeginDragEvent += UpdateFoodAndFeedable;
        food.OnBeginDragEvent += HandleFoodPickedUp;
        food.OnDestroyEvent += gone => foods.Remove(gone);
    }

    void HandleFoodTap(Item food)
    {
        if (FoodKid.IsHoldingItem || !Barnyard.tractor.IsInBucket(food)) return;
        Barnyard.ResetTimeout();
        SendFoodKid();
    }

    // Updates the list of animals to which a dragged food can snap. Called at the start of each drag, because doors open and close and hens
    // fly down.
    static void UpdateFoodAndFeedable(Item food)
    {
        var draggable = food.Require<DraggableItem>();
        draggable.ClearSnapToCharacters();
        draggable.AddSnapToCharacters(GetAnimalsThatCanEat());
    }

    public static IEnumerable<FarmCharacter> GetAnimalsThatCanEat() => Barnyard.Animals.Where(CanEat);

    public static bool CanEat(FarmCharacter animal) => animal.Seat is null || Barnyard.barn.IsOpenStall(animal.Seat);

    /// <summary>Sends the tractor away if its scoop is now empty. Called when an item of food has been picked up.</summary>
    internal static void HandleFoodPickedUp(Item food)
    {
        Barnyard.ResetTimeout();
        if (!Barnyard.tractor.IsCargoUnloaded()) return;
        if (Barnyard.tractor.Driver is null) Barnyard.ReturnFarmerToTractorAndLeave();
        else Barnyard.SendOutTractor();
    }

    /// <summary>Makes the feeding kid feed an animal, fetch food or play an idle behaviour.</summary>
    public void SendFoodKid() => feedingJob.Continue();

    /// <summary>Makes the watering kid water an animal or play an idle behaviour.</summary>
    public void SendWaterKid() => wateringJob.Continue();

    /// <summary>
    /// Returns a random animal that can currently eat or drink, or null. Picks <paramref name="lastResort"/> only if there is no other.
    /// </summary>
    public FarmCharacter? FindFeedableAnimal(FarmCharacter? lastResort)
    {
        var candidates = Barnyard.Animals.FindAll(IsFeedable);
        return candidates.Except([lastResort]).RandomElement() ?? candidates.FirstOrDefault();
    }

    /// <summary>Returns whether a kid can feed or water an animal. False while another kid is already serving it.</summary>
    internal bool IsFeedable(FarmCharacter candidate)
    {
        if (candidate == feedingJob.Animal || candidate == wateringJob.Animal) return false;
        return candidate.Seat is { } peg ? Barnyard.barn.IsOpenStall(peg) : candidate.IsIdle();
    }

    // Makes a character walk to a target that can move. If the player has moved the target in the meantime, the character walks on to its
    // new position.
    internal static IEnumerable<Wait> WalkToMovingTarget(CharacterTask task, Transform target)
    {
        Vector3 destination;
        do
        {
            destination = target.Position;
            yield return task.GoTo(destination);
        }
        while (Vector3.Distance(destination, target.Position) > 1);
    }

    /// <summary>Starts a random idle behaviour for a kid: wander, giggle, fart or wave.</summary>
    internal void StartIdleInteraction(GM_ComplexCharacter human)
    {
        switch (GameRandom.Range(0, 4))
        {
            case 0:
                human.Wander(GameRandom.Pick(foodkidWanderingPoints).Position);
                break;
            case 1:
                human.Giggles();
                break;
            case 2:
                human.Fart();
                break;
            default:
                human.Wave();
                break;
        }
    }

    public void SplashWaterBucket(int numParticles, float speedMultiplier)
    {
        Barnyard.PlaySFX(AudioId.WaterSplash);
        bucketSplash.Burst(numParticles, speedMultiplier);
    }

    /// <summary>Spots in the barnyard for one of the two kids.</summary>
    /// <param name="sceneStart">Where the kid stands when the scene is loaded.</param>
    /// <param name="inviteToPlay">Where the kid goes to invite the player.</param>
    /// <param name="doneJob">Spots to which the kid can go after a task.</param>
    public sealed record CharacterMarks(Transform sceneStart, Transform inviteToPlay, IReadOnlyList<Transform> doneJob);
}
