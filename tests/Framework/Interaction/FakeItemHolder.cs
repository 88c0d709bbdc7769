using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Test double for an item holder that records its calls in the event list of a <see cref="TestTeddy"/>.</summary>
sealed class FakeItemHolder : Component, ICanHoldItem
{
    public TestTeddy teddy = null!;

    public Animal? Animal => null;

    public Transform? ItemHoldParent { get; set; }

    public Transform SnapRefTransform => Transform;

    public void HandleItemDragAttachedToCharacter(DraggableItem item) => teddy.events.Add($"{Name} touches");

    public void HoldItem() => teddy.events.Add($"{Name} reaches");

    public void AssignItem(IHoldable holdable)
    {
        teddy.events.Add($"{Name} takes");
        holdable.Transform.Parent = ItemHoldParent;
    }

    public void ReleaseItem()
    {
        teddy.events.Add($"{Name} leaves");
        if (teddy.Transform.Parent == ItemHoldParent) teddy.Transform.Parent = null;
    }

    public void Register() { }

    public void Unregister() { }
}
