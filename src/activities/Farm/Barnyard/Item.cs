namespace Mobbi.Farm;

/// <summary>
/// Food or water bucket in the barnyard. It can be dragged, thrown, placed on a peg or held by a character. Food is eaten bite by bite.
/// </summary>
public sealed class Item : Component, IHoldable, ISnappable, ICollisionStay
{
    /// <summary>Result of <see cref="Bite"/> for inedible items.</summary>
    const int NotEdible = -1;

    /// <summary>Maximum speed at which the item counts as at rest, in units per second.</summary>
    const float RestingSpeed = .1f;

    /// <summary>Upward velocity of the item when tapped, in units per second.</summary>
    const float HopVelocityY = 8;

    /// <summary>Grip: the point of the item that is aligned with the holder's hand or mouth.</summary>
    public Transform holdInHandsRef = null!;

    public float floorLevel;
    public bool isEdible;

    /// <summary>Index of the food in <see cref="GM_Feeding.foodPrefabs"/>.</summary>
    public int kind;

    /// <summary>Colour of the crumbs from the skin.</summary>
    public Colour skinColor = Palette.Milk;

    /// <summary>Colour of the crumbs from the flesh.</summary>
    public Colour pulpColor = Palette.Milk;

    /// <summary>Number of bites left.</summary>
    public int Servings = 1;

    PhysicsBody? body;
    Renderer foodRenderer = null!;
    VelocityTracker velocityTracker;

    public event Action<Item>? OnDestroyEvent, OnBiteEvent, OnBeginDragEvent, HandleTapEvent;

    /// <summary>Point of the item that is aligned with a peg, or null if the item does not fit on pegs.</summary>
    public BaseSnapHole? SnapHole { get; set; }

    public bool IsBeenEaten { get; private set; }

    public bool IsVisible => foodRenderer.IsVisible;

    public bool Draggable
    {
        get => this.Get<DraggableItem>()?.CanDrag ?? false;
        set => this.Get<DraggableItem>()?.CanDrag = value;
    }

    Transform ISnappable.transform => Transform;

    Transform IHoldable.Transform { get => Transform; set { } }

    Transform IHoldable.HoldInHandsRef { get => holdInHandsRef; set { } }

    BaseSnapPeg? Peg => SnapHole?.AttachedPeg;

    protected override void OnCreated()
    {
        body = this.Get<PhysicsBody>();
        foodRenderer = this.RequireInChildren<Renderer>();
        foodRenderer.BecameInvisible += () =>
        {
            if (body is { IsDynamic: true }) Object.Destroy();
        };
    }

    /// <summary>Destroys an item that the player has released off-screen, for which BecameInvisible is not raised.</summary>
    protected override void OnUpdate()
    {
        if (body is not { IsDynamic: true } || IsVisible) return;
        if (Transform.Position.Y < Camera.GetCameraOf(this).GetTopEdge(Transform.Position).Y) Object.Destroy();
    }

    protected override void OnDestroyed() => OnDestroyEvent?.Invoke(this);

    public void HandleTap(PointerEvent pointer)
    {
        HandleTapEvent?.Invoke(this);
        if (body is { IsDynamic: true }) body.Velocity = new(ChooseHopVelocityX(), HopVelocityY, 0);
        else Object.TriggerAnimation("Wobble");
    }

    // Returns a random horizontal velocity for the item's hop, in units per second. Near an edge of the screen, the item always hops away
    // from the edge.
    float ChooseHopVelocityX()
    {
        const float EdgeDistance = 2;
        const float MaxVelocity = 3;
        var camera = Camera.GetCameraOf(this);
        var position = Transform.Position;
        float distanceToLeft = position.X - camera.GetLeftEdge(position).X;
        float distanceToRight = camera.GetRightEdge(position).X - position.X;
        if (distanceToRight < EdgeDistance) return -MaxVelocity;
        if (distanceToLeft < EdgeDistance) return MaxVelocity;
        return GameRandom.Range(-MaxVelocity, MaxVelocity);
    }

    public void HandleDragBegin(PointerEvent pointer)
    {
        DetachFromPeg();
        body?.IsDynamic = false;
        velocityTracker = new(Transform.Position);
        OnBeginDragEvent?.Invoke(this);
    }

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        Transform.SetPose(ClampAboveFloor(position), rotation);
        velocityTracker.Update(Transform.Position);
    }

    public void HandleDragEnd(PointerEvent pointer)
    {
        if (Peg is not null || this.GetInParents<ICanHoldItem>() is not null) return;
        body?.IsDynamic = true;
        body?.Velocity = velocityTracker.Velocity;
    }

    // Makes an animal eat the food that has fallen onto it. Otherwise, the food would lie in mid-air above its back.
    void ICollisionStay.OnCollisionStay(Contact contact)
    {
        const float MinUpwardNormal = .5f;
        if (!isEdible || contact.Normal.Y < MinUpwardNormal || contact.Other.Get<FarmCharacter>() is not { } animal) return;
        if (!animal.IsDragged && animal.HasEmptyHands() && GM_Feeding.CanEat(animal)) animal.AssignFoodToEat(this);
        // A body at rest receives no calls, and would stay there after the animal's meal.
        else body?.Wake();
    }

    public void AttachToPeg(BaseSnapPeg peg)
    {
        if (!peg.IsAvailableAndUnoccupied || SnapHole is not { } hole) return;
        peg.Attach(this);
        AttachAt(hole.Transform, peg.Transform);
    }

    public void DetachFromPeg()
    {
        Peg?.Detach(this);
        Transform.Parent = null;
    }

    /// <summary>Attaches the item to a hand or mouth, and disables its colliders so that touches reach the holder.</summary>
    public void PlaceAt(Transform grabber)
    {
        foreach (var collider in Transform.GetAllInChildren<Collider>()) collider.IsEnabled = false;
        AttachAt(holdInHandsRef, grabber);
    }

    // Makes the item a child of a target, so that one of the item's points is aligned with the target.
    void AttachAt(Transform point, Transform target)
    {
        body?.IsDynamic = false;
        var (position, rotation) = (Transform.Position, Transform.Rotation);
        Transform.Rotation = target.Rotation * Quaternion.Inverse(point.LocalRotation);
        Transform.Position = ClampAboveFloor(Transform.Position + target.Position - point.Position);
        Transform.Parent = target;
        Transform.GlideFrom(position, rotation);
    }

    Vector3 ClampAboveFloor(Vector3 position) => position.With(y: MathF.Max(position.Y, floorLevel));

    /// <summary>Freezes the item in place if it is at rest, so that other objects cannot push it away.</summary>
    public void Settle()
    {
        if (body?.Velocity.Length() < RestingSpeed) body.IsDynamic = false;
    }

    public void StartBeenEaten() => IsBeenEaten = true;

    /// <summary>Takes a bite of the food. The last bite destroys it.</summary>
    /// <returns>The number of bites left, or -1 if the item is inedible.</returns>
    public int Bite()
    {
        if (!isEdible) return NotEdible;
        Servings--;
        OnBiteEvent?.Invoke(this);
        if (Servings <= 0) Vanish();
        return Servings;
    }

    void Vanish()
    {
        // The item is detached first, so that the HeldItem property of the animal is null immediately.
        Transform.Parent = null;
        Object.Destroy();
    }
}
