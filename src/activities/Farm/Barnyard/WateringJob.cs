using static Mobbi.Farm.GM_Controller;

namespace Mobbi.Farm;

/// <summary>Task loop of the kid with the water bucket, who waters one animal after another.</summary>
sealed class WateringJob(GM_Feeding feeding)
{
    FarmCharacter? lastAnimal;

    /// <summary>Animal that is drinking or about to drink, or null.</summary>
    public FarmCharacter? Animal { get; private set; }

    static GM_Controller Barnyard => GM_Controller.Instance!;

    static GM_ComplexCharacter Kid => Barnyard.waterkid;

    /// <summary>Makes the kid water an animal or play an idle behaviour.</summary>
    public void Continue()
    {
        if (feeding.FindFeedableAnimal(lastAnimal) is { } animal && GameRandom.Happens(.5f) && !Kid.IsSitting())
            Kid.StartTask(task => GiveWaterTo(task, animal));
        else feeding.StartIdleInteraction(Kid);
    }

    IEnumerator<Wait> GiveWaterTo(CharacterTask task, FarmCharacter animal)
    {
        Animal = animal;
        task.Reservations.Reserve(animal, () => Animal = null);
        Barnyard.StopVO(AudioId.IdleWhistle);
        float whistleSeconds = Barnyard.PlayVO(AudioId.IdleWhistle);
        Kid.SetExpression(whistleSeconds, HumanExpression.Sleeping);
        feeding.SplashWaterBucket(numParticles: 4, speedMultiplier: 1);
        if (animal.Seat is null) animal.TurnTo(Kid.Transform);
        yield return Wait.Seconds(.6f);
        foreach (var walk in GM_Feeding.WalkToMovingTarget(task, animal.feedLocation)) yield return walk;
        if (!GM_Feeding.CanEat(animal)) yield break;

        animal.Drink(feeding.Bucket);
        animal.AssignDrinkBucket(feeding.Bucket);
        task.Reservations.Reserve(feeding.Bucket, () => TakeBucketFrom(animal));
        Kid.TurnTo(animal.Transform);
        yield return Wait.Seconds(feeding.feedingDurations.Water);

        lastAnimal = animal;
        task.Reservations.ReleaseAll();
        yield return task.GoTo(GameRandom.Pick(feeding.waterkidMarks.doneJob).Position);
        Kid.TurnToCamera();
    }

    /// <summary>
    /// Returns the water bucket from an animal to the kid, even if the kid is dragged away while the animal drinks. Has no effect while the
    /// scene unloads.
    /// </summary>
    void TakeBucketFrom(FarmCharacter animal)
    {
        var bucket = feeding.Bucket;
        if (!feeding.Object.Scene.IsLoaded || !bucket.IsAlive || !animal.IsAlive) return;
        GM_Controller.Instance?.waterkid.AssignItem(bucket);
        animal.AllowDragIfHoldingNothing();
    }
}
