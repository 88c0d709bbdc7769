namespace Mobbi.AirplaneAdventures;

/// <summary>Suitcase that visitors can carry, and that can be X-rayed, loaded onto the plane or thrown.</summary>
public sealed class Suitcase : ThrowableItem
{
    public AtTheAirportController airport = null!;

    /// <summary>Index of the X-ray image that shows the suitcase's contents, or -1 before the first X-ray.</summary>
    public int xRayID = -1;

    Coroutine? xRay;

    public override void HandleDragBegin(PointerEvent pointer)
    {
        XRayInterrupted();
        Rigidbody.FrozenAxes = Axes.None;
        base.HandleDragBegin(pointer);
    }

    public override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        if (Rigidbody.IsDynamic && airport.AirportVisitors.Any(IsInTheWay)) FallInFrontOfVisitors();
    }

    public override void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        if (peg.Object.GetInParents<StationWithDoor>() is { } station) station.Open();
        else peg.Object.GetInParents<BigAirplane>()?.Open();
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

    // Whether the suitcase would fall onto a visitor.
    bool IsInTheWay(AirportVisitor visitor)
    {
        const float MaxDistance = .85f;
        var offset = visitor.Transform.Position - Transform.Position;
        return (offset with { Y = 0 }).Length() < MaxDistance;
    }

    // Lets the suitcase fall to the floor in front of the visitors and of what they hold. It moves there in the direction of the camera, so
    // that the player sees it fall from where it was released.
    void FallInFrontOfVisitors()
    {
        const float FloorZ = -1.87f;
        var camera = Camera.GetCameraOf(this).Transform.Position;
        float progress = (Transform.Position.Z - FloorZ) / (Transform.Position.Z - camera.Z);
        Transform.Position = Blend.Lerp(Transform.Position, camera, progress);
        Rigidbody.Velocity = Vector3.Zero;
        Rigidbody.FrozenAxes = Axes.OutOfPlane;
    }

    IEnumerator<Wait> LieInXRay(XRayMachine machine, float duration)
    {
        const float EjectionSpeed = 5;
        machine.Animator.SetTrigger("DoXRay");
        yield return Wait.Seconds(duration);
        machine.Open();
        machine.StationPeg?.Detach(this);
        Throw(EjectionSpeed * (machine.Transform.Forward + Vector3.UnitY));
        machine.DelayedClose(delay: .5f, overrideOpenCloseRoutine: false);
    }
}
