namespace Mobbi.FoodFun;

/// <summary>Café baker. Takes batter to the mixer and then to the oven, and serves the finished food at the counter.</summary>
public sealed class BakingStaff : StaffAtCornerCafe
{
    /// <summary>Time needed to pick up an item from a machine, in seconds.</summary>
    const float PickUpSeconds = .67f;

    /// <summary>Normalised time in the lifting animation (0 to 1) when the baker has stood up with the item.</summary>
    const float LiftEnd = .9f;

    /// <summary>Whistling sounds. A random one plays when the baker walks to the oven.</summary>
    public SoundClip[] whistleClips = [];

    static readonly int turnOnMixerHash = Animator.Hash("TurnOnMixer");

    Coroutine? takeAwayService;

    protected override bool IsOccupied => base.IsOccupied || animator.IsInState(turnOnMixerHash);

    static Mixer Mixer => Cafe.MixerStation;

    static Oven Oven => Cafe.OvenStation;

    public override void NextActivity()
    {
        if (IsLifting) return;
        base.NextActivity();
        KitchenStation next = FindHeldItem<CafeItem>() switch
        {
            Pot { IsMixed: false } => Mixer,
            FoodItem { IsReadyToServe: true } => Cafe.TakeAwayServingPoint,
            null when Oven.Item is not FoodItem { IsReadyToServe: true } => Mixer,
            _ => Oven,
        };
        if (next == Oven) PlayOnce(GameRandom.Pick(whistleClips));
        GoToActivity(next);
    }

    public void UseMixer() => RunCoroutine(Mixer.Item is { } item ? OperateMixer(item) : FillMixer());

    IEnumerator<Wait> OperateMixer(CafeItem item)
    {
        var task = taskGeneration.StartNew();
        if (!HasEmptyHands) yield break;
        if (!item.IsMixed)
        {
            animator.SetTrigger(turnOnMixerHash);
            yield break;
        }
        AssignItem(item);
        Mixer.DelayedClose(delay: .5f, overrideOpenCloseRoutine: false);
        yield return Wait.Seconds(PickUpSeconds);
        if (task.IsCurrent) NextActivity();
    }

    IEnumerator<Wait> FillMixer()
    {
        var task = taskGeneration.StartNew();
        if (HasEmptyHands) yield return Wait.For(FetchItemForMixer(task));
        // The player may have taken the item out of the baker's hands.
        if (!task.IsCurrent || HasEmptyHands) yield break;
        PutItemDown(Mixer);
        Mixer.Open();
        yield return Wait.Seconds(.3f);
        if (task.IsCurrent) animator.SetTrigger(turnOnMixerHash);
    }

    IEnumerator<Wait> FetchItemForMixer(GenerationCounter.Generation task)
    {
        yield return Wait.For(LiftFromUnderCounter(() => Cafe.IsDrinkNext ? Cafe.SpawnNewDrink() : Mixer.SpawnNewPot(), task));
        if (!task.IsCurrent) yield break;
        yield return WaitForLift(progress: .7f, task);
        if (task.IsCurrent) Mixer.Open();
        yield return WaitForLift(LiftEnd, task);
    }

    /// <summary>Makes the baker crouch and pick up a new item from under the counter, unless her hands are no longer empty.</summary>
    IEnumerator<Wait> LiftFromUnderCounter(Func<CafeItem> spawnItem, GenerationCounter.Generation task)
    {
        animator.SetTrigger(liftUpItemStateHash);
        yield return WaitUntilLiftBegins(task);
        if (task.IsCurrent && HasEmptyHands) AssignItem(spawnItem());
    }

    public void UseOven() => RunCoroutine(OperateOven());

    IEnumerator<Wait> OperateOven()
    {
        var task = taskGeneration.StartNew();
        Oven.Open();
        if (!HasEmptyHands) PutItemDown(Oven);
        else if (Oven.Item is FoodItem { IsReadyToServe: true } food) yield return Wait.For(TakeFood(food, task));
        else if (Oven.Item is not null) Oven.Close();
    }

    IEnumerator<Wait> TakeFood(FoodItem food, GenerationCounter.Generation task)
    {
        AssignItem(food);
        Oven.DelayedClose(delay: PickUpSeconds, overrideOpenCloseRoutine: false);
        yield return Wait.Seconds(PickUpSeconds);
        if (task.IsCurrent) NextActivity();
    }

    public void ServeAtPoint(ServingPoint servingPoint)
    {
        if (FindHeldItem<FoodItem>() is null) RunCoroutine(ServeFromUnderCounter(servingPoint));
        else PutItemDown(servingPoint);
    }

    IEnumerator<Wait> ServeFromUnderCounter(ServingPoint servingPoint)
    {
        var task = taskGeneration.StartNew();
        Utils.DestroyAllChildren(ItemHoldParent!);
        yield return Wait.For(LiftFromUnderCounter(() => Cafe.IsDrinkNext ? Cafe.SpawnNewDrink() : Cafe.SpawnReadyFoodItem(), task));
        if (!task.IsCurrent) yield break;
        yield return WaitForLift(LiftEnd, task);
        if (task.IsCurrent && FindHeldItem<FoodItem>() is not null) PutItemDown(servingPoint);
    }

    public void ServeTakeAwayCustomer() => Restart(ref takeAwayService, WalkToCounterWhenReady());

    /// <summary>Coroutine that waits until the baker has put down her pot, and then makes her walk to the counter.</summary>
    IEnumerator<Wait> WalkToCounterWhenReady()
    {
        while (FindHeldItem<Pot>() is not null || IsLifting) yield return Wait.NextFrame;
        if (HasEmptyHands) GoToActivity(Cafe.TakeAwayServingPoint);
    }

    protected override void HandleClipEvent(ClipEvent clipEvent)
    {
        base.HandleClipEvent(clipEvent);
        if (clipEvent.Name == FoodAnimators.MixerTurnedOn) Mixer.CloseLidAndMix();
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        takeAwayService?.Stop();
    }
}
