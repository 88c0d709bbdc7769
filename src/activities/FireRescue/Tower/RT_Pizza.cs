namespace Mobbi.FireRescue;

/// <summary>Pizza on the training tower. Flies to the volunteer when tapped or when the rescuer runs into it.</summary>
sealed class RT_Pizza : BaseProp, ITriggerEnter
{
    const float FlightHeight = 1.5f;
    const float FlightSeconds = .25f;

    bool isBeingServed;

    public void SendToVolunteer()
    {
        if (isBeingServed) return;
        var freeHands = attachPoints.OfType<PropHoldPoint>().Where(point => point.IsAvailable && point.CanHoldProp(this));
        if (freeHands.RandomElement() is not { } hand) return;
        isBeingServed = true;
        Sound.RaiseEvent(RT_SceneController.AudioId.ItemTransition, Transform);
        Detach();
        hand.ReserveFor(this);
        var flight = Tweening.Sequence(Transform);
        flight.Append(Transform.JumpTo(hand.Transform.Position, FlightHeight, FlightSeconds))
            .Join(Transform.RotateTo(hand.Transform.Rotation, FlightSeconds))
            .While(() => !IsDragging)
            .WhenEnded(() => hand.CancelReservationFor(this))
            .WhenDone(() => hand.Attach(this));
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (!IsDragging && other.GetInParents<RT_Rescuer>() is not null) SendToVolunteer();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        OnReturnedToOriginalPosition += HandleReturned;
    }

    protected override void OnDestroyed()
    {
        OnReturnedToOriginalPosition -= HandleReturned;
        base.OnDestroyed();
    }

    protected override void HandleTap()
    {
        if (AttachPoint is not PropHoldPoint) SendToVolunteer();
    }

    void HandleReturned(IAttachable pizza)
    {
        isBeingServed = false;
        // Removes the pizza if it has not been caught, because a new pizza is already in its place.
        if (!IsAttached) Object.Destroy();
    }
}
