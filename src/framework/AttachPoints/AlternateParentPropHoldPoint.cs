namespace Mobbi.AttachPoints;

/// <summary>Hold point that moves its prop to another parent once the player has released the prop.</summary>
public class AlternateParentPropHoldPoint : PropHoldPoint
{
    public Transform alternateParent = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        OnItemAttached += HandleItemAttached;
        OnItemDetached += HandleItemDetached;
    }

    protected override void OnDestroyed()
    {
        OnItemAttached -= HandleItemAttached;
        OnItemDetached -= HandleItemDetached;
    }

    protected virtual void HandleItemAttached(IAttachable item, AttachPoint point)
    {
        if (item is not ITouchable touchable) return;
        bool isReleased = item.TryGetComponent<MobbiTouchInput>(out var input) && !input.IsDragging;
        if (isReleased) MoveToAlternateParent(item);
        else touchable.OnDragEnd += OverrideHandHeldPosition;
    }

    protected virtual void HandleItemDetached(IAttachable item, AttachPoint point)
    {
        if (item is ITouchable touchable) touchable.OnDragEnd -= OverrideHandHeldPosition;
    }

    protected override void SetInitialAttachedItem()
    {
        base.SetInitialAttachedItem();
        if (Attached is { } item and ITouchable) MoveToAlternateParent(item);
    }

    void OverrideHandHeldPosition(ITouchable touchable, PointerEvent? pointer)
    {
        if (touchable is IAttachable item) MoveToAlternateParent(item);
    }

    // Moves an item to the alternate parent if it is still attached to this point.
    void MoveToAlternateParent(IAttachable item)
    {
        if (item.AttachPoint != this) return;
        item.transform.SetParent(alternateParent, keepWorld: false);
        item.transform.LocalPosition = default;
        item.transform.LocalRotation = Quaternion.Identity;
    }
}
