namespace Mobbi.Farm;

/// <summary>A food, or the water bucket: it is dragged, thrown, put on pegs, held, and eaten bite by bite.</summary>
public sealed class Item : Component, IHoldable, ISnappable
{
    /// <summary>The places on it that meet a hand or a mouth, and a peg.</summary>
    public Transform holdInHandsRef = null!;
    public BaseSnapHole? SnapHole { get; set; }
    public float floorLevel;
    public bool isEdible;

    /// <summary>Its place in <see cref="GM_Feeding.foodPrefabs"/>.</summary>
    public int kind;

    /// <summary>Of its crumbs.</summary>
    public Colour skinColor = Palette.Milk, pulpColor = Palette.Milk;

    /// <summary>Bites that are left.</summary>
    public int Servings = 1;

    PhysicsBody? body;
    Renderer foodRenderer = null!;
    VelocityTracker hand;

    public event Action<Item>? OnDestroyEvent, OnBiteEvent, OnBeginDragEvent, HandleTapEvent;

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

    public void StartBeenEaten() => IsBeenEaten = true;

    /// <returns>The servings that are left; -1 if it is nothing to eat.</returns>
    public int Bite()
    {
        if (!isEdible) return -1;
        Servings--;
        OnBiteEvent?.Invoke(this);
        if (Servings > 0) return Servings;

        // The mouth is empty at once.
        Transform.Parent = null;
        Object.Destroy();
        return Servings;
    }

    /// <summary>One that lies still stays where it is, whoever bumps into it.</summary>
    public void Settle()
    {
        if (body?.Velocity.Length() < .1f) body.IsDynamic = false;
    }

    /// <summary>From now on it goes along with a hand or a mouth, and a finger on it means whoever holds it.</summary>
    public void PlaceAt(Transform grabber)
    {
        foreach (var shape in Transform.GetAllBelow<Collider>()) shape.IsEnabled = false;
        Join(holdInHandsRef, grabber);
    }

    public void AttachToPeg(BaseSnapPeg peg)
    {
        if (!peg.IsAvailableAndUnoccupied || SnapHole is not { } hole) return;
        peg.Attach(this);
        Join(hole.Transform, peg.Transform);
    }

    public void DetachFromPeg()
    {
        Peg?.Detach(this);
        Transform.Parent = null;
    }

    public void HandleTap(PointerEvent finger)
    {
        HandleTapEvent?.Invoke(this);
        if (body is not { IsDynamic: true })
        {
            Object.Act("Wobble");
            return;
        }

        // Near an edge of the picture it hops away from that.
        float toLeft = Transform.Position.X - Camera.Of(this).LeftEdge(Transform.Position).X;
        float toRight = Camera.Of(this).RightEdge(Transform.Position).X - Transform.Position.X;
        body.Velocity = new(toRight < 2 ? -3 : toLeft < 2 ? 3 : Chance.Between(-3, 3f), 8, 0);
    }

    public void HandleDragBegin(PointerEvent finger)
    {
        DetachFromPeg();
        body?.IsDynamic = false;
        hand = new(Transform.Position);
        OnBeginDragEvent?.Invoke(this);
    }

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent finger)
    {
        Transform.SetPose(AboveFloor(position), rotation);
        hand.Update(Transform.Position);
    }

    public void HandleDragEnd(PointerEvent finger)
    {
        if (Peg is not null || this.GetAbove<ICanHoldItem>() is not null) return;
        body?.IsDynamic = true;
        body?.Velocity = hand.Velocity;
    }

    protected override void OnCreated()
    {
        body = this.Get<PhysicsBody>();
        foodRenderer = this.RequireBelow<Renderer>();
        foodRenderer.BecameInvisible += () =>
        {
            if (body is { IsDynamic: true }) Object.Destroy();
        };
    }

    /// <summary>
    /// Flung out of the picture by a quick hand, it is free only where nobody sees it, and cannot go out of sight any more.
    /// </summary>
    protected override void OnUpdate()
    {
        if (body is not { IsDynamic: true } || IsVisible) return;
        if (Transform.Position.Y < Camera.Of(this).TopEdge(Transform.Position).Y) Object.Destroy();
    }

    protected override void OnDestroyed() => OnDestroyEvent?.Invoke(this);

    void Join(Transform own, Transform other)
    {
        body?.IsDynamic = false;
        Transform.Rotation = other.Rotation * Quaternion.Inverse(own.LocalRotation);
        Transform.Position = AboveFloor(Transform.Position + other.Position - own.Position);
        Transform.Parent = other;
    }

    Vector3 AboveFloor(Vector3 position) => position.With(y: MathF.Max(position.Y, floorLevel));
}
