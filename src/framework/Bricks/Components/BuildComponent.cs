using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Turns a prop or figure into a brick that can be stacked in a building area. Holds the attach points for other bricks, and carries the
/// bricks stacked on it when it is dragged. Bricks are never rotated or scaled.
/// </summary>
public class BuildComponent : AbstractBuildComponent, IVisibilityChangeHandler, IDataSetter<BrickBuildingController>
{
    /// <summary>Shape of a brick's underside. Each attach point accepts only one of these shapes.</summary>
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

    /// <summary>Renderer used to check whether the brick is on-screen. By default, the first one on the object or its children.</summary>
    public Renderer? visibilityRenderer;

    public BaseType baseTypeID;

    public List<AttachPointVariation> attachPointVariations = [];

    protected AbstractTouchable? touchable;
    protected BrickBuildingController? brickBuildingController;
    protected List<BuildComponent> moduleBricks = [];

    /// <summary>Height by which the vacuum cleaner lifts the brick to suck it in, in units.</summary>
    protected float offScreenHeight = 5;

    bool isSuckedUp;

    /// <summary>Raised when the brick has been removed from the building area, whatever the reason.</summary>
    public event Action<Transform>? OnClearBuildComponent;

    public event Action<bool>? OnVisibilityChanged;

    /// <summary>All bricks stacked on this one, directly or indirectly. They move with it when it is dragged.</summary>
    public IReadOnlyList<BuildComponent> ModuleBricks => moduleBricks;

    /// <summary>Bottom brick of the stack that this brick is dragged with, or null.</summary>
    public BuildComponent? ParentModuleBrick { get; set; }

    public BrickBuildingController? BuildingController => brickBuildingController;

    /// <summary>Prop or figure on the same object that this component turns into a brick.</summary>
    public IAttachable? Attachable { get; private set; }

    /// <summary>Additional attach points to which the brick can always be attached, for example a figure's hands.</summary>
    public List<AttachPoint> BaseAttachPoints { get; private set; } = [];

    public virtual bool IsVisible => visibilityRenderer.AliveOrNull() is { IsVisible: true };

    public virtual bool IsDragging => touchable.AliveOrNull() is { IsDragging: true };

    public virtual bool IsAttached => Attachable is { IsAttached: true };

    public virtual bool IsAnchored => Building?.IsAnchored(this) == true;

    public virtual bool IsTouchable
    {
        get => touchable.AliveOrNull() is { IsTouchable: true };
        set => touchable.AliveOrNull()?.IsTouchable = value;
    }

    /// <summary>Whether the player is dragging this brick or the stack it is part of.</summary>
    public bool IsHeld => IsDragging || ParentModuleBrick.AliveOrNull() is { IsDragging: true };

    /// <summary>All attach points that this brick offers to other bricks.</summary>
    internal IEnumerable<BuildAttachPoint> OwnAttachPoints =>
        attachPointVariations.SelectMany(static variation => variation.BuildAttachPoints);

    /// <summary>Whether the player is in the sub-scene of the building area. Also true if the brick has no building area.</summary>
    protected bool IsSceneActive => Building?.IsActiveScene != false;

    BrickBuildingController? Building => brickBuildingController.AliveOrNull();

    // This brick, followed by all bricks on top of it.
    IEnumerable<BuildComponent> SelfAndModuleBricks => moduleBricks.Prepend(this);

    protected override void OnCreated()
    {
        Attachable = this.Get<IAttachable>();
        touchable = this.Get<AbstractTouchable>();
        // If this component is a copy of a brick that was in use, it is already subscribed.
        Unsubscribe();
        Subscribe();
        polygonCollider2D ??= this.Get<Silhouette>();
        visibilityRenderer ??= this.GetInChildren<Renderer>();
        VisibilityChanger.AddTo(visibilityRenderer, this);
    }

    void Subscribe()
    {
        Attachable?.OnAttached += HandleAttachableAttached;
        Attachable?.OnDetached += HandleAttachableDetached;
        touchable?.OnDragBegin += HandleDragBegin;
        touchable?.OnTouchBegin += HandleTouchBegin;
        touchable?.OnDragUpdate += HandleDragUpdate;
        touchable?.OnDragEnd += HandleDragEnd;
    }

    void Unsubscribe()
    {
        Attachable?.OnAttached -= HandleAttachableAttached;
        Attachable?.OnDetached -= HandleAttachableDetached;
        touchable?.OnDragBegin -= HandleDragBegin;
        touchable?.OnTouchBegin -= HandleTouchBegin;
        touchable?.OnDragUpdate -= HandleDragUpdate;
        touchable?.OnDragEnd -= HandleDragEnd;
    }

    protected override void OnStarted()
    {
        // Distance above the view to which the brick is lifted, in units.
        const float Margin = 1.5f;
        if (Camera.Main is { } camera) offScreenHeight = Utils.ScreenTopPosition(camera, Transform).Y + Margin;
        OverridePolygonOutline();
        SetWorldOutline();
    }

    public virtual void SetData(BrickBuildingController controller)
    {
        brickBuildingController = controller;
        foreach (var point in OwnAttachPoints) point.SetBuildController(controller);
    }

    /// <summary>
    /// Called after <see cref="SetData"/> to initialise a brick that was spawned by a dispenser menu. Does nothing by default.
    /// </summary>
    public virtual void Initialize() { }

    public virtual void SetBaseAttachPoints<T>(IEnumerable<T> points) where T : AttachPoint => BaseAttachPoints = [.. points];

    /// <summary>Clears the attach points available to the brick until the building area updates them.</summary>
    public virtual void ClearAttachPoints() => this.Get<IAttachPointCollection>()?.ClearAttachPoints();

    protected virtual void HandleTouchBegin(ITouchable touchable, PointerEvent pointer) =>
        Building?.AddLooseBrick(this);

    /// <summary>Picks up the brick together with all bricks stacked on it when a drag begins.</summary>
    protected virtual void HandleDragBegin(ITouchable touchable, PointerEvent pointer)
    {
        if (Building is not { } building)
        {
            UpdateWorldOutline();
            return;
        }
        if (IsAttached) new BrickStacker(building).PickUpStack(this);
        UpdateWorldOutline();
        building.SetComponentAttachPoints(this);
        foreach (var brick in building.AnchoredBricks) brick.UpdateWorldOutline();
    }

    /// <summary>Finds all bricks stacked on this one, and adds them to the stack that the dragged brick carries.</summary>
    /// <param name="parentBrick">Brick that is being dragged.</param>
    /// <param name="candidates">Bricks that may stand on this one.</param>
    public void AttachModuleBricks(BuildComponent parentBrick, IReadOnlyList<BuildComponent> candidates)
    {
        if (Building is { } building) new BrickStacker(building).AttachBricksAbove(brickBelow: this, parentBrick, candidates);
    }

    public void AddModuleBrick(BuildComponent brick)
    {
        if (!moduleBricks.Contains(brick)) moduleBricks.Add(brick);
    }

    public void RemoveModuleBrick(BuildComponent brick) => moduleBricks.Remove(brick);

    /// <summary>Clears <see cref="ModuleBricks"/>, so that this brick no longer carries any others.</summary>
    internal void ClearModuleBricks()
    {
        foreach (var brick in moduleBricks) brick.ParentModuleBrick = null;
        moduleBricks.Clear();
    }

    /// <summary>Whether a brick is in <see cref="ModuleBricks"/>. Usually faster than searching the list.</summary>
    internal bool HasModuleBrick(BuildComponent brick) => brick.ParentModuleBrick == this && moduleBricks.Contains(brick);

    protected virtual void HandleDragUpdate(ITouchable touchable, PointerEvent pointer) => UpdatePolymorphWorldOutline();

    /// <summary>
    /// Updates <see cref="AbstractBuildComponent.WorldOutline"/> to the combined outline of this brick and all bricks stacked on it.
    /// </summary>
    public virtual void UpdatePolymorphWorldOutline()
    {
        UpdateWorldOutline();
        if (moduleBricks.Count > 0) StackOutline.Trace(this, Position2D, moduleBricks, WorldOutline);
    }

    /// <summary>
    /// Returns the combined collision outline that this brick and all bricks stacked on it would have at a point, in world space.
    /// </summary>
    public virtual List<Vector2> GetCollisionWorldOutline(Transform point)
    {
        var outline = new List<Vector2>(WorldOutline.Count);
        StackOutline.Trace(this, point.Position.AsVector2(), moduleBricks, outline);
        return outline;
    }

    void HandleDragEnd(ITouchable touchable, PointerEvent pointer)
    {
        RejoinLooseStack();
        // If a brick is released outside the view, there is no further visibility event.
        if (!IsVisible) HandleOffScreen();
    }

    /// <summary>
    /// Adds the brick to the loose stack on which it stands, together with all bricks on top of it. The start of a drag separates a brick
    /// from its stack, but a tap with a sliding finger leaves it in its place.
    /// </summary>
    void RejoinLooseStack()
    {
        if (IsAnchored || ParentModuleBrick.IsAlive() || Attachable?.AttachPoint is not BuildAttachPoint point) return;
        if (point.GetInParents<BuildComponent>() is not { } brickBelow) return;
        var parentBrick = brickBelow.ParentModuleBrick.AliveOrNull() ?? brickBelow;
        foreach (var brick in SelfAndModuleBricks)
        {
            brick.ParentModuleBrick = parentBrick;
            parentBrick.AddModuleBrick(brick);
        }
        moduleBricks.Clear();
    }

    public virtual void HandleVisibilityChanged(bool isVisible)
    {
        OnVisibilityChanged?.Invoke(isVisible);
        if (!isVisible) HandleOffScreen();
    }

    /// <summary>Called when the brick is off-screen. Does nothing by default.</summary>
    protected internal virtual void HandleOffScreen() { }

    protected virtual void HandleAttachableAttached(IAttachable item, AttachPoint point) => UpdateAttach(point);

    /// <summary>Adds this brick and all bricks stacked on it to the building. Called when the brick is attached to a point.</summary>
    protected virtual void UpdateAttach(AttachPoint point)
    {
        if (!IsBuildingChangedBy(point) || Building is not { } building) return;
        PlayClickSFX();
        MoveWithModuleBricks(building.Anchor);
    }

    protected virtual void PlayClickSFX() =>
        Building?.PlaySound3DAtTransform(BrickBuildingController.AudioID.BrickClick, Transform);

    protected virtual void HandleAttachableDetached(IAttachable item, AttachPoint point) => UpdateDetach(point);

    /// <summary>
    /// Removes this brick and all bricks stacked on it from the building. Called when the brick is detached from a point.
    /// </summary>
    protected virtual void UpdateDetach(AttachPoint point)
    {
        if (!IsBuildingChangedBy(point) || Building is not { } building) return;
        PlayUnclickSFX();
        MoveWithModuleBricks(building.Loosen);
    }

    protected virtual void PlayUnclickSFX() =>
        Building?.PlaySound3DAtTransform(BrickBuildingController.AudioID.BrickUnclick, Transform);

    // Whether the building changes when this brick is attached to a point or detached from it. False if the brick is carried by another
    // one, or if the point is not part of a building.
    bool IsBuildingChangedBy(AttachPoint point)
    {
        bool isCarried = ParentModuleBrick.IsAlive();
        return !isCarried && point is BuildAttachPoint;
    }

    // Moves this brick and all bricks on top of it into the building or out of it.
    void MoveWithModuleBricks(Action<BuildComponent> move)
    {
        foreach (var brick in SelfAndModuleBricks) move(brick);
        UpdateWorldOutline();
        foreach (var brick in moduleBricks)
        {
            brick.UpdateWorldOutline();
            brick.IsTouchable = true;
        }
    }

    /// <summary>Removes the brick from the building and from the stack that carries it, which makes it a loose brick.</summary>
    internal void LeaveBuilding()
    {
        if (Building is { } building)
        {
            building.RemoveFromAllModuleBricks(this);
            building.Loosen(this);
            building.UpdateAllBuildComponentAttachPoints();
        }
        ParentModuleBrick = null;
    }

    /// <summary>Makes the vacuum cleaner suck in the brick, then destroys it. Does nothing while the brick is off-screen.</summary>
    public virtual void SuckUp()
    {
        if (!IsVisible || isSuckedUp) return;
        isSuckedUp = true;
        BrickRemoval.DetachOrDestroyAttachedBricks(this);
        Transform.Parent = null;
        IsTouchable = false;
        ClearBuildComponent();
        this.Get<PhysicsBody>()?.IsDynamic = false;
        Over(SuckUpMotion.Duration, new SuckUpMotion(Transform, offScreenHeight).MoveTo, onComplete: DestroyBuildComponent);
    }

    /// <summary>Destroys the brick together with all bricks stacked on it.</summary>
    internal void DestroyWithModuleBricks()
    {
        foreach (var brick in moduleBricks.ToArray()) brick.DestroyBuildComponent();
        DestroyBuildComponent();
    }

    public virtual void DestroyBuildComponent()
    {
        ClearBuildComponent();
        Object.Destroy();
    }

    /// <summary>Removes the brick from the building area and detaches it, but does not destroy its object.</summary>
    public virtual void ClearBuildComponent()
    {
        Transform.Parent = null;
        if (Attachable is BaseProp prop) BrickRemoval.DetachProp(prop);
        RemoveTottles();
        ClearAttachPoints();
        Building?.RemoveCleared(this);
        ParentModuleBrick = null;
        OnClearBuildComponent?.Invoke(Transform);
    }

    /// <summary>Makes the vacuum cleaner suck in all figures on this brick.</summary>
    protected virtual void RemoveTottles()
    {
        foreach (var brick in moduleBricks.ToArray())
            if (brick is BuildComponentTottle) brick.SuckUp();
    }

    protected override void OnDestroyed()
    {
        Unsubscribe();
        // The brick must be removed from the lists of the building area. If the whole scene is being unloaded, the area is already
        // disabled.
        if (brickBuildingController is { IsActiveAndEnabled: true }) brickBuildingController.RemoveDestroyed(this);
    }
}
