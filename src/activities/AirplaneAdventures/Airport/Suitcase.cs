namespace Mobbi.AirplaneAdventures;

/// <summary>Carried by travellers, x-rayed, loaded onto the plane, or thrown at somebody.</summary>
public sealed class Suitcase : ThrownItem
{
    public AtTheAirportController airport = null!;

    /// <summary>Which picture the x-ray shows of it; -1 until it has been in there.</summary>
    public int xRayID = -1;

    Coroutine? xRay;

    public override void HandleDragBegin(PointerEvent finger)
    {
        XRayInterrupted();
        base.HandleDragBegin(finger);
    }

    public override void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        if (peg.Object.GetAbove<StationWithDoor>() is { } cabin) cabin.Open();
        else peg.Object.GetAbove<BigAirplane>()?.Open();
    }

    public override void HandleRemovedFromPeg(BaseSnapPeg peg) => peg.Object.Get<StationWithDoor>()?.Close();

    public void UseXRay(XRayMachine xRayMachine, float duration) => Restart(ref xRay, LieInXRay(xRayMachine, duration));

    public void XRayInterrupted() => xRay?.Stop();

    protected override void OnCreated()
    {
        base.OnCreated();
        draggableItem.OnTap += _ => Sound.Play("box_rattle", Transform);
    }

    protected override void OnDestroyed() => airport.UnregisterSuitcase(this);

    IEnumerator<Wait> LieInXRay(XRayMachine machine, float duration)
    {
        machine.Animator.SetTrigger("DoXRay");
        yield return Wait.Seconds(duration);
        machine.Open();
        machine.StationPeg?.Detach(this);
        Throw(5 * (machine.Transform.Forward + Vector3.UnitY));
        machine.DelayedClose(.5f, false);
    }
}
