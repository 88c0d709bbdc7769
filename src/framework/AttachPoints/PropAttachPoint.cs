namespace Mobbi.AttachPoints;

/// <summary>Attach point for props that are worn, such as hats. Notifies the <see cref="IAttachTarget"/> that wears them.</summary>
public class PropAttachPoint : AttachPoint
{
    IAttachTarget target = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        target = this.GetInParents<IAttachTarget>()
            ?? throw new InvalidOperationException($"Required IAttachTarget not found in ({Transform.Root})");
    }

    private protected override void ReportAttached(IAttachable item) => target.HandlePropAttached(item, this);

    private protected override void ReportDetached(IAttachable item) => target.HandlePropDetached(item, this);

    private protected override void ReportReserved(IAttachable item) => target.HandlePropReserved(item, this);

    private protected override void ReportUnreserved(IAttachable item) => target.HandlePropUnreserved(item, this);
}
