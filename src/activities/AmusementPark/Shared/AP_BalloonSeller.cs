namespace Mobbi.AmusementPark;

/// <summary>Comes by with a bunch of balloons, and gives one to whoever stands close by.</summary>
sealed class AP_BalloonSeller : GreetingCameoTottle
{
    const float ReachDistance = 1.5f;

    /// <summary>The free hand.</summary>
    public AttachPoint balloonHoldPoint = null!;

    public BaseProp balloonPrefab = null!;

    /// <summary>Fingers carry balloons on the upright plane through this point.</summary>
    public Vector3 balloonDraggingPlane;

    /// <summary>The hands of all who may get one.</summary>
    public List<PropHoldPoint> sceneTottleBalloonHoldPoints = [];

    /// <summary>The bunch has a new balloon.</summary>
    public event Action? OnBalloonSpawn;

    public override bool Fart() => Freak();

    public void TriggerOnSpawnEvent() => OnBalloonSpawn?.Invoke();

    /// <summary>Turns to somebody who is within reach, and hands over a balloon.</summary>
    /// <returns>None if it has no time, or nobody to give one to.</returns>
    public FigureTask? TryHandTottleABalloon(MobbiTottle figure)
    {
        if (IsBusy || !IsNear(figure) || HandsOf(figure).Count == 0) return null;
        ResetTimeout();
        return Do(task => HandOver(task, figure));
    }

    public BaseProp GetNewBalloon()
    {
        var balloon = balloonPrefab.Object.Copy(balloonHoldPoint.Transform, Vector3.Zero, isActive: true).Require<BaseProp>();
        MakeDraggable(balloon);
        return balloon;
    }

    /// <summary>A child may carry it to anybody's hand.</summary>
    public void MakeDraggable(BaseProp balloon)
    {
        balloon.DraggingPlane = DragPlane.Through(balloonDraggingPlane);
        balloon.AddAttachPoints(sceneTottleBalloonHoldPoints);
    }

    protected override float GreetingSeconds => 1.5f;

    protected override void OnEnabled()
    {
        animator.SetRightArmLiftAmount(1);
        balloonHoldPoint.OnItemDetached += HandleBalloonRemovedFromHand;
    }

    protected override void OnDisabled() => balloonHoldPoint.OnItemDetached -= HandleBalloonRemovedFromHand;

    protected override void HandleTap()
    {
        ResetTimeout();
        var nearest = sceneTottleBalloonHoldPoints.Where(static hand => hand.Object.IsActiveInHierarchy)
            .MinBy(hand => Vector3.DistanceSquared(hand.Transform.Position, Transform.Position));
        if (nearest?.GetAbove<MobbiTottle>() is { } figure && IsNear(figure)) TryHandTottleABalloon(figure);
        else WaveAt(null);
    }

    List<PropHoldPoint> HandsOf(MobbiTottle figure) =>
        sceneTottleBalloonHoldPoints.FindAll(hand => hand.IsAvailable && hand.GetAbove<MobbiTottle>() == figure);

    bool IsNear(MobbiTottle figure) =>
        Vector3.Distance(figure.Transform.Position with { Y = groundLevel }, Transform.Position) <= ReachDistance;

    void HandleBalloonRemovedFromHand(IAttachable balloon, AttachPoint point) => animator.SetLeftArmLiftAmount(0);

    IEnumerator<Wait> HandOver(FigureTask task, MobbiTottle figure)
    {
        yield return task.TurnTo(figure.Transform);
        if (IsNear(figure) && HandsOf(figure) is [_, ..] free)
        {
            animator.SetLeftArmLiftAmount(.5f);
            var balloon = GetNewBalloon();
            var hand = Chance.Pick(free);
            balloon.AttachToPoint(balloonHoldPoint);
            bool fits = figure.CanHoldProp(balloon) && hand.ReserveFor(balloon);
            try
            {
                yield return Wait.Seconds(.25f);
            }
            finally
            {
                // A finger may have been quicker.
                if (balloon.IsAlive() && balloon.AttachPoint == balloonHoldPoint)
                {
                    balloon.Detach();
                    if (fits && IsNear(figure)) balloon.AttachToPoint(hand);
                }
                if (fits && (!balloon.IsAlive() || balloon.AttachPoint != hand)) hand.CancelReservationFor(balloon);
            }
        }
        yield return task.TurnTo(Camera.For(this).Transform);
    }
}
