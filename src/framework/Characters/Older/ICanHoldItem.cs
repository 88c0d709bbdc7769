namespace Mobbi;

/// <summary>Somebody who takes dragged things into the hands.</summary>
public interface ICanHoldItem
{
    /// <summary>Itself, if it is one of those: its hands are a little in front of it.</summary>
    Animal? Animal { get; }

    /// <summary>The hands; they are full if anything hangs there.</summary>
    Transform? ItemHoldParent { get; }

    /// <summary>How near a thing is, is measured from here.</summary>
    Transform SnapRefTransform { get; }

    /// <summary>A thing has come into the hands, but the finger still has it.</summary>
    void HandleItemDragAttachedToCharacter(DraggableItem item);

    /// <summary>Holds out the hands.</summary>
    void HoldItem();

    /// <summary>Takes it for good.</summary>
    void AssignItem(IHoldable holdable);

    /// <summary>Takes the hands back.</summary>
    void ReleaseItem();
}
