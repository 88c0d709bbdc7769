using System.Diagnostics.CodeAnalysis;

namespace Mobbi.AttachPoints;

/// <summary>Item that can be attached to an <see cref="AttachPoint"/>: a character, a prop or a brick.</summary>
public interface IAttachable
{
    bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class;

    Transform transform { get; }

    /// <summary>The point that the item is attached to, or null.</summary>
    AttachPoint? AttachPoint { get; }

    /// <summary>Asks a point to attach the item.</summary>
    void AttachToPoint(AttachPoint? point);

    /// <summary>Detaches the item from its current point.</summary>
    void Detach();

    /// <summary>Called by the point after the item was attached.</summary>
    void HandleAttachedToPoint(AttachPoint point);

    /// <summary>Called by the point after the item was detached.</summary>
    void HandleDetachedFromPoint(AttachPoint point);

    bool IsAttached { get; }

    event Action<IAttachable, AttachPoint>? OnAttached;

    event Action<IAttachable, AttachPoint>? OnDetached;
}
