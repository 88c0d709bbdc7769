namespace Mobbi.PlayHouse;

/// <summary>Food item in the kitchen. It can be frozen, washed, cooked, baked, eaten in several bites, or fed to the dog.</summary>
sealed class FoodItem : DraggableFood, IPointerClick
{
    /// <summary>Z coordinate of food that the player has dropped on the floor.</summary>
    public const float FloorZ = -2;

    /// <summary>Opacity of the frost on completely frozen food, from 0 to 1.</summary>
    const float MaxFrostCover = .35f;

    public KitchenController room = null!;
    public ModelRenderer modelRenderer = null!;

    /// <summary>3D models of the food: the whole item, followed by one for each bite except the last.</summary>
    public Model[] biteModels = [];

    /// <summary>Reference point on the food, aligned with the water surface in the pot.</summary>
    public Transform refCookInPotParent = null!;

    /// <summary>Reference point on the food, aligned with the water surface in the sink.</summary>
    public Transform refSinkParent = null!;

    /// <summary>Reference point at the bottom of the food, aligned with its spot in the cupboard.</summary>
    public Transform refCupboardParent = null!;

    /// <summary>Reference point at the bottom of the food, aligned with its spot in the oven.</summary>
    public Transform refOvenParent = null!;

    /// <summary>Reference point at the bottom of the food, aligned with its spot in the fridge.</summary>
    public Transform refFridgeParent = null!;

    /// <summary>Reference point at the bottom of the food, aligned with its spot on the table.</summary>
    public Transform refTableParent = null!;

    public Steam steam = null!;
    public Frost frost = null!;
    public bool FitsCupboard = true;
    public Colour FrozenColor = new(0x239EFF);

    readonly List<KitchenActivity> processedKitchenActivities = [];
    Coroutine? freezing;
    Coroutine? hopping;
    KitchenDog? snapToDog;

    /// <summary>How frozen the food is, from 0 (not at all) to 1 (completely).</summary>
    float frozenAmount;

    /// <summary>Position of the 3D model relative to the food. The model only leaves it while it hops.</summary>
    Vector3 modelPosition;

    public FoodItem() => servings = 3;

    public bool IsReadyToServe { get; private set; }

    protected override IReadOnlyList<ICanHoldItem> Holders => room.KitchenCharacters;

    protected override IReadOnlyList<IFoodPlace> Places => room.KitchenActivities;

    protected override void OnCreated() => modelPosition = modelRenderer.Transform.LocalPosition;

    protected override void OnDestroyed()
    {
        if (room.dog.IsActiveAndEnabled && room.dog.ObjectOfInterest == Transform) room.dog.LookAround();
    }

    public override Transform? GetGrip(IFoodPlace place) => PickRefTransform(place as KitchenActivity);

    /// <summary>
    /// Returns the food's reference point for a place in the kitchen, such as the oven. For null, returns the point by which the player
    /// drags it.
    /// </summary>
    public Transform? PickRefTransform(KitchenActivity? activity) => activity switch
    {
        CookerActivity => refCookInPotParent,
        CupboardActivity => refCupboardParent,
        OvenActivity => refOvenParent,
        FridgeActivity => refFridgeParent,
        SinkActivity => refSinkParent,
        DinnerTableActivity => refTableParent,
        _ => dragGrip,
    };

    /// <summary>Attaches the food to hands or to a place in the kitchen. Its 3D model hops there from where it was.</summary>
    /// <param name="grip">Child of the food that is aligned with the hands or the place.</param>
    public void HopTo(Transform parent, Transform? grip)
    {
        const float HopSeconds = .25f;
        const float RelativeHopHeight = .25f;
        var model = modelRenderer.Transform;
        var start = model.Position;
        AttachTo(parent, grip);
        float height = RelativeHopHeight * Vector3.Distance(start, Transform.PointToWorld(modelPosition));
        Over(ref hopping, HopSeconds, progress =>
            model.Position = Curves.GetThrowPosition(start, Transform.PointToWorld(modelPosition), height, progress));
    }

    public void DoSteamParticles() => steam.StartSteam();

    public void StopSteamParticles() => steam.StopSteam();

    public void DoFrostParticles() => frost.Freeze();

    public void StopFrostParticles() => frost.Unfreeze();

    public Bounds GetRendererBounds() => modelRenderer.Bounds;

    public bool IsProcessedByActivity(KitchenActivity activity) => processedKitchenActivities.Contains(activity);

    /// <summary>
    /// Marks the food as processed by a place in the kitchen. If the place cooks, bakes or washes food, the food becomes ready to serve.
    /// </summary>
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

    public void Freeze(bool immediate) => FreezeTo(1, duration: immediate ? 0 : 1);

    void FreezeTo(float amount, float duration) => Restart(ref freezing, FreezeRoutine(amount, duration));

    IEnumerator<Wait> FreezeRoutine(float amount, float duration)
    {
        float start = frozenAmount;
        modelRenderer.Properties.Set(Surface.BlendColour, (RgbaColour)FrozenColor.Mix(Palette.Milk, .55f));
        yield return Over(duration, progress =>
        {
            frozenAmount = float.Lerp(start, amount, progress);
            modelRenderer.Properties.Set(Surface.BlendAmount, MaxFrostCover * frozenAmount);
        });
    }

    public void Unfreeze()
    {
        StopFrostParticles();
        FreezeTo(0, duration: 2);
    }

    public void Bite()
    {
        servings--;
        int stage = Math.Clamp(biteModels.Length - servings, 0, biteModels.Length - 1);
        modelRenderer.Model = biteModels[stage];
    }

    /// <summary>Destroys the food. Frees the hands of the character holding it immediately, not at the end of the frame.</summary>
    public void DetachAndDestroy()
    {
        Transform.Parent = null;
        Object.Destroy();
    }

    // Does nothing, because OnTap already forwards taps to the food's holder. Without this handler, the holder would receive each tap
    // twice.
    public void OnPointerClick(PointerEvent pointer) { }

    protected override void OnTap(PointerEvent pointer)
    {
        if (this.GetInParents<KitchenActivity>() is { } activity) activity.OnTap();
        else this.GetInParents<KitchenCharacter>()?.OnTap(pointer);
    }

    protected override bool IsSuitable(IFoodPlace place) => FitsCupboard || place is not CupboardActivity;

    protected override void HandlePickedUp()
    {
        room.dog.FollowFoodItem(this);
        room.LookAt(Transform);
        this.GetInParents<KitchenActivity>()?.ItemTaken(this);
        this.GetInParents<KitchenCharacter>()?.EndMeal();
    }

    protected override void HandleRelease() => room.MakeCharactersLookAwayFrom(Transform);

    protected override bool TryMoveToOtherTarget(PointerEvent pointer)
    {
        snapToDog = GetSnapToDog(pointer, SnapReach);
        if (snapToDog is not null) PutOnFloor(snapToDog.Transform.Position.Add(z: -1));
        return snapToDog is not null;
    }

    KitchenDog? GetSnapToDog(PointerEvent pointer, float relativeScreenRadius)
    {
        var dog = room.dog;
        if (dog.IsEating || !dog.CanFollowInside) return null;
        float distance = GetScreenDistance(pointer, ItemHolderExtensions.GetReachPoint(dog.Transform, dog.Transform));
        return distance < relativeScreenRadius ? dog : null;
    }

    void PutOnFloor(Vector3 position) => Transform.SetPose(position with { Y = 0 }, Quaternion.Identity);

    protected override void Drop(PointerEvent pointer)
    {
        if (IsForDog())
        {
            PutOnFloor(snapToDog is null ? Transform.Position with { Z = FloorZ } : Transform.Position);
            room.dog.Eat(this);
        }
        else base.Drop(pointer);
    }

    // The dog also comes for food that is dropped anywhere else in the dining room, unless the player throws it away.
    bool IsForDog()
    {
        if (snapToDog is not null) return true;
        return room.dog.CanFollowInside && !IsFlickAwayGesture(DragVelocity);
    }
}
