namespace Mobbi.AttachPoints;

/// <summary>Attach point for props that are worn, such as a hat. Notifies the <see cref="IAttachTarget"/> among its parents.</summary>
public class PropAttachPoint : AttachPoint
{
    IAttachTarget target = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        target = this.GetInParents<IAttachTarget>()
            ?? throw new InvalidOperationException($"Required IAttachTarget not found in ({Transform.Root})");
    }

    public override bool Attach(IAttachable item)
    {
        if (!base.Attach(item)) return false;
        target.HandlePropAttached(item, this);
        return true;
    }

    public override bool Detach(IAttachable item)
    {
        if (!base.Detach(item)) return false;
        target.HandlePropDetached(item, this);
        return true;
    }

    public override bool ReserveFor(IAttachable item)
    {
        if (!base.ReserveFor(item)) return false;
        target.HandlePropReserved(item, this);
        return true;
    }

    public override bool CancelReservationFor(IAttachable item)
    {
        if (!base.CancelReservationFor(item)) return false;
        target.HandlePropUnreserved(item, this);
        return true;
    }
}
