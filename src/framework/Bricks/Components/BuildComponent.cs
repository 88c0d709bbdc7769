using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Makes a prop or a figure a piece of a building area: it says where others fit, carries along what stands on it, and tells the area
/// whether it is part of the building. Pieces are neither turned nor stretched there.
/// </summary>
public class BuildComponent : Component, IVisibilityChangeHandler, IDataSetter<BrickBuildingController>
{
    /// <summary>What the underside of a piece fits on.</summary>
    public enum BaseType
    {
        None = 0,
        Misc = 1,
        Tottle = 2,
        One = 3,
        Two = 4,
        Three_L = 5,
        Three_R = 6,
        Four = 7,
        Five_L = 8,
        Five_R = 9,
        Six = 10,
        Arch = 11,
    }

    /// <summary>How much smaller the outline is on each side, so that neighbours may touch.</summary>
    const float polygonColliderOffset = .035f;

    /// <summary>The vacuum takes it in so many seconds, and rocks it so many degrees to each side, so often a second.⧉3</summary>
    const float SuckTime = .5f;
    const float RockingAngle = 3;
    const float RocksPerSecond = 20;

    /// <summary>
    /// As long as a camera sees this, it sees the piece. Without a name from the scene, this and the outline are looked for.
    /// </summary>
    public Renderer? visibilityRenderer;

    /// <summary>Its outline from the front. A piece without one is in nobody's way.</summary>
    public Silhouette? polygonCollider2D;

    public BaseType baseTypeID;

    public List<AttachPointVariation> attachPointVariations = [];

    protected AbstractTouchable? touchable;
    protected BrickBuildingController? brickBuildingController;
    protected List<BuildComponent> moduleBricks = [];

    /// <summary>How high it rises to be out of sight.</summary>
    protected float offScreenHeight = 5;

    bool isSuckedUp;

    /// <summary>Raised when it has left the building area, whatever has ended it.</summary>
    public event Action<Transform>? OnClearBuildComponent;

    public event Action<bool>? OnVisibilityChanged;

    /// <summary>All that it carries, also what stands on others that it carries.</summary>
    public IReadOnlyList<BuildComponent> ModuleBricks => moduleBricks;

    /// <summary>Who carries it, or none.</summary>
    public BuildComponent? ParentModuleBrick { get; set; }

    public BrickBuildingController? BuildingController => brickBuildingController;

    /// <summary>The figure or prop that it makes a piece.</summary>
    public IAttachable? Attachable { get; private set; }

    /// <summary>Further places where it may always be dropped, such as hands.</summary>
    public List<AttachPoint> BaseAttachPoints { get; private set; } = [];

    /// <summary>Its outline in the world, while it is dragged together with that of all that it carries.</summary>
    public List<Vector2> WorldOutline { get; private set; } = [];

    /// <summary>Its outline as seen from itself.</summary>
    public List<Vector2> LocalOutline { get; private set; } = [];

    public virtual bool IsVisible => visibilityRenderer.OrNull() is { IsVisible: true };

    public virtual bool IsDragging => touchable.OrNull() is { IsDragging: true };

    public virtual bool IsAttached => Attachable is { IsAttached: true };

    public virtual bool IsAnchored => brickBuildingController.OrNull()?.IsAnchored(this) == true;

    public virtual bool IsTouchable
    {
        get => touchable.OrNull() is { IsTouchable: true };
        set => touchable.OrNull()?.IsTouchable = value;
    }

    /// <summary>In somebody's hand, by itself or on what carries it.</summary>
    public bool IsHeld => IsDragging || ParentModuleBrick.OrNull() is { IsDragging: true };

    /// <summary>The child is there, so that nothing may stay behind that cannot be reached.</summary>
    protected bool IsInPlay => brickBuildingController.OrNull()?.IsActiveScene != false;

    Vector2 Place => Transform.Position.AsVector2();

    public virtual void HandleVisibilityChanged(bool isVisible)
    {
        OnVisibilityChanged?.Invoke(isVisible);
        if (!isVisible) HandleOffScreen();
    }

    public virtual void SetData(BrickBuildingController controller)
    {
        brickBuildingController = controller;
        foreach (var variation in attachPointVariations)
            foreach (var point in variation.BuildAttachPoints) point.SetBuildController(controller);
    }

    public virtual void SetBaseAttachPoints<T>(IEnumerable<T> points) where T : AttachPoint => BaseAttachPoints = [.. points];

    /// <summary>From now on it can be dropped nowhere, until the building tells it anew.</summary>
    public virtual void ClearAttachPoints() => this.Get<IAttachPointCollection>()?.ClearAttachPoints();

    /// <summary>Called for each new piece, once it knows its building area.</summary>
    public virtual void Initialize() { }

    public void AddModuleBrick(BuildComponent piece)
    {
        if (!moduleBricks.Contains(piece)) moduleBricks.Add(piece);
    }

    public void RemoveModuleBrick(BuildComponent piece) => moduleBricks.Remove(piece);

    /// <summary>Finds out who stands on this piece, and who on those, and lets the one that is picked up carry them all.</summary>
    /// <param name="parent">The one that is picked up.</param>
    public void AttachModuleBricks(BuildComponent parent, IReadOnlyList<BuildComponent> candidates)
    {
        if (brickBuildingController.OrNull() is { } building && Camera.Main is { } camera)
            StackPickUp.Attach(this, parent, candidates, building, camera);
    }

    public virtual void UpdateWorldOutline()
    {
        var position = Place;
        WorldOutline.Clear();
        foreach (var corner in LocalOutline) WorldOutline.Add(position + corner);
    }

    /// <summary>The same, around all that it carries too.</summary>
    public virtual void UpdatePolymorphWorldOutline()
    {
        UpdateWorldOutline();
        if (moduleBricks.Count > 0) StackOutline.Trace(this, Place, moduleBricks, WorldOutline);
    }

    /// <summary>The outline that it would have, with all that it carries, if it stood at a point.</summary>
    public virtual List<Vector2> GetCollisionWorldOutline(Transform point)
    {
        var outline = new List<Vector2>(WorldOutline.Count);
        StackOutline.Trace(this, point.Position.AsVector2(), moduleBricks, outline);
        return outline;
    }

    /// <summary>The vacuum takes it, rocking, up and away. Out of sight, it does not reach the piece.</summary>
    public virtual void SuckUp()
    {
        if (!IsVisible || isSuckedUp) return;
        isSuckedUp = true;
        DetachFromOthers();
        Transform.Parent = null;
        IsTouchable = false;
        ClearBuildComponent();
        this.Get<PhysicsBody>()?.IsDynamic = false;
        var position = Transform.Position;
        var rotation = Transform.Rotation;
        Over(SuckTime, progress =>
        {
            float rock = -RockingAngle * MathF.Sin(progress * SuckTime * RocksPerSecond * MathF.Tau);
            Transform.SetPose(position.Add(y: offScreenHeight * Easing.Quintic.In(progress)),
                Quaternion.Concatenate(Angle.Euler(0, 0, rock), rotation));
        }, onComplete: DestroyBuildComponent);
    }

    public virtual void DestroyBuildComponent()
    {
        ClearBuildComponent();
        Object.Destroy();
    }

    /// <summary>Takes it out of the building area, with its place and all that is known of it there. The object stays.</summary>
    public virtual void ClearBuildComponent()
    {
        Transform.Parent = null;
        if (Attachable is BaseProp prop && prop.AttachPoint.OrNull() is { } attachPoint)
        {
            // Nobody goes on chewing what is no longer there.
            if (prop.Get<Food>() is not null && attachPoint.GetAbove<MobbiTottle>() is { CurrentState: EatingState } eater)
                eater.TrySetState(new IdleState());
            prop.Detach();
        }
        RemoveTottles();
        ClearAttachPoints();
        if (brickBuildingController.OrNull() is { } building)
        {
            bool wasThere = building.AnchoredBricks.Contains(this) || building.LooseBricks.Contains(this);
            building.RemoveFromAllModuleBricks(this);
            building.RemoveAnchoredBrick(this);
            building.RemoveLooseBrick(this);
            if (wasThere) building.UpdateAllBuildComponentAttachPoints();
        }
        ParentModuleBrick = null;
        OnClearBuildComponent?.Invoke(Transform);
    }

    /// <summary>The quick way to look for one of <see cref="ModuleBricks"/>.</summary>
    internal bool Carries(BuildComponent piece) => piece.ParentModuleBrick == this && moduleBricks.Contains(piece);

    /// <summary>It carries nothing any more.</summary>
    internal void ForgetModuleBricks()
    {
        foreach (var piece in moduleBricks) piece.ParentModuleBrick = null;
        moduleBricks.Clear();
    }

    protected override void OnCreated()
    {
        Attachable = this.Get<IAttachable>();
        touchable = this.Get<AbstractTouchable>();
        // The copy of one that was in play is connected already.
        Disconnect();
        Attachable?.OnAttached += HandleAttachableAttached;
        Attachable?.OnDetached += HandleAttachableDetached;
        touchable?.OnDragBegin += HandleDragBegin;
        touchable?.OnTouchBegin += HandleTouchBegin;
        touchable?.OnDragUpdate += HandleDragUpdate;
        touchable?.OnDragEnd += HandleDragEnd;
        polygonCollider2D ??= this.Get<Silhouette>();
        visibilityRenderer ??= this.GetBelow<Renderer>();
        VisibilityChanger.AddTo(visibilityRenderer, this);
    }

    protected override void OnStarted()
    {
        const float Above = 1.5f;
        if (Camera.Main is { } camera) offScreenHeight = Utils.ScreenTopPosition(camera, Transform).Y + Above;
        OverridePolygonOutline();
        SetWorldOutline();
    }

    protected override void OnDestroyed()
    {
        Disconnect();
        // The building area forgets it, whatever has destroyed it. When the whole scene goes, the area has ended as well.
        if (brickBuildingController is { IsActiveAndEnabled: true }) brickBuildingController.Unregister(this);
    }

    /// <summary>Makes room between neighbours, and closes the outline.</summary>
    protected virtual void OverridePolygonOutline()
    {
        if (polygonCollider2D.OrNull() is not { Corners: { Length: > 0 } corners } shape) return;
        var smaller = new Vector2[corners.Length + 1];
        for (int i = 0; i < smaller.Length; i++)
        {
            var corner = corners[i % corners.Length];
            smaller[i] = corner + new Vector2(Inward(corner.X, 0), Inward(corner.Y, polygonColliderOffset));
        }
        shape.Corners = smaller;

        static float Inward(float side, float middle) => side < middle ? polygonColliderOffset : -polygonColliderOffset;
    }

    protected virtual void SetWorldOutline()
    {
        LocalOutline.Clear();
        if (polygonCollider2D.OrNull() is not { Corners: { Length: > 0 } corners }) return;
        LocalOutline.AddRange(corners);
        LocalOutline.Add(corners[0]);
    }

    /// <summary>Out of the picture, and perhaps out of reach.</summary>
    protected internal virtual void HandleOffScreen() { }

    protected virtual void HandleAttachableAttached(IAttachable item, AttachPoint point) => UpdateAttach(point);

    protected virtual void HandleAttachableDetached(IAttachable item, AttachPoint point) => UpdateDetach(point);

    /// <summary>Part of the building now, together with all that it carries.</summary>
    protected virtual void UpdateAttach(AttachPoint point)
    {
        if (ParentModuleBrick.IsAlive() || point is not BuildAttachPoint || brickBuildingController.OrNull() is not { } building) return;
        PlayClickSFX();
        Anchor(this);
        foreach (var piece in moduleBricks) Anchor(piece);
        Settle();

        void Anchor(BuildComponent piece)
        {
            building.AddAnchoredBrick(piece);
            building.RemoveLooseBrick(piece);
        }
    }

    /// <summary>Loose again, together with all that it carries.</summary>
    protected virtual void UpdateDetach(AttachPoint point)
    {
        if (ParentModuleBrick.IsAlive() || point is not BuildAttachPoint || brickBuildingController.OrNull() is not { } building) return;
        PlayUnclickSFX();
        Loosen(this);
        foreach (var piece in moduleBricks) Loosen(piece);
        Settle();

        void Loosen(BuildComponent piece)
        {
            building.RemoveAnchoredBrick(piece);
            building.AddLooseBrick(piece);
        }
    }

    protected virtual void PlayClickSFX() =>
        brickBuildingController.OrNull()?.PlaySound3DAtTransform(BrickBuildingController.AudioID.BrickClick, Transform);

    protected virtual void PlayUnclickSFX() =>
        brickBuildingController.OrNull()?.PlaySound3DAtTransform(BrickBuildingController.AudioID.BrickUnclick, Transform);

    /// <summary>Comes out of what carries it, and takes along what stands on it.</summary>
    protected virtual void HandleDragBegin(ITouchable touchable, PointerEvent eventData)
    {
        var building = brickBuildingController.OrNull();
        if (building is not null && IsAttached) StackPickUp.PickUpStack(this, building);
        UpdateWorldOutline();
        if (building is null) return;
        building.SetComponentAttachPoints(this);
        foreach (var piece in building.AnchoredBricks) piece.UpdateWorldOutline();
    }

    protected virtual void HandleTouchBegin(ITouchable touchable, PointerEvent eventData) =>
        brickBuildingController.OrNull()?.AddLooseBrick(this);

    protected virtual void HandleDragUpdate(ITouchable touchable, PointerEvent eventData) => UpdatePolymorphWorldOutline();

    /// <summary>The vacuum takes all figures that it carries.</summary>
    protected virtual void RemoveTottles()
    {
        foreach (var piece in moduleBricks.ToArray())
            if (piece is BuildComponentTottle) piece.SuckUp();
    }

    // Let go outside the picture, it will not be told again that it has left it.
    void HandleDragEnd(ITouchable touchable, PointerEvent eventData)
    {
        if (!IsVisible) HandleOffScreen();
    }

    void Disconnect()
    {
        Attachable?.OnAttached -= HandleAttachableAttached;
        Attachable?.OnDetached -= HandleAttachableDetached;
        touchable?.OnDragBegin -= HandleDragBegin;
        touchable?.OnTouchBegin -= HandleTouchBegin;
        touchable?.OnDragUpdate -= HandleDragUpdate;
        touchable?.OnDragEnd -= HandleDragEnd;
    }

    void Settle()
    {
        UpdateWorldOutline();
        foreach (var piece in moduleBricks)
        {
            piece.UpdateWorldOutline();
            piece.IsTouchable = true;
        }
    }

    // What still stands on it when it goes: pieces in somebody's hand stay there, and those outside the picture, which the vacuum does
    // not reach, are gone at once.
    void DetachFromOthers()
    {
        foreach (var variation in attachPointVariations)
            foreach (var point in variation.BuildAttachPoints)
            {
                if (point.Attached is not { } item || !item.TryGetComponent<BuildComponent>(out var piece)) continue;
                if (piece.IsHeld) item.Detach();
                else if (!piece.IsVisible)
                {
                    piece.DetachFromOthers();
                    piece.DestroyBuildComponent();
                }
            }
    }
}
