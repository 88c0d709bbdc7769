namespace Mobbi.AttachPoints;

/// <summary>Character or object that wears props at its <see cref="PropAttachPoint"/>s. It is notified of all changes.</summary>
public interface IAttachTarget
{
    void HandlePropAttached(IAttachable prop, AttachPoint point);

    void HandlePropDetached(IAttachable prop, AttachPoint point);

    void HandlePropReserved(IAttachable prop, AttachPoint point);

    void HandlePropUnreserved(IAttachable prop, AttachPoint point);
}
