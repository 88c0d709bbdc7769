using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Component that turns a prop or a figure into a building piece, which can be stacked in a building area. Defines where other pieces can
/// be attached, carries the pieces on top when it is dragged, and registers itself with the building area. Pieces are neither rotated nor
/// scaled.
/// </summary>
public class BuildComponent : AbstractBuildComponent, IVisibilityChangeHandler, IDataSetter<BrickBuildingController>
{
    /// <summary>Shape of a building piece's underside, which determines the attach points that accept the piece.</summary>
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

    /// <summary>
    /// Renderer that determines whether the building piece is visible. By default, the first one on the object or its children.
    /// </summary>
    public Renderer? visibilityRenderer;

    public BaseType baseTypeID;

    public List<AttachPointVariation> attachPointVariations = [];

    protected AbstractTouchable? touchable;
    protected BrickBuildingController? brickBuildingController;
    protected List<BuildComponent> moduleBricks = [];

    /// <summary>Height by which the building piece is lifted when the vacuum cleaner sucks it in, in units.</summary>
    protected float offScreenHeight = 5;

    bool isSuckedUp;

    /// <summary>Raised when the building piece has been removed from the building area for any reason.</summary>
    public event Action<Transform>? OnClearBuildComponent;

    public event Action<bool>? OnVisibilityChanged;

    /// <summary>All building pieces on top of this one, directly or indirectly.</summary>
    public IReadOnlyList<BuildComponent> ModuleBricks => moduleBricks;

    /// <summary>Building piece that carries this one when it is dragged, or null.</summary>
    public BuildComponent? ParentModuleBrick { get; set; }

    public BrickBuildingController? BuildingController => brickBuildingController;

    /// <summary>Prop or figure on the same object, which this component turns into a building piece.</summary>
    public IAttachable? Attachable { get; private set; }

    /// <summary>Additional attach points to which the building piece can always be attached, such as hands.</summary>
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

    /// <summary>Whether the player is dragging this building piece or the one that carries it.</summary>
    public bool IsHeld => IsDragging || ParentModuleBrick.AliveOrNull() is { IsDragging: true };

    /// <summary>All attach points on the building piece, to which others can be attached.</summary>
    internal IEnumerable<BuildAttachPoint> OwnAttachPoints =>
        attachPointVariations.SelectMany(static variation => variation.BuildAttachPoints);

    /// <summary>
    /// Whether the player is currently in the sub-scene with the building area. Also true if the piece has no building area.
    /// </summary>
    protected bool IsSceneActive => Building?.IsActiveScene != false;

    BrickBuildingController? Building => brickBuildingController.AliveOrNull();

    // This building piece, followed by all pieces on top of it.
    IEnumerable<BuildComponent> WholeStack => moduleBricks.Prepend(this);

    protected override void OnCreated()
    {
        Attachable = this.Get<IAttachable>();
        touchable = this.Get<AbstractTouchable>();
        // If this component is a copy of a piece that was in use, it is already subscribed.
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
        // Distance above the view to which the building piece is lifted, in units.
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
    /// Initialises a building piece that was created by a dispenser. Called after <see cref="SetData"/>. Has no effect by default.
    /// </summary>
    public virtual void Initialize() { }

    public virtual void SetBaseAttachPoints<T>(IEnumerable<T> points) where T : AttachPoint => BaseAttachPoints = [.. points];

    /// <summary>Removes all attach points of the building piece until the building area updates them.</summary>
    public virtual void ClearAttachPoints() => this.Get<IAttachPointCollection>()?.ClearAttachPoints();

    protected virtual void HandleTouchBegin(ITouchable touchable, PointerEvent eventData) =>
        Building?.AddLooseBrick(this);

    /// <summary>
    /// Detaches the building piece from the one below it, and makes it carry all pieces on top. Called when a drag begins.
    /// </summary>
    protected virtual void HandleDragBegin(ITouchable touchable, PointerEvent eventData)
    {
        if (Building is not { } building)
        {
            UpdateWorldOutline();
            return;
        }
        if (IsAttached) StackPickUp.PickUpStack(this, building);
        UpdateWorldOutline();
        building.SetComponentAttachPoints(this);
        foreach (var piece in building.AnchoredBricks) piece.UpdateWorldOutline();
    }

    /// <summary>
    /// Finds the building pieces on top of this one, and makes the dragged piece carry them. Repeats this recursively for the whole stack.
    /// </summary>
    /// <param name="carrier">The piece that is being dragged.</param>
    /// <param name="candidates">Building pieces that may stand on this one.</param>
    public void AttachModuleBricks(BuildComponent carrier, IReadOnlyList<BuildComponent> candidates)
    {
        if (Building is { } building && Camera.Main is { } camera)
            StackPickUp.AttachPiecesAbove(this, carrier, candidates, building, camera);
    }

    public void AddModuleBrick(BuildComponent piece)
    {
        if (!moduleBricks.Contains(piece)) moduleBricks.Add(piece);
    }

    public void RemoveModuleBrick(BuildComponent piece) => moduleBricks.Remove(piece);

    /// <summary>Clears <see cref="ModuleBricks"/>, so that this building piece no longer carries others.</summary>
    internal void ClearModuleBricks()
    {
        foreach (var piece in moduleBricks) piece.ParentModuleBrick = null;
        moduleBricks.Clear();
    }

    /// <summary>
    /// Whether a building piece is attached to this one. Checks the parent of the piece first, to avoid a search of <see
    /// cref="ModuleBricks"/>.
    /// </summary>
    internal bool Carries(BuildComponent piece) => piece.ParentModuleBrick == this && moduleBricks.Contains(piece);

    protected virtual void HandleDragUpdate(ITouchable touchable, PointerEvent eventData) => UpdatePolymorphWorldOutline();

    /// <summary>Updates <see cref="AbstractBuildComponent.WorldOutline"/> to include all building pieces on top of this one.</summary>
    public virtual void UpdatePolymorphWorldOutline()
    {
        UpdateWorldOutline();
        if (moduleBricks.Count > 0) StackOutline.Trace(this, Position2D, moduleBricks, WorldOutline);
    }

    /// <summary>
    /// Returns the collision outline, in world space, that this building piece and all pieces on top of it would have at a point.
    /// </summary>
    public virtual List<Vector2> GetCollisionWorldOutline(Transform point)
    {
        var outline = new List<Vector2>(WorldOutline.Count);
        StackOutline.Trace(this, point.Position.AsVector2(), moduleBricks, outline);
        return outline;
    }

    // If a piece is released outside the view, there is no further visibility event.
    void HandleDragEnd(ITouchable touchable, PointerEvent eventData)
    {
        if (!IsVisible) HandleOffScreen();
    }

    public virtual void HandleVisibilityChanged(bool isVisible)
    {
        OnVisibilityChanged?.Invoke(isVisible);
        if (!isVisible) HandleOffScreen();
    }

    /// <summary>Called when the building piece is no longer visible to any camera. Has no effect by default.</summary>
    protected internal virtual void HandleOffScreen() { }

    protected virtual void HandleAttachableAttached(IAttachable item, AttachPoint point) => UpdateAttach(point);

    /// <summary>Adds this building piece and all pieces on top to the building. Called when it is attached to a point.</summary>
    protected virtual void UpdateAttach(AttachPoint point)
    {
        if (!IsBuildingChangedBy(point) || Building is not { } building) return;
        PlayClickSFX();
        foreach (var piece in WholeStack) building.Anchor(piece);
        RefreshStack();
    }

    protected virtual void PlayClickSFX() =>
        Building?.PlaySound3DAtTransform(BrickBuildingController.AudioID.BrickClick, Transform);

    protected virtual void HandleAttachableDetached(IAttachable item, AttachPoint point) => UpdateDetach(point);

    /// <summary>Removes this building piece and all pieces on top from the building. Called when it is detached from a point.</summary>
    protected virtual void UpdateDetach(AttachPoint point)
    {
        if (!IsBuildingChangedBy(point) || Building is not { } building) return;
        PlayUnclickSFX();
        foreach (var piece in WholeStack) building.Loosen(piece);
        RefreshStack();
    }

    protected virtual void PlayUnclickSFX() =>
        Building?.PlaySound3DAtTransform(BrickBuildingController.AudioID.BrickUnclick, Transform);

    // Whether the building changes when this piece is attached to a point or detached from it. False if the piece is carried by another
    // one, or if the point is not part of a building.
    bool IsBuildingChangedBy(AttachPoint point)
    {
        bool isCarried = ParentModuleBrick.IsAlive();
        return !isCarried && point is BuildAttachPoint;
    }

    void RefreshStack()
    {
        UpdateWorldOutline();
        foreach (var piece in moduleBricks)
        {
            piece.UpdateWorldOutline();
            piece.IsTouchable = true;
        }
    }

    /// <summary>Makes the vacuum cleaner suck in the building piece. Has no effect on pieces off the screen.</summary>
    public virtual void SuckUp()
    {
        if (!IsVisible || isSuckedUp) return;
        isSuckedUp = true;
        PieceRemoval.ReleaseAttachedPieces(this);
        Transform.Parent = null;
        IsTouchable = false;
        ClearBuildComponent();
        this.Get<PhysicsBody>()?.IsDynamic = false;
        Over(SuckUpMotion.Duration, new SuckUpMotion(Transform, offScreenHeight).MoveTo, onComplete: DestroyBuildComponent);
    }

    /// <summary>Destroys the building piece together with all pieces on top of it.</summary>
    internal void DestroyWithPiecesOnTop()
    {
        foreach (var piece in moduleBricks.ToArray()) piece.DestroyBuildComponent();
        DestroyBuildComponent();
    }

    public virtual void DestroyBuildComponent()
    {
        ClearBuildComponent();
        Object.Destroy();
    }

    /// <summary>Removes the building piece from the building area and from its attach point. The object is not destroyed.</summary>
    public virtual void ClearBuildComponent()
    {
        Transform.Parent = null;
        if (Attachable is BaseProp prop) PieceRemoval.LeaveAttachPoint(prop);
        RemoveTottles();
        ClearAttachPoints();
        Building?.RemoveCleared(this);
        ParentModuleBrick = null;
        OnClearBuildComponent?.Invoke(Transform);
    }

    /// <summary>Makes the vacuum cleaner remove all figures on this building piece.</summary>
    protected virtual void RemoveTottles()
    {
        foreach (var piece in moduleBricks.ToArray())
            if (piece is BuildComponentTottle) piece.SuckUp();
    }

    protected override void OnDestroyed()
    {
        Unsubscribe();
        // The piece must be removed from the lists of the building area. If the whole scene is being unloaded, the area is already
        // disabled.
        if (brickBuildingController is { IsActiveAndEnabled: true }) brickBuildingController.RemoveDestroyed(this);
    }
}
