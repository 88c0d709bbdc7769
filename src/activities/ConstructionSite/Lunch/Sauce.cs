namespace Mobbi.ConstructionSite;

/// <summary>Sauce bottle that squirts when tapped, and pours when dragged above food. After a drag, it returns to its place.</summary>
public sealed class Sauce : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Initial emission rate of the sauce, in drops per second.</summary>
    const float DropsPerSecond = 40;

    /// <summary>
    /// Offset from a meal to the sauce bottle that pours sauce on it. The bottle tilts to the left, so it hangs to the right of the meal.
    /// </summary>
    static readonly Vector3 pouringOffset = new(.45f, 1.2f, 0);

    public Animator animator = null!;
    public ParticleSystem pourParticles = null!;
    public ParticleSystem selfSplatParticles = null!;
    public string pourClips = "sauce_squeeze";

    readonly List<FoodItem> foodItems = [];
    Vector3 initPos;
    PointerEvent? touchEventData;

    /// <summary>Meal that the dragged sauce bottle has snapped to, or null.</summary>
    FoodItem? prefSnapFoodItem;

    Coroutine? stream;

    protected override void OnStarted()
    {
        initPos = Transform.Position;
        animator.EventReached += eventName =>
        {
            if (eventName == LunchAnimators.Squeeze) Sound.Play(pourClips, Transform);
            if (eventName == LunchAnimators.SelfSplat) selfSplatParticles.Emit(10);
            if (eventName == LunchAnimators.SplashSauceOnFood) prefSnapFoodItem.AliveOrNull()?.SpawnSauceParticles(10);
        };
    }

    public void RegisterFoodItem(FoodItem foodItem)
    {
        if (!foodItems.Contains(foodItem)) foodItems.Add(foodItem);
    }

    public void UnregisterFoodItem(FoodItem foodItem) => foodItems.Remove(foodItem);

    /// <summary>Wobbles the sauce bottle to prompt the player, unless it is being touched.</summary>
    public void WobbleAsPrompt()
    {
        if (touchEventData is null) Transform.Wobble();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is not { IsDown: true }) touchEventData = pointer;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        touchEventData = null;
        if (!pointer.IsDragging) OnTap();
    }

    void OnTap()
    {
        pourParticles.SpeedFactor = 1.5f;
        StartStream(seconds: .5f);
        animator.SetTrigger(LunchAnimators.OnTap);
    }

    /// <summary>Starts pouring sauce. The emission rate falls to 0 over the given time in seconds.</summary>
    void StartStream(float seconds) => Restart(ref stream, SpawnParticlesCoroutine(seconds));

    void StopStream()
    {
        stream?.Stop();
        pourParticles.Rate = 0;
    }

    IEnumerator<Wait> SpawnParticlesCoroutine(float seconds)
    {
        yield return Over(seconds, progress => pourParticles.Rate = (1 - progress) * DropsPerSecond);
        pourParticles.Rate = 0;
    }

    IEnumerator<Wait> PourWhenTilted()
    {
        // Until the bottle is tilted above the meal, the sauce would splash on the cook and fall in front of the counter.
        yield return Wait.Until(() => animator.IsInState(LunchAnimators.Pour) && animator.GetProgress() >= LunchAnimators.TiltedProgress);
        yield return Wait.For(SpawnParticlesCoroutine(seconds: 1.5f));
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer == touchEventData) RunCoroutine(DragCoroutine(pointer));
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var velocity = Vector3.Zero;
        Sound.Play("item_pickup", Transform);
        Tweening.CompleteNow(Transform);
        prefSnapFoodItem = null;
        while (pointer == touchEventData && pointer.IsDown)
        {
            var food = GetSnapFoodItem(pointer);
            bool hasFoodChanged = food != prefSnapFoodItem;
            if (hasFoodChanged) HandleFoodChanged(food);
            bool isPouring = hasFoodChanged || animator.IsInState(LunchAnimators.Pour);
            if (food is not null && isPouring) MoveAbove(food, ref velocity);
            else
            {
                Transform.Position = GetPointUnder(pointer);
                velocity = default;
            }
            yield return Wait.NextFrame;
        }
        prefSnapFoodItem = null;
        Transform.Position = initPos;
        StopPouring();
    }

    /// <summary>Returns the meal nearest to the pointer for the dragged sauce bottle to snap to, or null if none is within reach.</summary>
    FoodItem? GetSnapFoodItem(PointerEvent pointer)
    {
        FoodItem? nearestFood = null;
        float nearestDistance = DraggableFood.SnapReach;
        foreach (var food in foodItems)
        {
            if (!food.IsActiveAndEnabled) continue;
            float distance = DraggableFood.GetScreenDistance(pointer, food.Transform.Position);
            if (distance < nearestDistance)
            {
                nearestFood = food;
                nearestDistance = distance;
            }
        }
        return nearestFood;
    }

    // Starts to pour sauce over a meal that the bottle has reached, or stops if it has left the meal and the argument is null.
    void HandleFoodChanged(FoodItem? food)
    {
        if (food is null) StopPouring();
        else StartPouring();
        prefSnapFoodItem = food;
    }

    void StopPouring()
    {
        animator.SetTrigger(LunchAnimators.Reset);
        StopStream();
    }

    void StartPouring()
    {
        animator.SetTrigger(LunchAnimators.Pour);
        pourParticles.SpeedFactor = 1;
        Restart(ref stream, PourWhenTilted());
    }

    void MoveAbove(FoodItem food, ref Vector3 velocity) =>
        Transform.Position = Smooth.Damp(Transform.Position, food.Transform.Position + pouringOffset, ref velocity, smoothTime: .15f);

    Vector3 GetPointUnder(PointerEvent pointer)
    {
        var plane = TimeForBreakActivityController.Instance.FoodDragPlane;
        return plane.GetPointUnder(pointer, Camera.GetCameraOf(this))?.Add(y: -.25f) ?? Transform.Position;
    }

    public void OnDrag(PointerEvent pointer) { }
}
