using static Mobbi.Farm.GM_Controller;

namespace Mobbi.Farm;

/// <summary>
/// Component that controls the tasks of the two children in the barnyard: one feeds the animals, and the other gives them water from the
/// bucket.
/// </summary>
public sealed class GM_Feeding : Component
{
    public Item Bucket = null!;
    public SplashEffect bucketSplash = null!;
    public CharacterMarks waterkidMarks = null!;
    public CharacterMarks foodkidMarks = null!;
    public List<Transform> foodkidWanderingPoints = [];

    /// <summary>Time that a child stays with an animal while it eats (Food) and while it drinks (Water), in seconds.</summary>
    public (float Food, float Water) feedingDurations = (.5f, .5f);

    /// <summary>
    /// Distance from an animal's mouth at which the child with the food stops, in units. Any closer, her head would hide the mouth.
    /// </summary>
    public float feedingDistance;

    /// <summary>Prefabs of the foods. The tractor delivers one food on each trip.</summary>
    public List<IPrefab> foodPrefabs = [];

    /// <summary>Pegs in the barnyard on which the player can put food.</summary>
    public List<BaseSnapPeg> foodSnapPegs = [];

    /// <summary>Foods in the barnyard that the child can fetch for the animals.</summary>
    public List<Item> foods = [];

    public GM_ThoughtBubble thoughts = null!;

    FarmCharacter? eatingAnimal;
    FarmCharacter? lastEatingAnimal;
    FarmCharacter? drinkingAnimal;
    FarmCharacter? lastDrinkingAnimal;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    static GM_ComplexCharacter FoodKid => Barnyard.foodkid;

    static GM_ComplexCharacter WaterKid => Barnyard.waterkid;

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

    public void SendFoodKid()
    {
        if (!FoodKid.CanWalk()) return;
        if (FoodKid.IsHoldingItem) FoodKid.Do(FeedAnimal);
        else if (FindFoodToFetch() is { } food) FoodKid.Do(task => FetchFood(task, food));
        else StartIdleInteraction(FoodKid);
    }

    public void SendWaterKid()
    {
        if (FindFeedableAnimal(lastDrinkingAnimal) is { } animal && GameRandom.Happens(.5f) && !WaterKid.IsSitting())
            WaterKid.Do(task => GiveWaterTo(task, animal));
        else StartIdleInteraction(WaterKid);
    }

    public void SplashWaterBucket(int numParticles, float speedMultiplier)
    {
        Barnyard.PlaySFX(AudioId.WaterSplash);
        bucketSplash.Burst(numParticles, speedMultiplier);
    }

    /// <summary>
    /// Returns a random animal that can currently eat or drink, or null. Returns <paramref name="lastResort"/> only if there is no other
    /// animal.
    /// </summary>
    public FarmCharacter? FindFeedableAnimal(FarmCharacter? lastResort)
    {
        var candidates = Barnyard.Animals.FindAll(IsFeedable);
        return candidates.Except([lastResort]).RandomElement() ?? candidates.FirstOrDefault();
    }

    public static IEnumerable<FarmCharacter> GetAnimalsThatCanEat() => Barnyard.Animals.Where(CanEat);

    public static bool CanEat(FarmCharacter animal) => animal.Seat is null || Barnyard.barn.IsOpenStall(animal.Seat);

    protected override void OnStarted()
    {
        WaterKid.Transform.SetPose(waterkidMarks.sceneStart.Position, waterkidMarks.sceneStart.Rotation);
        FoodKid.Transform.SetPose(foodkidMarks.sceneStart.Position, foodkidMarks.sceneStart.Rotation);
        WaterKid.AssignItem(Bucket);
    }

    // Returns a random food that the child can fetch for an animal, or null if there is none.
    Item? FindFoodToFetch()
    {
        if (foods.RandomElement() is not { IsBeenEaten: false, IsVisible: true } food) return null;
        bool canFetch = !Barnyard.tractor.IsCarryingAway(food) && FindFeedableAnimal(lastEatingAnimal) is not null;
        return canFetch ? food : null;
    }

    // Returns an animal that can be fed, or null. The animal with the thought bubble has priority.
    FarmCharacter? FindHungryAnimal()
    {
        if (thoughts.Thinker is { } thinker && thinker != lastEatingAnimal && IsFeedable(thinker)) return thinker;
        return FindFeedableAnimal(lastEatingAnimal);
    }

    bool IsFeedable(FarmCharacter candidate)
    {
        if (candidate == eatingAnimal || candidate == drinkingAnimal) return false;
        return candidate.Seat is { } peg ? Barnyard.barn.IsOpenStall(peg) : candidate.IsIdle();
    }

    IEnumerator<Wait> FetchFood(CharacterTask task, Item food)
    {
        food.Settle();
        var position = food.Transform.Position;
        var peg = food.SnapHole?.AttachedPeg;
        // The position is clamped to the camera's view, because the food may be partly off the screen.
        yield return task.GoTo(Camera.GetCameraOf(this).ClampToView(position, feedingDistance / 2));
        if (!food.IsAlive || food.SnapHole?.AttachedPeg != peg) yield break;

        // The child gives up if the food has moved. In the scoop, the tolerance is larger, because the scoop may still be sinking.
        float tolerance = peg is null ? .001f : .5f;
        if (Vector3.Distance(food.Transform.Position, position) > tolerance) yield break;

        food.DetachFromPeg();
        food.Draggable = false;
        HandleFoodPickedUp(food);
        FoodKid.AssignItem(food);
        NextFrame(SendFoodKid);
    }

    IEnumerator<Wait> FeedAnimal(CharacterTask task)
    {
        if (FindHungryAnimal() is not { } animal || FoodKid.HeldItem is not { } food) yield break;
        eatingAnimal = animal;
        task.Reservations.Reserve(animal, () => eatingAnimal = null);
        var walker = FoodKid.Require<Walker>();
        UseStoppingDistance(task, walker, feedingDistance);
        foreach (var walk in WalkToMovingTarget(task, animal.ItemHoldParent)) yield return walk;
        if (!CanEat(animal)) yield break;
        task.Reservations.Release(walker);

        FoodKid.ReleaseItem();
        animal.AssignFoodToEat(food);
        thoughts.RemoveThought();
        yield return Wait.Seconds(feedingDurations.Food);

        lastEatingAnimal = animal;
        task.Reservations.Release(animal);
        yield return task.GoTo(GameRandom.Pick(foodkidMarks.doneJob).Position);
        FoodKid.TurnToCamera();
    }

    // Changes the distance at which a walker stops, until its reservation is released. This also happens when the task ends.
    static void UseStoppingDistance(CharacterTask task, Walker walker, float distance)
    {
        float usualDistance = walker.StoppingDistance;
        task.Reservations.Reserve(walker, () => walker.StoppingDistance = usualDistance);
        walker.StoppingDistance = distance;
    }

    IEnumerator<Wait> GiveWaterTo(CharacterTask task, FarmCharacter animal)
    {
        drinkingAnimal = animal;
        task.Reservations.Reserve(animal, () => drinkingAnimal = null);
        Barnyard.StopVO(AudioId.IdleWhistle);
        float whistleSeconds = Barnyard.PlayVO(AudioId.IdleWhistle);
        WaterKid.SetExpression(whistleSeconds, HumanExpression.Sleeping);
        SplashWaterBucket(numParticles: 4, speedMultiplier: 1);
        if (animal.Seat is null) animal.TurnTo(WaterKid.Transform);
        yield return Wait.Seconds(.6f);
        foreach (var walk in WalkToMovingTarget(task, animal.feedLocation)) yield return walk;
        if (!CanEat(animal)) yield break;

        animal.Drink(Bucket);
        animal.AssignDrinkBucket(Bucket);
        task.Reservations.Reserve(Bucket, () => ReturnBucketToKid(animal));
        WaterKid.TurnTo(animal.Transform);
        yield return Wait.Seconds(feedingDurations.Water);

        lastDrinkingAnimal = animal;
        task.Reservations.ReleaseAll();
        yield return task.GoTo(GameRandom.Pick(waterkidMarks.doneJob).Position);
        WaterKid.TurnToCamera();
    }

    // Makes a character walk to a target that can move. If the player has moved the target in the meantime, the character walks on to its
    // new position.
    static IEnumerable<Wait> WalkToMovingTarget(CharacterTask task, Transform target)
    {
        Vector3 destination;
        do
        {
            destination = target.Position;
            yield return task.GoTo(destination);
        }
        while (Vector3.Distance(destination, target.Position) > 1);
    }

    // Returns the water bucket from an animal to the child. Also called when the child is dragged away while the animal drinks. Has no
    // effect while the scene unloads.
    void ReturnBucketToKid(FarmCharacter from)
    {
        if (!Object.Scene.IsLoaded || !Bucket.IsAlive || !from.IsAlive) return;
        GM_Controller.Instance?.waterkid.AssignItem(Bucket);
        from.AllowDragIfHoldingNothing();
    }

    void StartIdleInteraction(GM_ComplexCharacter human)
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

    static void HandleFoodPickedUp(Item food)
    {
        Barnyard.ResetTimeout();
        if (!Barnyard.tractor.IsCargoUnloaded()) return;
        if (Barnyard.tractor.Driver is null) Barnyard.ReturnFarmerToTractorAndLeave();
        else Barnyard.SendOutTractor();
    }

    /// <summary>Positions in the barnyard for one of the two children.</summary>
    /// <param name="sceneStart">Position at which the child stands when the scene is loaded.</param>
    /// <param name="inviteToPlay">Position to which the child walks to invite the player.</param>
    /// <param name="doneJob">Positions to which the child can walk after a task.</param>
    public sealed record CharacterMarks(Transform sceneStart, Transform inviteToPlay, IReadOnlyList<Transform> doneJob);
}
