namespace Mobbi;

/// <summary>How it takes things into the hands and puts them down.</summary>
public partial class ComplexCharacter
{
    static readonly int isHoldingItemHash = Animator.Hash("isHoldingItem"), putDownItemHash = Animator.Hash("PutDownItem");

    /// <summary>The hands, and the place that has to be near a thing for them to take it.</summary>
    public Transform? itemHoldParent, snapRefTransform;

    protected bool isHoldingItem;

    Animal? ICanHoldItem.Animal => this;

    public Transform? ItemHoldParent => itemHoldParent;

    public Transform SnapRefTransform => snapRefTransform ?? Transform;

    /// <summary>What it has in its hands, if that is one.</summary>
    public T? Held<T>() where T : class => itemHoldParent.OrNone()?.Object.GetBelow<T>();

    public virtual void HandleItemDragAttachedToCharacter(DraggableItem draggableItem) { }

    public virtual void HoldItem() => SetHolding(true);

    public virtual void AssignItem(IHoldable holdableItem)
    {
        if (holdableItem is ISnappable item) item.SnapHole.OrNone()?.AttachedPeg?.Detach(item);
        if (!isHoldingItem) HoldItem();
        var (thing, grip) = (holdableItem.Transform, holdableItem.HoldInHandsRef);
        thing.Parent = itemHoldParent;
        thing.LocalRotation = Quaternion.Inverse(grip.LocalRotation);
        thing.LocalPosition = Vector3.Transform(-grip.LocalPosition, thing.LocalRotation);
    }

    public void ReleaseItem()
    {
        animator?.SetTrigger(putDownItemHash);
        SetHolding(false);
        itemHoldParent.OrNone()?.Object.GetBelow<IHoldable>()?.Transform.Parent = null;
    }

    public virtual void Register() { }

    public virtual void Unregister() { }

    void SetHolding(bool isHolding)
    {
        isHoldingItem = isHolding;
        animator?.SetBool(isHoldingItemHash, isHolding);
    }
}
