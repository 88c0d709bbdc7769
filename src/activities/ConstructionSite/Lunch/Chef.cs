namespace Mobbi.ConstructionSite;

/// <summary>Greets the hungry, fetches a meal from under the counter and puts it on top. A tap makes him serve another.</summary>
public sealed class Chef : Human
{
    /// <summary>Seconds after a spoken greeting in which he only waves.</summary>
    const float GreetingPause = 10;

    public Transform itemHoldParent = null!;
    public string effortBeginClips = "vo_character_effort";
    public string effortEndClips = "swish_small";

    double lastHiClipPlayTime = -100;

    public bool IsServingFood { get; private set; }

    static TimeForBreakActivityController Lunch => TimeForBreakActivityController.Instance;

    public override bool CanBeDragged => false;

    public override void OnTap(PointerEvent eventData) => ServeFood(includeGreeting: false);

    public void ServeFood(bool includeGreeting)
    {
        if (!IsServingFood) Run(ServeFoodCoroutine(includeGreeting));
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.EventReached += mark =>
        {
            if (mark == LunchMoves.EffortBegin) Sound.Play(effortBeginClips, Transform);
            if (mark == LunchMoves.EffortEnd) Sound.Play(effortEndClips, Transform);
        };
    }

    IEnumerator<Wait> ServeFoodCoroutine(bool includeGreeting)
    {
        IsServingFood = true;
        if (includeGreeting && Lunch.GetClosestHungryWorker(Transform.Position) is { } guest)
        {
            bool speaks = Time.Now - lastHiClipPlayTime > GreetingPause;
            if (speaks) lastHiClipPlayTime = Time.Now;
            this.WaveAt(guest.HeadTransform, speaks);
            yield return Wait.Seconds(.3f);
            yield return Wait.Until(IsIdle);
        }
        var food = Lunch.foodStall.InstantiateRandomFoodItem();
        food.Interactable = false;
        food.LayOn(itemHoldParent, food.HoldInHandsRef);
        food.Object.IsActive = false;
        animator.SetTrigger("ServeFood");
        while (!animator.IsInState("ServeFood") || animator.Progress() < .1f) yield return Wait.Frame;
        food.Object.IsActive = true;
        while (animator.IsInState("ServeFood") && animator.Progress() < .9f) yield return Wait.Frame;
        food.Replace(Lunch.foodStall.foodServeParent.Transform);
        food.Interactable = true;
        IsServingFood = false;
        Lunch.FoodServed(food);
        PlayOnce(brickClickAudio);
    }
}
