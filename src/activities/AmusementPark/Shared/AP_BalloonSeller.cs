namespace Mobbi.AmusementPark;

/// <summary>Balloon seller who visits the scene with a bunch of balloons, and hands them to nearby figures.</summary>
sealed class AP_BalloonSeller : GreetingCameoTottle
{
    /// <summary>Maximum distance at which the seller can hand a balloon to a figure, in units.</summary>
    const float ReachDistance = 1.5f;

    /// <summary>Attach point in the seller's free hand for a balloon that she is handing over.</summary>
    public AttachPoint balloonHoldPoint = null!;

    public BaseProp balloonPrefab = null!;

    /// <summary>Point on the vertical plane in which the player drags balloons.</summary>
    public Vector3 balloonDraggingPlane;

    /// <summary>Hands of all figures that can receive a balloon.</summary>
    public List<PropHoldPoint> sceneTottleBalloonHoldPoints = [];

    /// <summary>Raised when a new balloon appears in the seller's bunch.</summary>
    public event Action? OnBalloonSpawn;

    protected override float GreetingSeconds => 1.5f;

    protected override void OnEnabled()
    {
        animator.SetRightArmLiftAmount(1);
        balloonHoldPoint.OnItemDetached += HandleBalloonRemovedFromHand;
    }

    protected override void OnDisabled() => balloonHoldPoint.OnItemDetached -= HandleBalloonRemovedFromHand;

    public override bool Fart() => Freak();

    public void TriggerOnSpawnEvent() => OnBalloonSpawn?.Invoke();

    /// <summary>Makes the seller turn to a figure and hand it a balloon.</summary>
    /// <returns>Task of the handover. Null if the seller is busy, or if the figure is too far away or has no free hand.</returns>
    public FigureTask? TryHandTottleABalloon(MobbiTottle figure)
    {
        if (IsBusy || !IsNear(figure) || GetFreeHands(figure).Count == 0) return null;
        ResetTimeout();
        return StartTask(task => GiveBalloonTo(task, figure));
    }

    List<PropHoldPoint> GetFreeHands(MobbiTottle figure) =>
        sceneTottleBalloonHoldPoints.FindAll(hand => hand.IsAvailable && hand.GetInParents<MobbiTottle>() == figure);

    IEnumerator<Wait> GiveBalloonTo(FigureTask task, MobbiTottle figure)
    {
        yield return task.TurnTo(figure.Transform);
        var freeHands = GetFreeHands(figure);
        if (IsNear(figure) && freeHands.Count > 0) yield return Wait.For(HoldOutBalloon(figure, freeHands));
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
    }

    // Holds a new balloon in the seller's hand for a moment, and then lets the figure have it.
    IEnumerator<Wait> HoldOutBalloon(MobbiTottle figure, List<PropHoldPoint> freeHands)
    {
        const float HoldSeconds = .25f;
        animator.SetLeftArmLiftAmount(.5f);
        var balloon = GetNewBalloon();
        var hand = GameRandom.Pick(freeHands);
        balloon.AttachToPoint(balloonHoldPoint);
        balloon.Require<Balloon>().Inflate(HoldSeconds);
        bool isHandReserved = figure.CanHoldProp(balloon) && hand.ReserveFor(balloon);
        try
        {
            yield return Wait.Seconds(HoldSeconds);
        }
        finally
        {
            bool isStillHeldOut = IsHeldBy(balloonHoldPoint, balloon);
            if (isStillHeldOut)
            {
                balloon.Detach();
                if (isHandReserved && IsNear(figure)) balloon.AttachToPoint(hand);
            }
            if (isHandReserved && !IsHeldBy(hand, balloon)) hand.CancelReservationFor(balloon);
        }
    }

    static bool IsHeldBy(AttachPoint hand, BaseProp balloon) => balloon.IsAlive() && balloon.AttachPoint == hand;

    /// <summary>Spawns a draggable balloon in the seller's free hand, without attaching it.</summary>
    public BaseProp GetNewBalloon()
    {
        var balloon = balloonPrefab.Object.Copy(balloonHoldPoint.Transform, Vector3.Zero, isActive: true).Require<BaseProp>();
        MakeDraggable(balloon);
        return balloon;
    }

    /// <summary>Makes a balloon draggable, so that the player can give it to the figures.</summary>
    public void MakeDraggable(BaseProp balloon)
    {
        balloon.DraggingPlane = DragPlane.CreateThrough(balloonDraggingPlane);
        balloon.AddAttachPoints(sceneTottleBalloonHoldPoints);
    }

    protected override void HandleTap()
    {
        ResetTimeout();
        var figure = FindNearestFigure();
        if (figure is not null && IsNear(figure)) TryHandTottleABalloon(figure);
        else WaveAtCamera();
    }

    MobbiTottle? FindNearestFigure()
    {
        var hands = sceneTottleBalloonHoldPoints.Where(static hand => hand.Object.IsActiveInHierarchy);
        var nearestHand = hands.MinBy(hand => Vector3.DistanceSquared(hand.Transform.Position, Transform.Position));
        return nearestHand?.GetInParents<MobbiTottle>();
    }

    void HandleBalloonRemovedFromHand(IAttachable balloon, AttachPoint point) => animator.SetLeftArmLiftAmount(0);

    bool IsNear(MobbiTottle figure) =>
        Vector3.Distance(figure.Transform.Position with { Y = groundLevel }, Transform.Position) <= ReachDistance;
}
