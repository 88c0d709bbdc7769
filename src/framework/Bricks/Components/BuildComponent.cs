using Mobbi.AttachPoints;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Makes a prop or a figure a piece of a building area: it says where others fit, carries along what stands on it, and tells the area
/// whether it is part of the building.
/// </summary>
public partial class BuildComponent : Component, IVisibilityChangeHandler, IDataSetter<BrickBuildingController>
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

    /// <summary>Raised when it has left the building area, whatever has ended it.</summary>
    public event Action<Transform>? OnClearBuildComponent;

    public event Action<bool>? OnVisibilityChanged;

    public BaseType BaseTypeID => baseTypeID;

    public IReadOnlyList<AttachPointVariation> AttachPointVariations => attachPointVariations;

    /// <summary>All that it carries, also what stands on others that it carries.</summary>
    public IReadOnlyList<BuildComponent> ModuleBricks => moduleBricks;

    /// <summary>Who carries it, or none.</summary>
    public BuildComponent? ParentModuleBrick { get; set; }

    public BrickBuildingController? BuildingController => brickBuildingController;

    /// <summary>The figure or prop that it makes a piece.</summary>
    public IAttachable? Attachable { get; private set; }

    /// <summary>Further places where it may always be dropped, such as hands.</summary>
    public List<AttachPoint> BaseAttachPoints { get; private set; } = [];

    public virtual bool IsVisible => visibilityRenderer.OrNone() is { IsVisible: true };

    public virtual bool IsDragging => touchable.OrNone() is { IsDragging: true };

    public virtual bool IsAttached => Attachable is { IsAttached: true };

    public virtual bool IsAnchored => brickBuildingController.OrNone()?.IsAnchored(this) == true;

    public virtual bool IsTouchable
    {
        get => touchable.OrNone() is { IsTouchable: true };
        set => touchable.OrNone()?.IsTouchable = value;
    }

    /// <summary>In somebody's hand, by itself or on what carries it.</summary>
    public bool IsHeld => IsDragging || ParentModuleBrick.OrNone() is { IsDragging: true };

    /// <summary>The child is there, so that nothing may stay behind that cannot be reached.</summary>
    protected bool IsInPlay => brickBuildingController.OrNone()?.IsActiveScene != false;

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

    protected override void OnCreated()
    {
        Attachable = this.Get<IAttachable>();
        if (Attachable is not null)
        {
            // The copy of one that was in play is connected already.
            Attachable.OnAttached -= HandleAttachableAttached;
            Attachable.OnAttached += HandleAttachableAttached;
            Attachable.OnDetached -= HandleAttachableDetached;
            Attachable.OnDetached += HandleAttachableDetached;
        }
        touchable = this.Get<AbstractTouchable>();
        if (touchable is not null)
        {
            touchable.OnDragBegin -= HandleDragBegin;
            touchable.OnDragBegin += HandleDragBegin;
            touchable.OnTouchBegin -= HandleTouchBegin;
            touchable.OnTouchBegin += HandleTouchBegin;
            touchable.OnDragUpdate -= HandleDragUpdate;
            touchable.OnDragUpdate += HandleDragUpdate;
            touchable.OnDragEnd -= HandleDragEnd;
            touchable.OnDragEnd += HandleDragEnd;
        }
        polygonCollider2D ??= this.Get<Silhouette>();
        visibilityRenderer ??= this.GetBelow<Renderer>();
        VisibilityChanger.Relay(visibilityRenderer, this);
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
        if (Attachable is not null)
        {
            Attachable.OnAttached -= HandleAttachableAttached;
            Attachable.OnDetached -= HandleAttachableDetached;
        }
        if (touchable is not null)
        {
            touchable.OnDragBegin -= HandleDragBegin;
            touchable.OnTouchBegin -= HandleTouchBegin;
            touchable.OnDragUpdate -= HandleDragUpdate;
            touchable.OnDragEnd -= HandleDragEnd;
        }
        // Whatever has taken it along: nobody may count on it any more. When its whole scene goes, there is nobody left to ask.
        if (brickBuildingController is { IsRunning: true }) brickBuildingController.Forget(this);
    }

    protected virtual void HandleAttachableAttached(IAttachable item, AttachPoint point) => UpdateAttach(point);

    protected virtual void HandleAttachableDetached(IAttachable item, AttachPoint point) => UpdateDetach(point);

    /// <summary>Out of the picture, and perhaps out of reach.</summary>
    protected internal virtual void HandleOffScreen() { }

    /// <summary>Part of the building now, together with all that it carries.</summary>
    protected virtual void UpdateAttach(AttachPoint point)
    {
        if (ParentModuleBrick.IsAlive() || point is not BuildAttachPoint || brickBuildingController.OrNone() is not { } building) return;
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
        if (ParentModuleBrick.IsAlive() || point is not BuildAttachPoint || brickBuildingController.OrNone() is not { } building) return;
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
        brickBuildingController.OrNone()?.PlaySound3DAtTransform(BrickBuildingController.AudioID.BrickClick, Transform);

    protected virtual void PlayUnclickSFX() =>
        brickBuildingController.OrNone()?.PlaySound3DAtTransform(BrickBuildingController.AudioID.BrickUnclick, Transform);

    /// <summary>Comes out of what carries it, and takes along what stands on it.</summary>
    protected virtual void HandleDragBegin(ITouchable touchable, PointerEvent eventData)
    {
        if (IsAttached) GatherModule();
        UpdateWorldOutline();
        if (brickBuildingController.OrNone() is not { } building) return;
        building.SetComponentAttachPoints(this);
        foreach (var piece in building.AnchoredBricks) piece.UpdateWorldOutline();
    }

    protected virtual void HandleTouchBegin(ITouchable touchable, PointerEvent eventData) =>
        brickBuildingController.OrNone()?.AddLooseBrick(this);

    protected virtual void HandleDragUpdate(ITouchable touchable, PointerEvent eventData) => UpdatePolymorphWorldOutline();

    // Let go beyond the edge of the picture, it will not leave it any more.
    void HandleDragEnd(ITouchable touchable, PointerEvent eventData)
    {
        if (!IsVisible) HandleOffScreen();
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
}
