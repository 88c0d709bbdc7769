using System.Diagnostics.CodeAnalysis;

namespace Mobbi.AttachPoints;

/// <summary>
/// Dummy item that blocks an attach point. While the point is reserved for it, no other item can be attached. The dummy itself cannot be
/// attached either.
/// </summary>
public class NullReservable : IAttachable
{
    public event Action<IAttachable, AttachPoint>? OnAttached
    {
        add { }
        remove { }
    }

    public event Action<IAttachable, AttachPoint>? OnDetached
    {
        add { }
        remove { }
    }

    public bool IsAttached => false;

    public Transform transform => throw new NotImplementedException();

    public AttachPoint? AttachPoint => throw new NotImplementedException();

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class => throw new NotImplementedException();

    public void AttachToPoint(AttachPoint? point) => throw new NotImplementedException();

    public void Detach() => throw new NotImplementedException();

    public void HandleAttachedToPoint(AttachPoint point) => throw new NotImplementedException();

    public void HandleDetachedFromPoint(AttachPoint point) => throw new NotImplementedException();
}
