using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// A brick that a child picks up and clicks onto the pegs of a <see cref="BrickBuilding"/>. Let go anywhere else, it falls.
/// </summary>
public class KiroBrick : Component, IPointerDown, IDragBegin, IDrag, IPointerUp, ICollisionEnter
{
    /// <summary>Units a second that others can make it faster within a step.</summary>
    const float MaxVelocityChange = 4;

    /// <summary>The share of the hand's speed that stays with a brick that falls.</summary>
    const float RetainedVelocity = .85f;

    /// <summary>How far from its pegs a brick may land that shall belong there, and how upright it has to stand.⧉2</summary>
    const float MaxLandingOffset = .45f;
    const float MinUprightness = .99f;

    /// <summary>From this far below the floor nothing comes back.</summary>
    const float KillDepth = 20;

    /// <summary>On top of it: holes of other bricks fit there.</summary>
    public Transform[] pegs = [];

    /// <summary>Hung right on the brick.</summary>
    public Transform[] holes = [];

    /// <summary>Where people and animals may sit on it.</summary>
    public BaseSnapPeg[] snapPegsForHuman = [];

    /// <summary>Where small figures may stand or sit on it, as long as it is part of the building.</summary>
    public List<AttachPoint> attachpoints = [];

    /// <summary>It belongs to the ground that is built on: nobody can take it, and no vacuum does.</summary>
    public bool isBase;

    /// <summary>
    /// Its side, a little smaller than the brick: it says what has room next to what. Without one it never is in the way.
    /// </summary>
    public Silhouette? polygonCollider2d;

    /// <summary>Seconds in which it comes to hover over a peg, and in which it settles there.⧉2</summary>
    public float snapSmoothTime = .08f;
    public float clickSmoothTime = .02f;

    /// <summary>A finger brings it no lower in the world.</summary>
    public float floorLevel;

    /// <summary>Nor any further than these walls and this roof.⧉3</summary>
    public float leftWallPos = float.NegativeInfinity;
    public float rightWallPos = float.PositiveInfinity;
    public float roofLevel = float.PositiveInfinity;

    /// <summary>How it sounds when it first falls onto something, and under each finger; silent without a name.⧉2</summary>
    public string dropSound = "";
    public string tapSound = "brick_tap";

    /// <summary>The finger that holds it.</summary>
    protected PointerEvent? touchEventData;

    protected PhysicsBody? rgdbody;

    /// <summary>How fast it is carried.</summary>
    protected Vector3 velocity;

    protected bool interactable = true;

    readonly BrickDrag brickDrag;

    // How fast it was a step ago, while it is loose.
    float speed;
    Renderer? look;
    Coroutine? drag;
    Coroutine? fall;
    Vector2[] outlineLocal = [];
    bool hasDropped;

    public KiroBrick() => brickDrag = new(this);

    /// <summary>It sits on a peg.</summary>
    public bool IsClicked { get; set; }

    public bool IsDragged { get; set; }

    /// <summary>For play sets, which tell by it what lies in a menu.</summary>
    public bool IsMenuItem { get; set; } = true;

    /// <summary>Its side where it stands, or where it has been tried last.</summary>
    public Vector2[] OutlineWorld { get; set; } = [];

    public PhysicsBody? Rigidbody => rgdbody;

    /// <summary>Whether fingers can take it. Writing it makes the finger that holds the brick lose it on the spot.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            touchEventData = null;
        }
    }

    bool IDragListener.CanBeDragged => BrickBuilding.Instance.IsAlive() && IsDraggable;

    /// <summary>The spot on pegs that it comes down to, as long as it does.</summary>
    internal Vector3? FallTarget { get; private set; }

    protected static BrickBuilding Building => BrickBuilding.Instance;

    protected bool IsAnchored => Building.AnchoredKiroBricks.Contains(this);

    /// <summary>Nothing keeps a finger from taking it.</summary>
    protected bool IsDraggable => interactable && !isBase && (!IsAnchored || IsTopBrick());

    // Neither a finger nor a peg holds it.
    bool IsFalling => touchEventData is null && !IsClicked;

    /// <summary>Takes the outline anew from its silhouette.</summary>
    public void SetWorldOutline()
    {
        outlineLocal = SideOutline.OutlineOf(polygonCollider2d);
        OutlineWorld = new Vector2[outlineLocal.Length];
        // Others may ask for it before it has ever been carried.
        UpdateWorldOutline();
    }

    public void UpdateWorldOutline() => UpdateWorldOutline(Transform.Position.X, Transform.Position.Y);

    /// <summary>Tries the outline at another place.</summary>
    public void UpdateWorldOutline(float x, float y) => SideOutline.Translate(outlineLocal, new(x, y), OutlineWorld);

    /// <summary>What is printed on it.</summary>
    public void SetTexture(Texture? texture) => this.GetBelow<Renderer>(inactive: true)?.Material.Properties.Set(Surface.Decal, texture);

    /// <summary>Casts all its plastic in another colour.</summary>
    public void SetColor(Tint colour)
    {
        foreach (var plastic in this.GetAllBelow<KiroPlasticMaterial>(inactive: true)) plastic.Color = colour;
    }

    public void SetColorOnFirstMaterial(Tint colour) => this.GetBelow<KiroPlasticMaterial>(inactive: true)?.Color = colour;

    /// <summary>The colour changes within so many seconds.</summary>
    public void SetColor(Tint colour, float transitionTime)
    {
        foreach (var plastic in this.GetAllBelow<KiroPlasticMaterial>())
        {
            var from = plastic.Color;
            Over(transitionTime, progress => plastic.Color = Tint.Lerp(from, colour, progress));
        }
    }

    /// <summary>For bricks that grow when they appear.</summary>
    public virtual void ScaleSpawn() { }

    /// <summary>Nothing stands on it. False for bricks that are not part of the building.</summary>
    public virtual bool IsTopBrick()
    {
        if (!IsAnchored) return false;
        var position = Transform.Position;
        UpdateWorldOutline(position.X, position.Y + Building.pegHeight);
        bool isFree = !Building.OutlineCollidesAnchoredBricks(OutlineWorld);
        UpdateWorldOutline();
        return isFree;
    }

    /// <summary>The peg for a brick that is held there; none if all are too far away or have no room above them.</summary>
    public virtual PegAndHolePair? GetSnappingPegAndHolePair(Vector3 position) =>
        Camera.Main is { } camera ? PegSearch.FindNearest(this, position, camera) : null;

    /// <summary>Remembers the spot that it stands on, so that a drag from there knows what it leaves.</summary>
    /// <returns>False if there is none.</returns>
    public bool SetPrevSnapPosition()
    {
        if (GetSnappingPegAndHolePair(ClampToReach(Transform.Position)) is not { } pair) return false;
        brickDrag.SetCurrentSpot(pair.SnapSpot);
        return true;
    }

    /// <summary>Makes a brick part of the building where this one has been put. As a rule it is the brick itself.</summary>
    public void BrickInvitationLocked(KiroBrick brick)
    {
        UpdateWorldOutline();
        Building.AnchorBrick(brick);
        IsClicked = true;
    }

    /// <summary>Makes it part of the building where it stands, as if a finger had put it there.</summary>
    public void SnapBrick()
    {
        brickDrag.SetCurrentSpot(Transform.Position);
        BrickInvitationLocked(this);
        BlockCliked();
    }

    /// <summary>Only the uppermost bricks of a building can be taken, and only by one finger.</summary>
    public virtual void OnPointerDown(PointerEvent eventData)
    {
        // A finger that was lifted without a word holds nothing.
        if (touchEventData is { IsDown: true } || !IsDraggable) return;
        touchEventData = eventData;
        rgdbody?.IsDynamic = false;
        velocity = default;
        brickDrag.Take(eventData);
    }

    public virtual void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        Building.ReleaseBrick(this);
        Restart(ref drag, FollowFinger(eventData));
        Building.OnBrickDragBegin(this);
    }

    /// <summary>Only tells the building: the brick follows once a frame.</summary>
    public virtual void OnDrag(PointerEvent eventData)
    {
        if (eventData == touchEventData) Building.OnBrickDrag(this);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (PlaysTapSound) Sound.Play(tapSound, Transform);
        OnPointerDown(pointer);
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer) => OnBeginDrag(pointer);

    void IPointerUp.OnPointerUp(PointerEvent pointer) => OnPointerUp(pointer);

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        if (!hasDropped) Sound.Play(dropSound, Transform);
        hasDropped = true;
    }

    /// <summary>Lets go: onto the peg that is near enough, or down.</summary>
    /// <param name="eventData">Without a finger, a brick that nobody holds is let go where it is.</param>
    public virtual void OnPointerUp(PointerEvent? eventData)
    {
        if (eventData != touchEventData) return;
        Building.OnBrickPointerUp(this);
        var drop = eventData is null ? ClampToReach(Transform.Position) : brickDrag.TargetPosition(eventData, Building.Plane);
        if (GetSnappingPegAndHolePair(SnapTargetAt(drop)) is { } pair)
        {
            Transform.SetPose(pair.SnapSpot, Quaternion.Identity);
            BrickInvitationLocked(this);
            BlockCliked();
        }
        else
        {
            LetFall();
            BlockUnCliked();
        }
        touchEventData = null;
    }

    /// <summary>Ends the touch, if there is one, as if the finger had been lifted.</summary>
    public void ForcePointerUp()
    {
        if (touchEventData is { } pointer) OnPointerUp(pointer);
    }

    /// <summary>
    /// Comes out of a menu while the finger is still down: what began as a drag of the menu goes on as a drag of the brick.
    /// </summary>
    public void MenuDragOut(PointerEvent eventData)
    {
        OnStarted();
        Transform.Position = BrickDrag.PointUnder(eventData, Building.Plane) ?? Transform.Position;
        eventData.Pressed = Object;
        OnPointerDown(eventData);
        eventData.Dragged = Object;
        OnBeginDrag(eventData);
    }

    /// <summary>Hangs at a place of the scene, for somebody to take.</summary>
    public void DropFirstBrick(Transform dispenser)
    {
        OnStarted();
        Transform.Position = dispenser.Position;
        BecomeLoose();
    }

    /// <summary>Falls from a place on the screen: before the building, or onto it if it catches bricks.</summary>
    public virtual void DropFromScreenPos(float x, float y)
    {
        OnStarted();
        rgdbody?.IsDynamic = true;
        BecomeLoose();
        if (Camera.Main?.RayThrough(new Vector2(x, y)) is not { } ray) return;
        if (Building.catchesBricks && PointOn(Building.Plane) is { } above && PegSearch.FindBelow(above, this) is { } position)
        {
            Transform.Position = above with { X = position.X };
            Restart(ref fall, FallOnto(position));
        }
        else Transform.Position = PointOn(Building.LoosePlane) ?? Transform.Position;

        Vector3? PointOn(Plane plane) => GeometryClasses.FindPlaneAndRayIntersectionPoint(plane, ray);
    }

    /// <summary>Somebody of the scene takes it out of the air, and fingers leave it to them.</summary>
    public void Catch()
    {
        fall?.Stop();
        rgdbody?.IsDynamic = false;
        Interactable = false;
    }

    /// <summary>The nearest point to which a finger can bring it.</summary>
    protected internal virtual Vector3 ClampToReach(Vector3 point) =>
        point with { X = Math.Clamp(point.X, leftWallPos, rightWallPos),
            Y = Math.Clamp(point.Y, floorLevel, MathF.Max(floorLevel, roofLevel)) };

    /// <summary>The pegs of a brick in the building that this one can sit on.</summary>
    protected internal virtual Transform[] PegsOf(KiroBrick anchored) => anchored.pegs;

    /// <summary>Whether it is heard under a finger, also one that cannot take it. Not where something else on the brick answers.</summary>
    protected virtual bool PlaysTapSound => this.GetAll<IPointerListener>().Count == 1;

    /// <summary>Let go too high above free pegs, it clicks in where it comes to stand on them.</summary>
    protected virtual bool ClicksInByItself => true;

    /// <summary>It needs no room above itself to get there.</summary>
    protected internal virtual bool SlidesInto(Vector3 position) => false;

    /// <summary>Where it wants to be if it is let go there: it goes onto the peg that is nearest to that.</summary>
    protected virtual Vector3 SnapTargetAt(Vector3 drop) => drop;

    /// <summary>It was let go and sits on a peg.</summary>
    protected virtual void BlockCliked() { }

    /// <summary>It was let go and falls.</summary>
    protected virtual void BlockUnCliked() { }

    /// <summary>Runs when it starts, and already when a menu hands it out.</summary>
    protected override void OnStarted()
    {
        rgdbody = this.Get<PhysicsBody>();
        SetWorldOutline();
    }

    protected override void OnEnabled()
    {
        look = this.GetBelow<Renderer>(inactive: true);
        look?.BecameInvisible += OnBecameInvisible;
    }

    protected override void OnDisabled()
    {
        look?.BecameInvisible -= OnBecameInvisible;
        // Nothing is left that could end a drag.
        IsDragged = false;
        SetSolid(true);
    }

    /// <summary>One that lies where another clicks in hops aside; it does not shoot out of the picture.</summary>
    protected override void OnPhysicsStep()
    {
        if (rgdbody is not { IsDynamic: true } body) return;
        // Flung away above the picture, it was never seen and so cannot go out of sight.
        if (look is { IsVisible: false } && Transform.Position.Y < floorLevel - KillDepth) OnBecameInvisible();
        float now = body.Velocity.Length();
        float max = speed + MaxVelocityChange;
        if (now > max) body.Velocity *= max / now;
        speed = MathF.Min(now, max);
    }

    /// <summary>No camera sees it any more. What is not part of the building is gone for good.</summary>
    protected virtual void OnBecameInvisible()
    {
        if (!BrickBuilding.Instance.IsAlive()) return;
        Building.LooseBricks.Remove(this);
        if (IsAnchored || isBase) return;
        Object.Destroy();
        Building.UpdateResetButtonState();
    }

    /// <summary>The finger will not come back: the brick falls.</summary>
    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus || !IsDragged) return;
        IsDragged = false;
        touchEventData = null;
        LetFall();
    }

    /// <summary>
    /// Lets it pass through others or no longer. A brick that a hand jerks out of a heap would fling the rest of it out of the picture.
    /// </summary>
    protected internal void SetSolid(bool isSolid)
    {
        foreach (var collider in this.GetAllBelow<Collider>(inactive: true))
            if (!IsHeldBySitter(collider)) collider.IsTrigger = !isSolid;

        // A ball may be thrown away before the brick is solid again, and would fall through the ground.
        bool IsHeldBySitter(Collider collider) =>
            collider.GetAbove<PhysicsBody>() is { } body && body.Transform.IsDescendantOf(Transform) && body.Get<KiroBrick>() is null;
    }

    /// <summary>Leaves the building, if it was a part of it, and goes on as the hand moved it.</summary>
    protected void LetFall()
    {
        Building.ReleaseBrick(this);
        rgdbody?.IsDynamic = true;
        rgdbody?.Velocity = RetainedVelocity * velocity;
        speed = RetainedVelocity * velocity.Length();
        IsClicked = false;
        BecomeLoose();
        if (ClicksInByItself) Restart(ref fall, Land());
    }

    protected void BecomeLoose()
    {
        SetSolid(true);
        if (!Building.LooseBricks.Contains(this)) Building.LooseBricks.Add(this);
        Building.UpdateResetButtonState();
    }

    // Once it lies still on pegs, it looks like a part of the building, and so becomes one.
    IEnumerator<Wait> Land()
    {
        Vector3 previous;
        do
        {
            previous = Transform.Position;
            yield return Wait.Seconds(.2f);
        }
        while (Vector3.Distance(previous, Transform.Position) > .01f);
        ClickIn();
    }

    // Straight down and through whatever is about there, so that many taps in a row build something and leave no heap.
    IEnumerator<Wait> FallOnto(Vector3 position)
    {
        FallTarget = position;
        SetSolid(false);
        try
        {
            yield return Wait.While(() => IsFalling && Transform.Position.Y > position.Y);
            if (!IsFalling) yield break;
            rgdbody?.IsDynamic = false;
            Transform.Position = position;
            // Another one, on which it belongs, may still be on its way.
            yield return Wait.Until(() => !IsFalling || ClickIn(), atMost: .3f);
        }
        finally
        {
            FallTarget = null;
            SetSolid(true);
        }
        if (!IsFalling) yield break;
        // Another finger has built there meanwhile.
        Transform.Position = position with { Z = Building.LooseDepth };
        rgdbody?.IsDynamic = true;
    }

    bool ClickIn()
    {
        if (!IsFalling || Transform.Up.Y < MinUprightness || !BrickBuilding.Instance.IsAlive()
            || GetSnappingPegAndHolePair(Transform.Position) is not { } pair
            || Vector3.Distance(pair.SnapSpot, Transform.Position) > MaxLandingOffset) return false;
        rgdbody?.IsDynamic = false;
        OnPointerUp(null);
        // Some have clicked by themselves.
        if (Building.aSource is not { IsPlaying: true }) Building.PlayClickedAudio(Transform);
        return true;
    }

    IEnumerator<Wait> FollowFinger(PointerEvent pointer)
    {
        Transform.Rotation = Quaternion.Identity;
        velocity = default;
        IsDragged = true;
        SetSolid(false);
        brickDrag.Begin();
        while (true)
        {
            if (pointer == touchEventData && !pointer.IsDown) OnPointerUp(pointer);
            if (pointer != touchEventData || !BrickBuilding.Instance.IsAlive()) break;
            velocity = brickDrag.Carry(pointer);
            yield return Wait.Frame;
        }
        IsDragged = false;
        SetSolid(true);
    }
}
