namespace Mobbi.PlayHouse;

/// <summary>A piece of food in the kitchen. It is frozen, washed or cooked, eaten bite by bite, or given to the dog.</summary>
sealed class FoodItem : DraggableFood, IPointerClick
{
    /// <summary>How much of its colour the frost covers at most.</summary>
    const float MaxFrostCover = .35f;

    public KitchenController room = null!;
    public ModelRenderer look = null!;

    /// <summary>What it looks like whole, and after each bite but the last.</summary>
    public Model[] biteModels = [];

    /// <summary>The points of it that go onto each place: it swims deep in pot and sink, and lies askew on a shelf.⧉6</summary>
    public Transform refCookInPotParent = null!;
    public Transform refSinkParent = null!;
    public Transform refCupboardParent = null!;
    public Transform refOvenParent = null!;
    public Transform refFridgeParent = null!;
    public Transform refTableParent = null!;

    public Steam steam = null!;
    public Frost frost = null!;
    public bool FitsCupboard = true;
    public Colour FrozenColor = new(0x239EFF);

    readonly List<KitchenActivity> processedKitchenActivities = [];
    Coroutine? freezing;
    KitchenDog? snapToDog;

    public FoodItem() => Servings = 3;

    public bool IsReadyToServe { get; private set; }

    public float FrozenAmount { get; private set; }

    protected override IReadOnlyList<ICanHoldItem> Holders => room.KitchenCharacters;

    protected override IReadOnlyList<IFoodPlace> Places => room.KitchenActivities;

    public override Transform? GripFor(IFoodPlace place) => PickRefTransform(place as KitchenActivity);

    public Transform? PickRefTransform(KitchenActivity? activity) => activity switch
    {
        CookerActivity => refCookInPotParent,
        CupboardActivity => refCupboardParent,
        OvenActivity => refOvenParent,
        FridgeActivity => refFridgeParent,
        SinkActivity => refSinkParent,
        DinnerTableActivity => refTableParent,
        _ => draggingRef,
    };

    public void DoSteamParticles() => steam.StartSteam();

    public void StopSteamParticles() => steam.StopSteam();

    public void DoFrostParticles() => frost.Freeze();

    public void StopFrostParticles() => frost.Unfreeze();

    public Bounds GetRendererBounds() => look.Bounds;

    public bool IsProcessedByActivity(KitchenActivity activity) => processedKitchenActivities.Contains(activity);

    public void ProcessByActivity(KitchenActivity activity)
    {
        if (!IsProcessedByActivity(activity)) processedKitchenActivities.Add(activity);
        if (activity.IsProcessingFood) IsReadyToServe = true;
    }

    public void UnprocessByActivity(KitchenActivity activity)
    {
        processedKitchenActivities.Remove(activity);
        if (activity.IsProcessingFood) IsReadyToServe = false;
    }

    public void Freeze(bool immediate) => FreezeTo(1, immediate ? 0 : 1);

    public void Unfreeze()
    {
        StopFrostParticles();
        FreezeTo(0, 2);
    }

    public void Bite() => look.Model = biteModels[Math.Clamp(biteModels.Length - --Servings, 0, biteModels.Length - 1)];

    /// <summary>It is gone, and whatever held it is empty at once.</summary>
    public void Discard()
    {
        Transform.Parent = null;
        Object.Destroy();
    }

    // It passes its taps on by itself, and whoever holds it must not hear them twice.
    public void OnPointerClick(PointerEvent pointer) { }

    protected override void OnTap(PointerEvent pointer)
    {
        if (this.GetAbove<KitchenActivity>() is { } activity) activity.OnTap();
        else this.GetAbove<KitchenCharacter>()?.OnTap(pointer);
    }

    protected override bool Suits(IFoodPlace place) => FitsCupboard || place is not CupboardActivity;

    protected override void HandlePickedUp()
    {
        room.dog.FollowFoodItem(this);
        room.LookAt(Transform);
        this.GetAbove<KitchenActivity>()?.ItemTaken(this);
        this.GetAbove<KitchenCharacter>()?.EndMeal();
    }

    protected override void HandleLetGo() => room.LookAwayFrom(Transform);

    protected override bool IsLuredAway(PointerEvent pointer)
    {
        snapToDog = GetSnapToDog(pointer, SnapReach);
        if (snapToDog is not null) PutOnFloor(snapToDog.Transform.Position.Add(z: -1));
        return snapToDog is not null;
    }

    protected override void Drop(PointerEvent pointer)
    {
        if (snapToDog is null && (!room.dog.CanFollowInside || IsFlickAwayGesture(DragVelocity)))
        {
            base.Drop(pointer);
            return;
        }
        PutOnFloor(Transform.Position);
        room.dog.Eat(this);
    }

    protected override void OnDestroyed()
    {
        if (room.dog.IsActiveAndEnabled && room.dog.ObjectOfInterest == Transform) room.dog.LookAround();
    }

    KitchenDog? GetSnapToDog(PointerEvent pointer, float relativeScreenRadius) => room.dog is { IsEating: false, CanFollowInside: true } dog
        && DistanceOnScreen(pointer, ReachOf(dog.Transform, dog.Transform)) < relativeScreenRadius ? dog : null;

    void PutOnFloor(Vector3 position) => Transform.SetPose(position with { Y = 0 }, Quaternion.Identity);

    void FreezeTo(float amount, float duration) => Restart(ref freezing, FreezeRoutine(amount, duration));

    IEnumerator<Wait> FreezeRoutine(float amount, float duration)
    {
        float start = FrozenAmount;
        look.Properties.Set(Surface.BlendColour, (Tint)FrozenColor.Mix(Palette.Milk, .55f));
        yield return Over(duration, progress =>
        {
            FrozenAmount = float.Lerp(start, amount, progress);
            look.Properties.Set(Surface.BlendAmount, MaxFrostCover * FrozenAmount);
        });
    }
}
