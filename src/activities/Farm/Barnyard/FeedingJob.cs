namespace Mobbi.Farm;

/// <summary>
/// Job of the child who feeds the barnyard animals. She fetches food from the scoop or the ground, and takes it to an animal.
/// </summary>
sealed class FeedingJob(GM_Feeding feeding)
{
    FarmCharacter? lastAnimal;

    /// <summary>Animal to which the child is taking food, or null.</summary>
    public FarmCharacter? Animal { get; private set; }

    static GM_Controller Barnyard => GM_Controller.Instance!;

    static GM_ComplexCharacter Kid => Barnyard.foodkid;

    /// <summary>Makes the child do the next part of her job. Without food or a hungry animal, she passes the time.</summary>
    public void Continue()
    {
        if (!Kid.CanWalk()) return;
        if (Kid.IsHoldingItem) Kid.StartTask(FeedAnimal);
        else if (FindFoodToFetch() is { } food) Kid.StartTask(task => FetchFood(task, food));
        else feeding.StartIdleInteraction(Kid);
    }

    /// <summary>Returns a random food that the child can fetch for an animal, or null if there is none.</summary>
    Item? FindFoodToFetch()
    {
        if (feeding.foods.RandomElement() is not { IsBeenEaten: false, IsVisible: true } food) return null;
        bool canFetch = !Barnyard.tractor.IsCarryingAway(food) && feeding.FindFeedableAnimal(lastAnimal) is not null;
        return canFetch ? food : null;
    }

    /// <summary>Returns an animal that can be fed, or null. The animal with the thought bubble has priority.</summary>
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

    /// <summary>Whether a food has moved since the child started to walk to it.</summary>
    /// <param name="peg">Peg to which the food was attached at that time, or null.</param>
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

    /// <summary>
    /// Temporarily changes a walker's stopping distance, until the reservation of the walker is released or the task ends.
    /// </summary>
    static void UseStoppingDistance(CharacterTask task, Walker walker, float distance)
    {
        float usualDistance = walker.StoppingDistance;
        task.Reservations.Reserve(walker, () => walker.StoppingDistance = usualDistance);
        walker.StoppingDistance = distance;
    }
}
