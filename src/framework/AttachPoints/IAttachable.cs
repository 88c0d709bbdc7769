using System.Diagnostics.CodeAnalysis;

namespace Mobbi.AttachPoints;

/// <summary>What can be put on an <see cref="AttachPoint"/>: figures, props, pieces.</summary>
public interface IAttachable
{
    bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class;

    Transform transform { get; }

    /// <summary>Where it is now, or none.</summary>
    AttachPoint? AttachPoint { get; }

    /// <summary>Asks the point to take it.</summary>
    void AttachToPoint(AttachPoint? point);

    /// <summary>Leaves the point that it is on.</summary>
    void Detach();

    /// <summary>To be called by the point that has taken it.</summary>
    void HandleAttachedToPoint(AttachPoint point);

    /// <summary>To be called by the point that it has left.</summary>
    void HandleDetachedFromPoint(AttachPoint point);

    bool IsAttached { get; }

    event Action<IAttachable, AttachPoint>? OnAttached;

    event Action<IAttachable, AttachPoint>? OnDetached;
}
