namespace Mobbi.PlayHouse;

/// <summary>Makes a character at the dinner table take a bite of food and put the rest back on the table.</summary>
sealed class Meal(KitchenCharacter eater)
{
    /// <summary>Duration of one bite, in seconds.</summary>
    const float BiteSeconds = 2.5f;

    CharacterTask? task;

    public bool IsRunning => task is { IsRunning: true };

    public void EatItem(FoodItem food)
    {
        eater.room.dog.FollowCharacter(eater);
        task = eater.StartTask(_ => EatItemCoroutine(food));
    }

    IEnumerator<Wait> EatItemCoroutine(FoodItem food)
    {
        eater.StartNow("Eat");
        eater.PlayRandomClip(eater.voice.munchingClips);
        food.Unfreeze();
        yield return Wait.Seconds(BiteSeconds);
        food.Bite();
        eater.PlayRandomClip(eater.voice.yumYumClips);
        if (food.servings < 1) FinishFood(food);
        else eater.PutFoodOnTable();
    }

    void FinishFood(FoodItem food)
    {
        var dog = eater.room.dog;
        bool isDogWaiting = dog.ObjectOfInterest == food.Transform || dog.ObjectOfInterest == eater.HeadTransform;
        if (isDogWaiting) dog.ToIdle();
        eater.PlayRandomClip(eater.voice.burpClips);
        food.DetachAndDestroy();
        eater.ReleaseItem();
    }

    public void End()
    {
        if (!IsRunning) return;
        eater.StopTask();
        eater.animator.SetTrigger("Idle");
    }
}
