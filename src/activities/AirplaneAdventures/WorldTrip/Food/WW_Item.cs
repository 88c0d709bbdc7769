namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Item from a cupboard, such as food or a ball. Depending on its type, it can be eaten, held, thrown or taken on the plane.
/// </summary>
public sealed class WW_Item : ThrowableItem
{
    public bool isEdible;
    public bool requiresHands;
    public bool isHoldable = true;

    /// <summary>Whether the item snaps to the pegs on the outside of the plane. If false, it snaps to the luggage peg.</summary>
    public bool connectsToStud = true;

    /// <summary>Colour of the skin in the food's crumbs.</summary>
    public RgbaColour skinColor = RgbaColour.White;

    /// <summary>Colour of the flesh in the food's crumbs.</summary>
    public RgbaColour pulpColor = RgbaColour.White;

    /// <summary>Number of servings left.</summary>
    public int Servings = 1;

    public event Action<WW_Item>? OnDestroyEvent;
    public event Action<WW_Item>? OnBeginDragEvent;
    public event Action<WW_Item>? OnEndDragEvent;
    public event Action<WW_Item>? OnHandleAttachedToPeg;
    public event Action<WW_Item>? HandleTapEvent;

    /// <summary>World trip location that the item belongs to. It is the item's parent while no character is holding it.</summary>
    public Transform? DragParent { get; set; }

    public bool Draggable
    {
        get => draggableItem.CanDrag;
        set => draggableItem.CanDrag = value;
    }

    protected override Transform? DefaultParent => DragParent;

    protected override void OnCreated()
    {
        base.OnCreated();
        draggableItem.OnTap += HandleTap;
    }

    void HandleTap(PointerEvent pointer)
    {
        HandleTapEvent?.Invoke(this);
        Sound.Play("pop", Transform);
        if (Rigidbody.IsDynamic) Rigidbody.HopAwayFromEdges(Camera.GetCameraOf(this));
        else bodyRenderer.Object.TriggerAnimation("Wobble");
    }

    public override void HandleDragBegin(PointerEvent pointer)
    {
        OnBeginDragEvent?.Invoke(this);
        base.HandleDragBegin(pointer);
    }

    public override void HandleDragEnd(PointerEvent pointer)
    {
        OnEndDragEvent?.Invoke(this);
        if (SnapHole.AttachedPeg is { } peg) Transform.Parent = peg.Transform;
        base.HandleDragEnd(pointer);
    }

    public override void HandleAttachedToPeg(BaseSnapPeg peg) => OnHandleAttachedToPeg?.Invoke(this);

    public override void HandleRemovedFromPeg(BaseSnapPeg peg) => Transform.Parent = DragParent;

    protected override void OnDestroyed() => OnDestroyEvent?.Invoke(this);
}
