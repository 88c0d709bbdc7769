namespace Mobbi.AmusementPark;

/// <summary>
/// Queue of riders for the teacup ride. The first rider takes a seat automatically, and the others when the player taps them.
/// </summary>
sealed class RiderQueue(SpinningTeacupRide ride, Transform queuePoint, BalloonStands balloonStands)
{
    /// <summary>Height of a rider's jump into or out of a teacup, in units.</summary>
    public const float JumpHeight = 1.5f;

    // Distance between two riders who wait for a teacup, in units.
    const float QueueStep = 1.25f;

    const float EntranceInterval = .5f;

    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    /// <summary>Coroutine that makes riders run into the scene one after another and join the queue.</summary>
    public IEnumerator<Wait> AddCharacters(List<TeacupTottle> riders)
    {
        for (int i = 0; i < riders.Count; i++)
        {
            var rider = riders[i];
            int queueIndex = i;
            rider.Transform.Position = Camera.GetCameraOf(ride).GetRightEdge(queuePoint.Position, distance: 2);
            rider.Object.IsActive = true;
            rider.IsTouchable = true;
            SubscribeTo(rider);
            balloonStands.AddHoldPoints(rider.balloonHoldPoints);
            rider.StartTask(task => Join(task, rider, queueIndex));
            yield return Wait.Seconds(EntranceInterval);
        }
    }

    void SubscribeTo(TeacupTottle rider)
    {
        rider.OnTap += HandleRiderTap;
        rider.OnDragBegin += HandleRiderDragBegin;
        rider.OnDragEnd += HandleRiderDragEnd;
    }

    /// <summary>Unsubscribes from the touch events of a rider who leaves the ride.</summary>
    public void UnsubscribeFrom(TeacupTottle rider)
    {
        rider.OnTap -= HandleRiderTap;
        rider.OnDragBegin -= HandleRiderDragBegin;
        rider.OnDragEnd -= HandleRiderDragEnd;
    }

    IEnumerator<Wait> Join(FigureTask task, TeacupTottle rider, int queueIndex)
    {
        yield return task.Seek(queuePoint, queueIndex * QueueStep, doRun: true);
        if (queueIndex == 0) yield return task.PlayGesture(() => TryTakeSeat(rider));
        else yield return task.TurnTo(Camera.GetCameraOf(ride).Transform);
    }

    // Makes a rider jump into the teacup in front. Returns false if the cup is occupied.
    bool TryTakeSeat(TeacupTottle rider)
    {
        var seat = ride.ActiveCup.attachPoint;
        if (!seat.IsAvailable) return false;
        return rider.JumpToAttachPoint(seat, duration: .5f, Utils.JumpCurve, JumpHeight, () =>
        {
            if (!rider.IsHoldingProp) ride.NextCup();
        });
    }

    void HandleRiderTap(ITouchable touched)
    {
        var rider = (TeacupTottle)touched;
        Game.ResetTimeout();
        if (TryTakeSeat(rider)) rider.IsTapHandled = true;
    }

    static void HandleRiderDragBegin(ITouchable rider, PointerEvent pointer) => Game.CancelTimeout();

    static void HandleRiderDragEnd(ITouchable rider, PointerEvent pointer) => Game.ResetTimeout();
}
