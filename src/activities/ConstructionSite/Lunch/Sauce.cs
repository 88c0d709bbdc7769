namespace Mobbi.ConstructionSite;

/// <summary>A bottle that squirts when it is tapped and pours when it is held over food. Let go, it is back in its place.</summary>
public sealed class Sauce : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Drops a second at the beginning of a squirt.</summary>
    const float DropsPerSecond = 40;

    public Animator animator = null!;
    public ParticleSystem pourParticles = null!;
    public ParticleSystem selfSplatParticles = null!;
    public string pourClips = "sauce_squeeze";

    readonly List<FoodItem> foodItems = [];
    Vector3 initPos;
    PointerEvent? touchEventData;
    FoodItem? prefSnapFoodItem;
    Coroutine? stream;

    public void RegisterFoodItem(FoodItem foodItem)
    {
        if (!foodItems.Contains(foodItem)) foodItems.Add(foodItem);
    }

    public void UnregisterFoodItem(FoodItem foodItem) => foodItems.Remove(foodItem);

    /// <summary>Hops where it stands: there is food to go with it.</summary>
    public void HopForAttention()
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

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer == touchEventData) Run(DragCoroutine(pointer));
    }

    public void OnDrag(PointerEvent pointer) { }

    protected override void OnStarted()
    {
        initPos = Transform.Position;
        animator.EventReached += mark =>
        {
            if (mark == LunchMoves.Squeeze) Sound.Play(pourClips, Transform);
            if (mark == LunchMoves.SelfSplat) selfSplatParticles.Emit(10);
            if (mark == LunchMoves.SplashSauceOnFood) prefSnapFoodItem.OrNull()?.SpawnSauceParticles(10);
        };
    }

    void OnTap()
    {
        pourParticles.SpeedFactor = 1.5f;
        SpawnParticles(DropsPerSecond, .5f, pouringAnimationOnly: false);
        animator.SetTrigger("OnTap");
    }

    void StopPouring()
    {
        animator.SetTrigger("Reset");
        SpawnParticles(0, 0, pouringAnimationOnly: false);
    }

    FoodItem? GetSnapFoodItem(PointerEvent pointer)
    {
        FoodItem? nearest = null;
        float reach = DraggableFood.SnapReach;
        foreach (var food in foodItems)
            if (food.IsActiveAndEnabled
                && DraggableFood.DistanceOnScreen(pointer, food.Transform.Position) is var distance && distance < reach)
            {
                nearest = food;
                reach = distance;
            }
        return nearest;
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var plane = TimeForBreakActivityController.Instance.FoodDragPlane;
        var speed = Vector3.Zero;
        Sound.Play("item_pickup", Transform);
        Tweening.Finish(Transform);
        for (prefSnapFoodItem = null; pointer == touchEventData && pointer.IsDown;)
        {
            var food = GetSnapFoodItem(pointer);
            if (food is not null && food != prefSnapFoodItem)
            {
                animator.SetTrigger("Pour");
                pourParticles.SpeedFactor = 1;
                SpawnParticles(DropsPerSecond, 1.5f, pouringAnimationOnly: true);
            }
            else if (food is null && prefSnapFoodItem is not null) StopPouring();
            if (food is not null && (food != prefSnapFoodItem || animator.IsInState("Pour")))
                Transform.Position = Smooth.Damp(Transform.Position, food.Transform.Position.Add(y: .75f), ref speed, .15f);
            else
            {
                Transform.Position = plane.PointUnder(pointer, Camera.For(this))?.Add(y: -.25f) ?? Transform.Position;
                speed = default;
            }
            prefSnapFoodItem = food;
            yield return Wait.Frame;
        }
        prefSnapFoodItem = null;
        Transform.Position = initPos;
        StopPouring();
    }

    void SpawnParticles(float rate, float duration, bool pouringAnimationOnly)
    {
        Restart(ref stream, SpawnParticlesCoroutine(rate, duration, pouringAnimationOnly));
    }

    IEnumerator<Wait> SpawnParticlesCoroutine(float rate, float duration, bool pouringAnimationOnly)
    {
        while (pouringAnimationOnly && !animator.IsInState("Pour")) yield return Wait.Frame;
        yield return Over(duration, progress => pourParticles.Rate = (1 - progress) * rate);
        pourParticles.Rate = 0;
    }
}
