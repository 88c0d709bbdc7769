namespace Mobbi.ConstructionSite;

/// <summary>
/// Cook at the snack stall. He greets the next worker, takes a meal from below the counter and serves it. When tapped, he serves another
/// meal.
/// </summary>
public sealed class Chef : Human
{
    /// <summary>Time after a spoken greeting during which the cook waves silently, in seconds.</summary>
    const float GreetingPause = 10;

    /// <summary>Progress of the cook's serving animation at which the meal appears from below the counter, from 0 to 1.</summary>
    const float FoodAppearsProgress = .1f;

    /// <summary>Progress of the cook's serving animation at which the meal is on the counter, from 0 to 1.</summary>
    const float FoodServedProgress = .9f;

    public Transform itemHoldParent = null!;
    public string effortBeginClips = "vo_character_effort";
    public string effortEndClips = "swish_small";

    double lastHiClipPlayTime = double.NegativeInfinity;

    public bool IsServingFood { get; private set; }

    /// <summary>Whether the cook's serving animation is playing.</summary>
    bool IsServing => animator.IsInState("ServeFood");

    static TimeForBreakActivityController Controller => TimeForBreakActivityController.Instance;

    public override bool CanBeDragged => false;

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.EventReached += eventName =>
        {
            if (eventName == LunchAnimators.EffortBegin) Sound.Play(effortBeginClips, Transform);
            if (eventName == LunchAnimators.EffortEnd) Sound.Play(effortEndClips, Transform);
        };
    }

    public override void OnTap(PointerEvent eventData) => ServeFood(includeGreeting: false);

    public void ServeFood(bool includeGreeting)
    {
        if (!IsServingFood) RunCoroutine(ServeFoodCoroutine(includeGreeting));
    }

    IEnumerator<Wait> ServeFoodCoroutine(bool includeGreeting)
    {
        IsServingFood = true;
        if (includeGreeting && Controller.GetClosestHungryWorker(Transform.Position) is { } guest)
        {
            Greet(guest);
            yield return Wait.Seconds(.3f);
            yield return Wait.Until(IsIdle);
        }

        var food = TakeFoodFromBelowCounter();
        animator.SetTrigger("ServeFood");
        while (!IsServing || animator.GetProgress() < FoodAppearsProgress) yield return Wait.NextFrame;
        food.Object.IsActive = true;
        while (IsServing && animator.GetProgress() < FoodServedProgress) yield return Wait.NextFrame;
        PutOnCounter(food);
    }

    void PutOnCounter(FoodItem food)
    {
        food.PlaceInSlot(Controller.foodStall.foodServeParent.Transform);
        food.IsInteractable = true;
        IsServingFood = false;
        Controller.FoodServed(food);
        PlayOnce(brickClickAudio);
    }

    void Greet(WorkerAtLunch guest)
    {
        bool isSpoken = Time.Now - lastHiClipPlayTime > GreetingPause;
        if (isSpoken) lastHiClipPlayTime = Time.Now;
        this.WaveAt(guest.HeadTransform, playHiClip: isSpoken);
    }

    /// <summary>Creates a random meal in the cook's hands. It stays invisible until he rises from below the counter.</summary>
    FoodItem TakeFoodFromBelowCounter()
    {
        var food = Controller.foodStall.InstantiateRandomFoodItem();
        food.Object.IsActive = false;
        food.IsInteractable = false;
        food.AttachTo(itemHoldParent, food.HoldInHandsRef);
        return food;
    }
}
