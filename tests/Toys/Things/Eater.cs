using Mobbi;

namespace Toybox.Toys.Tests.Things;

/// <summary>Test character that can hold food.</summary>
sealed class Eater : Component, ICanHoldItem
{
    public bool IsHolding { get; private set; }

    public Mobbi.Animal? Animal => null;

    public Transform ItemHoldParent => Transform;

    public Transform SnapRefTransform => Transform;

    public void HoldItem() => IsHolding = true;

    public void ReleaseItem() => IsHolding = false;

    public void AssignItem(IHoldable holdable) => holdable.Transform.Parent = Transform;

    public void HandleItemDragAttachedToCharacter(DraggableItem item) { }

    public void Register() { }

    public void Unregister() { }
}
