namespace Mobbi.AmusementPark;

/// <summary>Visitor of the fair. Visitors who stand or are dragged each have their own lane: a plane at a fixed z coordinate.</summary>
sealed class FU_Tottle : ParkTottle
{
    /// <summary>Stopping distance of a visitor from the balloon seller, in units.</summary>
    const float SellerStoppingDistance = 1.4f;

    /// <summary>Distance to the right of the balloon seller at which the visitor leaves their lane, in units.</summary>
    const float SellerApproachDistance = 1.2f;

    /// <summary>Point that the visitor walks to when entering the scene, or on the way to the balloon seller.</summary>
    public Transform origin = null!;

    /// <summary>Z coordinate of the visitor's lane for standing and dragging, or 0 if the visitor has no lane.</summary>
    public float ZPlane { get; private set; }

    public bool HasLane => ZPlane != 0;

    public bool IsHoldingFood => HeldProps.Exists(static prop => prop.TryGetComponent<Food>(out _));

    public void SetDraggingPlaneZ(float z)
    {
        ZPlane = z;
        if (HasLane) DraggingPlane = DragPlane.CreateThrough(new(0, 0, z));
    }

    /// <summary>
    /// Frees the visitor's lane for others, but keeps its plane for dragging. Otherwise, a visitor lifted by balloons would float behind
    /// the food stand.
    /// </summary>
    public void LeaveLane() => ZPlane = 0;

    public void SetOriginPosition(float x, float y, float z) => origin.Position = new(x, y, z);

    /// <summary>Makes the visitor jump to a target, even if it is moving, such as a seat on the turning carousel.</summary>
    /// <inheritdoc/>
    public override bool JumpTo(Transform target, float duration, KeyframeCurve curve, float curveMultiplier = 1,
        Action? doOnComplete = null, Action? doAlways = null) =>
        TrySetState(new JumpingState(target, duration, curve, curveMultiplier, doOnComplete, doAlways) { FollowsTarget = true });

    /// <summary>Makes the visitor walk to <see cref="origin"/> and wave at the player.</summary>
    public void WalkToOrigin() => StartTask(WalkToOriginAndWave);

    IEnumerator<Wait> WalkToOriginAndWave(FigureTask task)
    {
        yield return task.Seek(origin, stoppingDistance: 0);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        yield return task.PlayGesture(WaveAtCamera);
    }

    /// <summary>Makes the visitor walk to the food stand, if no other customer is there or on the way.</summary>
    public void GoTo(FoodStand stand)
    {
        if (stand.GetAvailableSpot() is { } place) StartTask(task => WalkTo(task, place, stand.approach));
    }

    IEnumerator<Wait> WalkTo(FigureTask task, AttachPoint place, Transform approach)
    {
        place.ReserveFor(this);
        try { yield return task.Seek(approach, stoppingDistance: 0); }
        finally { place.CancelReservationFor(this); }
        yield return task.SeekAttachPoint(place, stoppingDistance: 0);
    }

    /// <summary>Makes the visitor fetch a balloon from the balloon seller, unless the seller leaves first.</summary>
    public void FetchBalloon(AP_BalloonSeller seller) => StartTask(task => FetchBalloon(task, seller));

    IEnumerator<Wait> FetchBalloon(FigureTask task, AP_BalloonSeller seller)
    {
        // Visitors come from different lanes, so that they stand beside each other in front of the seller.
        var sellerPosition = seller.Transform.Position;
        SetOriginPosition(sellerPosition.X + SellerApproachDistance, groundLevel, HasLane ? ZPlane : sellerPosition.Z);
        yield return task.Seek(origin, stoppingDistance: 0, cancelCondition: () => !seller.IsReadyToInteract);
        yield return task.Seek(seller.Transform, SellerStoppingDistance, cancelCondition: () => !seller.IsReadyToInteract);
        // The seller serves one visitor at a time.
        yield return Wait.Until(() => !seller.IsBusy || !seller.IsReadyToInteract);
        if (seller.TryHandTottleABalloon(this) is { } handOver) yield return handOver.WaitForEnd();
    }

    /// <summary>Makes the visitor walk to an exit of the fair.</summary>
    /// <param name="onLeft">Called when the visitor has reached the exit.</param>
    public void Leave(AttachPoint exit, float stoppingDistance, Action<FU_Tottle> onLeft)
    {
        Detach();
        StartTask(task => WalkOut(task, exit, stoppingDistance, onLeft));
    }

    IEnumerator<Wait> WalkOut(FigureTask task, AttachPoint exit, float stoppingDistance, Action<FU_Tottle> onLeft)
    {
        yield return task.Seek(exit.Transform, stoppingDistance);
        onLeft(this);
    }
}
