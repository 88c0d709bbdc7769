namespace Mobbi.Farm;

/// <summary>
/// Task loop of the kid who feeds the barnyard animals. She fetches food from the tractor's scoop or the ground and takes it to an animal.
/// </summary>
sealed class FeedingJob(GM_Feeding feeding)
{
    FarmCharacter? lastAnimal;

    /// <summary>Animal that the kid is taking food to, or null.</summary>
    public FarmCharacter? Animal { get; private set; }

    static GM_Controller Barnyard => GM_Controller.Instance!;

    static GM_ComplexCharacter Kid => Barnyard.foodkid;

    /// <summary>
    /// Makes the kid feed an animal if she is holding food, or fetch food if she is not. If there is nothing to do, she plays an idle
    /// behaviour.
    /// </summary>
    public void Continue()
    {
        if (!Kid.CanWalk()) return;
        if (Kid.IsHoldingItem) Kid.StartTask(FeedAnimal);
        else if (FindFoodToFetch() is { } food) Kid.StartTask(task => FetchFood(task, food));
        else feeding.StartIdleInteraction(Kid);
    }

    /// <summary>Returns a random item of food for the kid to fetch, or null if there is none or no animal can eat.</summary>
    Item? FindFoodToFetch()
    {
        if (feeding.foods.RandomElement() is not { IsBeenEaten: false, IsVisible: true } food) return null;
        bool canFetch = !Barnyard.tractor.IsCarryingAway(food) && feeding.FindFeedableAnimal(lastAnimal) is not null;
        return canFetch ? food : null;
    }

    /// <summary>Returns an animal that can be fed, or null. Prefers the animal with the thought bubble.</summary>
    FarmCharacter? FindHungryAnimal()
    {
        if (feeding.thoughts.Thinker is { } thinker && thinker != lastAnimal && feeding.IsFeedable(thinker)) return thinker;
        return feeding.FindFeedableAnimal(lastAnimal);
    }

    IEnumerator<Wait> FetchFood(CharacterTask task, Item food)
    {
        food.Settle();
        var position = food.Transform.Position;
        var peg = food.SnapHole?.AttachedPeg;
        // The position is clamped to the camera's view, because the food may be partly off the screen.
        yield return task.GoTo(Camera.GetCameraOf(feeding).ClampToView(position, feeding.feedingDistance / 2));
        if (!food.IsAlive || HasMoved(food, peg, position)) yield break;

        food.DetachFromPeg();
        food.Draggable = false;
        GM_Feeding.HandleFoodPickedUp(food);
        Kid.AssignItem(food);
        feeding.NextFrame(Continue);
    }

    /// <summary>Returns whether an item of food has moved since the kid set off to fetch it.</summary>
    /// <param name="peg">Peg that held the food when she set off, or null.</param>
    /// <param name="position">Position of the food when she set off.</param>
    static bool HasMoved(Item food, BaseSnapPeg? peg, Vector3 position)
    {
        const float GroundTolerance = .001f;
        // Larger than on the ground, because the tractor's scoop may still be moving down.
        const float ScoopTolerance = .5f;
        if (food.SnapHole?.AttachedPeg != peg) return true;
        return Vector3.Distance(food.Transform.Position, position) > (peg is null ? GroundTolerance : ScoopTolerance);
    }

    IEnumerator<Wait> FeedAnimal(CharacterTask task)
    {
        if (FindHungryAnimal() is not { } animal || Kid.HeldItem is not { } food) yield break;
        Animal = animal;
        task.Reservations.Reserve(animal, () => Animal = null);
        var walker = Kid.Require<Walker>();
        UseStoppingDistance(task, walker, feeding.feedingDistance);
        foreach (var walk in GM_Feeding.WalkToMovingTarget(task, animal.ItemHoldParent)) yield return walk;
        if (!GM_Feeding.CanEat(animal)) yield break;
        task.Reservations.Release(walker);

        Kid.ReleaseItem();
        animal.AssignFoodToEat(food);
        feeding.thoughts.RemoveThought();
        yield return Wait.Seconds(feeding.feedingDurations.Food);

        lastAnimal = animal;
        task.Reservations.Release(animal);
        yield return task.GoTo(GameRandom.Pick(feeding.foodkidMarks.doneJob).Position);
        Kid.TurnToCamera();
    }

    /// <summary>Changes a walker's stopping distance until the reservation of the walker is released or the task ends.</summary>
    static void UseStoppingDistance(CharacterTask task, Walker walker, float distance)
    {
        float usualDistance = walker.StoppingDistance;
        task.Reservations.Reserve(walker, () => walker.StoppingDistance = usualDistance);
        walker.StoppingDistance = distance;
    }
}
