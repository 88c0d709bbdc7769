namespace Mobbi;

/// <summary>Base class for people who can take items from the player and hold them in both hands.</summary>
public abstract class ItemHolder : Human, ICanHoldItem
{
    static readonly int isHoldingItemHash = Animator.Hash("isHoldingItem");
    static readonly int putDownItemHash = Animator.Hash("PutDownItem");

    /// <summary>Snap point at the person's hands. Items dragged close to it snap to the hands.</summary>
    public Transform? snapRefTransform;

    protected bool isHoldingItem;

    public Transform? ItemHoldParent { get; set; }

    public Transform SnapRefTransform => snapRefTransform ?? Transform;

    Animal? ICanHoldItem.Animal => this;

    /// <summary>Returns a component of the item in the person's hands, or null if there is none of this type.</summary>
    public T? FindHeldItem<T>() where T : class => ItemHoldParent.AliveOrNull()?.Object.GetInChildren<T>();

    public virtual void HandleItemDragAttachedToCharacter(DraggableItem draggableItem) { }

    public virtual void HoldItem() => SetHolding(true);

    public virtual void AssignItem(IHoldable holdableItem)
    {
        if (holdableItem is ISnappable item) item.SnapHole.AliveOrNull()?.AttachedPeg?.Detach(item);
        if (!isHoldingItem) HoldItem();
        var itemTransform = holdableItem.Transform;
        var (position, rotation) = (itemTransform.Position, itemTransform.Rotation);
        var grip = holdableItem.HoldInHandsRef;
        itemTransform.Parent = ItemHoldParent;
        itemTransform.LocalRotation = Quaternion.Inverse(grip.LocalRotation);
        itemTransform.LocalPosition = Vector3.Transform(-grip.LocalPosition, itemTransform.LocalRotation);
        itemTransform.GlideFrom(position, rotation);
    }

    public void ReleaseItem()
    {
        animator?.SetTrigger(putDownItemHash);
        SetHolding(false);
        ItemHoldParent.AliveOrNull()?.Object.GetInChildren<IHoldable>()?.Transform.Parent = null;
    }

    void SetHolding(bool isHolding)
    {
        isHoldingItem = isHolding;
        animator?.SetBool(isHoldingItemHash, isHolding);
    }
}
