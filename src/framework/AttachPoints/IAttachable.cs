using System.Diagnostics.CodeAnalysis;

namespace Mobbi.AttachPoints;

/// <summary>Item that can be attached to an <see cref="AttachPoint"/>: a character, a prop or a brick.</summary>
public interface IAttachable
{
    bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class;

    Transform transform { get; }

    /// <summary>The item's current attach point, or null if it is not attached.</summary>
    AttachPoint? AttachPoint { get; }

    /// <summary>Attaches the item to a point if the point accepts it.</summary>
    void AttachToPoint(AttachPoint? point);

    /// <summary>Detaches the item from its current attach point.</summary>
    void Detach();

    /// <summary>Called by an attach point after the item has been attached to it.</summary>
    void HandleAttachedToPoint(AttachPoint point);

    /// <summary>Called by an attach point after the item has been detached from it.</summary>
    void HandleDetachedFromPoint(AttachPoint point);

    bool IsAttached { get; }

    event Action<IAttachable, AttachPoint>? OnAttached;

    event Action<IAttachable, AttachPoint>? OnDetached;
}
