using AudioId = Mobbi.AirplaneAdventures.LoadsOfLuggageController.AudioId;
using ColorChoice = Mobbi.AirplaneAdventures.LoadsOfLuggageController.ColorChoice;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Piece of luggage that belongs in the cart of the same colour. The player drags it there, or taps it to make it fly there. Other carts
/// throw it out again.
/// </summary>
public class Luggage : Component, ISnappable, IPointerDown, IPointerUp
{
    /// <summary>Scale of luggage on the conveyor belt, which is further from the camera than the carts.</summary>
    public const float conveyorBeltScale = 1.1f;

    public const float baseShadowHeight = -.08f;
    public const float baseZPosition = -1.62f;

    const float screenEdge = .75f;
    const float screenOffset = 1.1f;
    const float spawnHeight = 4.6f;
    const float tapTrigger = .3f;

    public LoadsOfLuggageController game = null!;
    public DraggableItem draggableItem = null!;
    public LuggageMovement movement = null!;
    public LuggageDelivery delivery = null!;
    public BaseSnapHole SnapHole { get; set; } = null!;
    public PhysicsBody rigidBody = null!;
    public LuggageShadow shadow = null!;
    public ColorChoice colorChoice = ColorChoice.Null;

    /// <summary>Minimum height of the luggage while it is dragged, in units.</summary>
    public float floorLevel = -.14f;

    /// <summary>Rotation of the luggage in a cart, as Euler angles in degrees.</summary>
    public Vector3 baseRotation = new(0, -90, 0);

    Coroutine? throwOut;

    // Snap peg from which the luggage was taken. Null if it was not on the conveyor belt.
    BaseSnapPeg? origin;

    double pointerDownTime = double.NegativeInfinity;

    public bool IsInteractable { get; private set; }

    /// <summary>Whether the luggage is in the correct cart, or flying into it.</summary>
    public bool IsCollected { get; private set; }

    public bool IsDragging { get; private set; }

    /// <summary>Whether the luggage is airborne, falling to the floor.</summary>
    public bool IsInAir => rigidBody.IsDynamic && Transform.Position.Y > floorLevel + .1f;

    Transform ISnappable.transform => Transform;

    /// <summary>Free snap peg below the dragged luggage, where it will drop when released. Null if there is none.</summary>
    public BaseSnapPeg? NearestPegBelow { get; private set; }

    ConveyorBelt Belt => game.conveyorBelt;

    protected override void OnCreated()
    {
        draggableItem.CanDrag = false;
        draggableItem.AddSnapPegs(Belt.conveyorBeltSnapPegs);
        draggableItem.AddSnapPegs(game.CartsInUse.Select(static cart => cart.cartSnapPeg!));
        draggableItem.OnDragBegin += HandleDragBegin;
        draggableItem.OnDragUpdate += HandleDragUpdate;
        draggableItem.OnDragEnd += HandleDragEnd;
        draggableItem.OnAttachedToPeg += HandleAttachedToPeg;
        draggableItem.OnRemovedFromPeg += HandleRemovedFromPeg;
    }

    protected override void OnDestroyed() => Belt.ActiveLuggage.Remove(this);

    public void InitializeLuggage()
    {
        SetInteractable(true);
        movement.Begin();
    }

    /// <summary>Sets whether the player can tap and drag the luggage. Disabling this also stops the luggage.</summary>
    public void SetInteractable(bool isInteractable)
    {
        draggableItem.CanDrag = isInteractable;
        IsInteractable = isInteractable;
        if (isInteractable) return;
        IsDragging = false;
        StopMoving();
        draggableItem.CancelDrag();
    }

    public bool CheckIsInteractbale() => IsAlive && IsInteractable && !IsCollected;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (CheckIsInteractbale()) pointerDownTime = Time.Now;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        bool isTap = Time.Now - pointerDownTime < tapTrigger;
        if (isTap && !IsDragging && CheckIsInteractbale()) ReactToTap();
    }

    void ReactToTap()
    {
        if (colorChoice == game.TapCartColorChoice && game.tapOptionHighlight.IsActive) delivery.GoToWoodenCrate(game.ActiveTapCart!);
        else if (rigidBody.IsDynamic && !IsInAir) HopOnFloor();
        else movement.Wobble();
    }

    // Makes the luggage hop on the floor. Called when the player taps it but it does not match the selected cart.
    void HopOnFloor()
    {
        rigidBody.Velocity = new(0, 3, 0);
        game.PlayAudio(AudioId.Item_Prompt);
    }

    void HandleDragBegin(PointerEvent pointer)
    {
        if (!CheckIsInteractbale()) return;
        IsDragging = true;
        origin = movement.NearestPeg;
        StopMoving();
        Transform.Parent = null;
        Transform.LocalScale = Vector3.One;
        DetachFromPeg();
        game.RemoveLooseLuggage(this);
    }

    void StopMoving()
    {
        throwOut?.Stop();
        movement.Stop();
        rigidBody.IsDynamic = false;
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        if (!IsDragging) return;
        shadow.yPosition = baseShadowHeight;
        if (draggableItem.NearestSnapPeg is null)
        {
            FollowBeltBelow();
            rotation = NearestPegBelow?.Transform.Rotation ?? rotation;
        }
        Transform.SetPose(position with { Y = MathF.Max(position.Y, floorLevel) }, rotation);
    }

    void FollowBeltBelow()
    {
        NearestPegBelow = Belt.FindAboveNearestSnapPeg(SnapHole.Transform.Position, origin);
        var beltPeg = NearestPegBelow == Belt.SlideStartSnapPeg ? null : NearestPegBelow;
        SetDragPlaneOffset(NearestPegBelow?.Transform.Position.Z ?? baseZPosition);
        if (beltPeg is not null) shadow.yPosition = beltPeg.Transform.Position.Y;
        Transform.LocalScale = new(beltPeg is null ? 1 : conveyorBeltScale);
    }

    void SetDragPlaneOffset(float z) => draggableItem.DraggingPlane = DragPlane.CreateThrough(new(0, 0, z));

    void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        Transform.LocalScale = new(peg.GetInParents<LuggageCart>() is null ? conveyorBeltScale : 1);
        shadow.ToggleShadow(false);
    }

    public void HandleRemovedFromPeg(BaseSnapPeg? peg) => DetachFromPeg();

    /// <summary>Detaches the luggage from its snap peg, if there is one, and clears the peg that it would have dropped onto.</summary>
    internal void DetachFromPeg()
    {
        SnapHole.AttachedPeg?.Detach(this);
        NearestPegBelow = null;
        shadow.ToggleShadow(CheckIsInteractbale());
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsDragging) return;
        IsDragging = false;
        Drop();
    }

    void Drop()
    {
        var peg = SnapHole.AttachedPeg ?? NearestPegBelow;
        if (peg is null) DropOnFloor();
        else if (peg.GetInParents<LuggageCart>() is { } cart) HandleDroppedInCart(cart);
        else
        {
            DetachFromPeg();
            movement.DropOnConveyor(peg);
        }
    }

    void HandleDroppedInCart(LuggageCart cart)
    {
        if (cart.ColorChoice == colorChoice) delivery.Collect(cart);
        else if (this.Get<AnimalLuggage>() is null) throwOut = SpitToFloor();
    }

    /// <summary>Marks the luggage as collected, and disables touch for it.</summary>
    public void MarkCollected()
    {
        IsCollected = true;
        SetInteractable(false);
    }

    Coroutine SpitToFloor()
    {
        DetachFromPeg();
        Vector3 start = Transform.Position;
        Vector3 target = start with { Z = baseZPosition };
        return Over(.6f, t => Transform.Position = Vector3.Lerp(start, target, t).Add(y: .6f * TransformMath.GetHalfSine(t)),
            onComplete: SettleOnFloor);
    }

    public void DropOnFloor()
    {
        StopMoving();
        Transform.Parent = null;
        DetachFromPeg();
        Transform.SetPose(Transform.Position with { Z = baseZPosition }, draggableItem.DragRotation);
        SetInteractable(true);
        SettleOnFloor();
    }

    void SettleOnFloor()
    {
        Transform.LocalScale = Vector3.One;
        shadow.yPosition = baseShadowHeight;
        shadow.ToggleShadow(true);
        rigidBody.IsDynamic = true;
        game.AddLooseLuggage(this);
    }

    protected override void OnLateUpdate()
    {
        if (rigidBody.IsDynamic && IsOffScreen()) SetLuggageBackOnScreen();
    }

    bool IsOffScreen() => game.IsActiveScene && (Transform.Position.X < game.ScreenLeftPosition.X + screenEdge
        || Transform.Position.X > game.ScreenRightPosition.X - screenEdge);

    void SetLuggageBackOnScreen()
    {
        game.RemoveLooseLuggage(this);
        float x = GameRandom.Range(game.ScreenLeftPosition.X + screenOffset, game.ScreenRightPosition.X - screenOffset);
        Transform.Position = new(x, spawnHeight, baseZPosition);
        DropOnFloor();
    }
}
