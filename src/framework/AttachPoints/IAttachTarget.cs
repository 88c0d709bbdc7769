namespace Mobbi.AttachPoints;

/// <summary>Carries things on <see cref="PropAttachPoint"/>s, and hears of what happens there.</summary>
public interface IAttachTarget
{
    void HandlePropAttached(IAttachable prop, AttachPoint point);

    void HandlePropDetached(IAttachable prop, AttachPoint point);

    void HandlePropReserved(IAttachable prop, AttachPoint point);

    void HandlePropUnreserved(IAttachable prop, AttachPoint point);
}
