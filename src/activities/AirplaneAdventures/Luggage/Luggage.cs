using AudioId = Mobbi.AirplaneAdventures.LoadsOfLuggageController.AudioId;
using ColorChoice = Mobbi.AirplaneAdventures.LoadsOfLuggageController.ColorChoice;

namespace Mobbi.AirplaneAdventures;

/// <summary>A piece of luggage. It is dragged or tapped into the cart of its colour; another cart spits it out.</summary>
public class Luggage : Component, ISnappable, IPointerDown, IPointerUp
{
    /// <summary>Its size on the belt, which is further off.</summary>
    public const float conveyorBeltScale = 1.1f;

    public const float baseShadowHeight = -.08f, baseZPosition = -1.62f;

    const float screenEdge = .75f, screenOffset = 1.1f, spawnHeight = 4.6f, tapTrigger = .3f;

    public LoadsOfLuggageController game = null!;
    public DraggableItem draggableItem = null!;
    public BeltJourney journey = null!;
    public BaseSnapHole SnapHole { get; set; } = null!;
    public PhysicsBody rigidBody = null!;
    public LuggageShadow shadow = null!;
    public ColorChoice colorChoice = ColorChoice.Null;

    /// <summary>It cannot be dragged below this height.</summary>
    public float floorLevel = -.14f;

    /// <summary>Its angles in a crate.</summary>
    public Vector3 baseRotation = new(0, -90, 0);

    Coroutine? move;

    // Where the finger has taken it off the belt.
    (BaseSnapPeg Peg, Vector3 Place)? origin;

    double pointerDownTime = double.NegativeInfinity;

    public bool IsInteractable { get; private set; }

    /// <summary>It is in a crate, or flies there.</summary>
    public bool IsCollected { get; private set; }

    public bool IsDragging { get; private set; }

    /// <summary>It falls to the floor.</summary>
    public bool IsInAir => rigidBody.IsDynamic && Transform.Position.Y > floorLevel + .1f;

    Transform ISnappable.transform => Transform;

    /// <summary>The one that the finger holds it above, as against the one that it has clicked onto.</summary>
    public BaseSnapPeg? PegBelow { get; private set; }

    ConveyorBelt Belt => game.conveyorBelt;

    public void InitializeLuggage()
    {
        SetInteractable(true);
        journey.Begin();
    }

    /// <summary>Switched off, it also stops wherever it was going.</summary>
    public void SetInteractable(bool isInteractable)
    {
        IsInteractable = draggableItem.CanDrag = isInteractable;
        if (isInteractable) return;
        IsDragging = false;
        Halt();
        draggableItem.CancelDrag();
    }

    public bool CheckIsInteractbale() => IsAlive && IsInteractable && !IsCollected;

    public bool HasColorsRemaing() =>
        Belt.ActiveLuggage.Exists(other => other != this && !other.IsCollected && other.colorChoice == colorChoice);

    public void DropOnFloor()
    {
        Halt();
        Transform.Parent = null;
        HandleRemovedFromPeg(null);
        Transform.SetPose(Transform.Position with { Z = baseZPosition }, draggableItem.DragRotation);
        SetInteractable(true);
        LieLoose();
    }

    public void HandleRemovedFromPeg(BaseSnapPeg? peg)
    {
        SnapHole.AttachedPeg?.Detach(this);
        PegBelow = null;
        shadow.ToggleShadow(CheckIsInteractbale());
    }

    public void OnPointerDown(PointerEvent finger)
    {
        if (CheckIsInteractbale()) pointerDownTime = Time.Now;
    }

    public void OnPointerUp(PointerEvent finger)
    {
        if (!CheckIsInteractbale() || IsDragging || Time.Now - pointerDownTime >= tapTrigger) return;
        if (colorChoice == game.TapCartColorChoice && game.tapOptionHighlight.IsActive) GoToWoodenCrate(game.ActiveTapCart!);
        else if (rigidBody.IsDynamic && !IsInAir) HopOnFloor();
        else journey.Wobble();
    }

    protected override void OnCreated()
    {
        draggableItem.CanDrag = false;
        draggableItem.AddSnapPegs(Belt.conveyorBeltSnapPegs);
        draggableItem.AddSnapPegs(game.luggageCarts.Skip(1).Take(game.CartCount).Select(static cart => cart.cartSnapPeg!));
        draggableItem.OnDragBegin += HandleDragBegin;
        draggableItem.OnDragUpdate += HandleDragUpdate;
        draggableItem.OnDragEnd += HandleDragEnd;
        draggableItem.OnAttachedToPeg += HandleAttachedToPeg;
        draggableItem.OnRemovedFromPeg += HandleRemovedFromPeg;
    }

    protected override void OnLateUpdate()
    {
        if (rigidBody.IsDynamic && IsOffScreen()) SetLuggageBackOnScreen();
    }

    protected override void OnDestroyed() => Belt.ActiveLuggage.Remove(this);

    // Whatever moved it lets go: the belt, an arc, or physics.
    void Halt()
    {
        move?.Stop();
        journey.Stop();
        rigidBody.IsDynamic = false;
    }

    // What no cart wants now still answers.
    void HopOnFloor()
    {
        rigidBody.Velocity = new(0, 3, 0);
        game.PlayAudio(AudioId.Item_Prompt);
    }

    void LieLoose()
    {
        Transform.LocalScale = Vector3.One;
        shadow.yPosition = baseShadowHeight;
        shadow.ToggleShadow(true);
        rigidBody.IsDynamic = true;
        game.AddLooseLuggage(this);
    }

    void HandleDragBegin(PointerEvent finger)
    {
        if (!CheckIsInteractbale()) return;
        IsDragging = true;
        // One that has rolled on from a resting finger comes back to it.
        draggableItem.applyDragOffset = Pointers.HitsAt(finger.PressPosition).Any(hit => hit.Object == Object);
        origin = journey.NearestPeg is { } near ? (near, Transform.Position) : null;
        Halt();
        Transform.Parent = null;
        Transform.LocalScale = Vector3.One;
        HandleRemovedFromPeg(null);
        game.RemoveLooseLuggage(this);
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent finger)
    {
        if (!IsDragging) return;
        shadow.yPosition = baseShadowHeight;
        if (draggableItem.NearestSnapPeg is null)
        {
            var below = PegBelow = FindAboveNearestSnapPeg();
            SetDragPlaneOffset(below?.Transform.Position.Z ?? baseZPosition);
            var onBelt = below == Belt.SlideStartSnapPeg ? null : below;
            if (onBelt is not null) shadow.yPosition = onBelt.Transform.Position.Y;
            Transform.LocalScale = new(onBelt is null ? 1 : conveyorBeltScale);
            rotation = below?.Transform.Rotation ?? rotation;
        }
        Transform.SetPose(position with { Y = MathF.Max(position.Y, floorLevel) }, rotation);
    }

    void SetDragPlaneOffset(float z) => draggableItem.DraggingPlane = DragPlane.Through(new(0, 0, z));

    // As the child sees it: whatever its depth, it is above a peg if it shows above it.
    BaseSnapPeg? FindAboveNearestSnapPeg()
    {
        var eye = game.MainCam;
        var ray = eye.RayThrough(eye.ToScreen(SnapHole.Transform.Position).AsVector2());
        var seen = GeometryClasses.GetPlaneAndRayIntersectionPoint(DragPlane.Through(Belt.SlideStartSnapPeg.Transform.Position), ray);
        BaseSnapPeg? nearest = null;
        float least = float.PositiveInfinity;
        foreach (var peg in Belt.conveyorBeltSnapPegs)
        {
            var way = seen - peg.Transform.Position;
            float reach = peg == Belt.SlideStartSnapPeg ? .6f : .85f;
            bool isOpen = peg.IsAvailableAndUnoccupied || peg == origin?.Peg;
            if (!isOpen || MathF.Abs(way.X) > reach || way.Y is <= 0 or >= 3 || way.LengthSquared() >= least) continue;
            nearest = peg;
            least = way.LengthSquared();
        }
        return nearest;
    }

    void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        Transform.LocalScale = new(peg.GetAbove<LuggageCart>() is null ? conveyorBeltScale : 1);
        shadow.ToggleShadow(false);
    }

    void HandleDragEnd(PointerEvent finger)
    {
        if (!IsDragging) return;
        IsDragging = false;
        bool isCarried = ScreenBounds.IsDrag(finger);
        if (!isCarried && origin is { } belt)
        {
            HandleRemovedFromPeg(null);
            Transform.Position = belt.Place;
            journey.DropOnConveyor(belt.Peg);
        }
        else if ((SnapHole.AttachedPeg ?? PegBelow) is not { } peg) DropOnFloor();
        else if (peg.GetAbove<LuggageCart>() is not { } cart)
        {
            HandleRemovedFromPeg(peg);
            journey.DropOnConveyor(peg);
        }
        else if (cart.ColorChoice == colorChoice) CollectLuggage(cart, HasColorsRemaing());
        else if (this.Get<AnimalLuggage>() is null) move = SpitToFloor();
        // The finger has only slipped.
        if (!isCarried) OnPointerUp(finger);
    }

    Coroutine SpitToFloor()
    {
        HandleRemovedFromPeg(null);
        var (start, target) = (Transform.Position, Transform.Position with { Z = baseZPosition });
        return Over(.6f, u => Transform.Position = Vector3.Lerp(start, target, u).Add(y: .6f * Gestures.Hump(u)), done: LieLoose);
    }

    Coroutine GoToWoodenCrate(LuggageCart cart)
    {
        IsCollected = true;
        SetInteractable(false);
        HandleRemovedFromPeg(null);
        game.RemoveLooseLuggage(this);
        Transform.Angles = baseRotation;
        Transform.LocalScale = Vector3.One;
        var peg = cart.cartSnapPeg!.Transform;
        var (start, colorsRemaing) = (Transform.Position, HasColorsRemaing());
        game.PlayAudio(AudioId.Item_Transition);
        return Over(.65f,
            t => Transform.Position = Vector3.Lerp(start, peg.Position, t).Add(y: 1.4f * game.tapCurve.At(t)),
            done: () => CollectLuggage(cart, colorsRemaing));
    }

    void CollectLuggage(LuggageCart cart, bool colorsRemaing)
    {
        IsCollected = true;
        SetInteractable(false);
        // From now on a finger there means the cart.
        Object.Require<Collider>().IsEnabled = false;
        game.CollectLuggage();
        shadow.ToggleShadow(false);
        cart.SpawnCollectionEffect();
        Transform.Parent = cart.WoodenCrate;
        Transform.Position = cart.cartSnapPeg!.Transform.Position;
        // The next one may come at once. Only the last one stays to be seen.
        if (colorsRemaing) HandleRemovedFromPeg(null);
        else cart.cartSnapPeg.Attach(this);
        if (!HasColorsRemaing())
        {
            cart.IsFull = true;
            game.tapOptionHighlight.DisableTapOption();
        }
        CollectionScaleUpDisappear(colorsRemaing);
    }

    Coroutine CollectionScaleUpDisappear(bool colorsRemaing)
    {
        var (target, bump) = colorsRemaing ? (0f, .65f) : (1, .2f);
        game.PlayAudio(AudioId.Item_Collect);
        return Over(.65f, t => Transform.LocalScale = new(float.Lerp(1, target, t) + bump * Gestures.Hump(t)),
            done: () => Object.IsActive = !colorsRemaing);
    }

    bool IsOffScreen() => game.IsActiveScene
        && (Transform.Position.X < game.ScreenLeftPosition.X + screenEdge
            || Transform.Position.X > game.ScreenRightPosition.X - screenEdge);

    void SetLuggageBackOnScreen()
    {
        game.RemoveLooseLuggage(this);
        float x = Chance.Between(game.ScreenLeftPosition.X + screenOffset, game.ScreenRightPosition.X - screenOffset);
        Transform.Position = new(x, spawnHeight, baseZPosition);
        DropOnFloor();
    }
}
