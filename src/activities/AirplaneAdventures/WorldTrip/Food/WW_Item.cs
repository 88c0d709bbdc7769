namespace Mobbi.AirplaneAdventures;

/// <summary>What comes out of a food box: to eat, to hold, to throw or to take along on the plane.</summary>
public sealed class WW_Item : ThrownItem
{
    public bool isEdible, requiresHands, isHoldable = true;

    /// <summary>It travels on the pegs outside the plane, and not on that for luggage.</summary>
    public bool connectsToStud = true;

    /// <summary>Of its crumbs.</summary>
    public Tint skinColor = Tint.White, pulpColor = Tint.White;

    /// <summary>Meals that it lasts.</summary>
    public int Servings = 1;

    public event Action<WW_Item>? OnDestroyEvent, OnBeginDragEvent, OnEndDragEvent, OnHandleAttachedToPeg, HandleTapEvent;

    /// <summary>The land that it belongs to while nobody holds it.</summary>
    public Transform? DragParent { get; set; }

    public bool Draggable
    {
        get => draggableItem.CanDrag;
        set => draggableItem.CanDrag = value;
    }

    protected override Transform? Ground => DragParent;

    public override void HandleDragBegin(PointerEvent finger)
    {
        OnBeginDragEvent?.Invoke(this);
        base.HandleDragBegin(finger);
    }

    public override void HandleDragEnd(PointerEvent finger)
    {
        OnEndDragEvent?.Invoke(this);
        if (SnapHole.AttachedPeg is { } peg) Transform.Parent = peg.Transform;
        base.HandleDragEnd(finger);
    }

    public override void HandleAttachedToPeg(BaseSnapPeg peg) => OnHandleAttachedToPeg?.Invoke(this);

    public override void HandleRemovedFromPeg(BaseSnapPeg peg) => Transform.Parent = DragParent;

    protected override void OnCreated()
    {
        base.OnCreated();
        draggableItem.OnTap += HandleTap;
    }

    protected override void OnDestroyed() => OnDestroyEvent?.Invoke(this);

    void HandleTap(PointerEvent finger)
    {
        HandleTapEvent?.Invoke(this);
        Sound.Play("pop", Transform);
        if (Rigidbody.IsDynamic) Rigidbody.HopAwayFromEdges(Camera.Of(this));
        else rend.Object.Act("Wobble");
    }
}
