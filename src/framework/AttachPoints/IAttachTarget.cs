namespace Mobbi.AttachPoints;

/// <summary>
/// Character or object that wears props on its <see cref="PropAttachPoint"/>s. Notified when a prop is attached, detached or has a point
/// reserved for it.
/// </summary>
public interface IAttachTarget
{
    void HandlePropAttached(IAttachable prop, AttachPoint point);

    void HandlePropDetached(IAttachable prop, AttachPoint point);

    void HandlePropReserved(IAttachable prop, AttachPoint point);

    void HandlePropUnreserved(IAttachable prop, AttachPoint point);
}
