namespace Mobbi.HomeSweetHome;

/// <summary>
/// Family member in the day sub-scene, who comes out of the house and gets into the car in the morning, and returns in the evening.
/// </summary>
public sealed class Tottle_ADAY : Tottle_HH
{
    /// <summary>Number of waypoints that the figure passes while running around the garden.</summary>
    const int RunWaypointCount = 11;

    /// <summary>Duration of the figure's jump into the car, in seconds.</summary>
    const float JumpTime = .5f;

    /// <summary>Attach point on the figure's car seat.</summary>
    public AttachPoint carSittingPosition = null!;

    /// <summary>Attach point inside the house, where the figure is out of sight.</summary>
    public AttachPoint hidingPoint = null!;

    /// <summary>Position inside the house, just behind the front door.</summary>
    public Transform houseEntrance = null!;

    /// <summary>Position in the garden, just outside the front door.</summary>
    public Transform figHouseStartPosition = null!;

    /// <summary>Position in front of the car, where the figure jumps onto its seat.</summary>
    public Transform reachPoint = null!;

    /// <summary>Position behind the car, where the figure jumps onto its seat.</summary>
    public Transform reachPointBehind = null!;

    /// <summary>Position beside the front door, where the driver calls the kids and is not in their way.</summary>
    public Transform callingPoint = null!;

    /// <summary>Position beside the car, where the figure lands when getting out.</summary>
    public Transform carGetOffPoint = null!;

    /// <summary>Waypoints of the figure's run around the garden, repeated in a loop.</summary>
    public Transform[] playPath = [];

    /// <summary>Position in the garden where the figure rests after running around.</summary>
    public Transform restingPoint = null!;

    public PassageDoor door = null!;

    public bool IsInside => AttachPoint == hidingPoint;

    public bool IsInCar => AttachPoint == carSittingPosition;

    /// <summary>Whether the figure is neither hidden in the house nor in the car. Only then can the player drag it.</summary>
    public bool IsOutside => !IsInside && !IsInCar;

    /// <summary>Teleports the figure into the house, out of sight.</summary>
    public void HideTottle() => PlaceAtPoint(hidingPoint);

    /// <summary>Teleports the figure onto its car seat.</summary>
    public void SitInCar() => PlaceAtPoint(carSittingPosition);

    /// <summary>Teleports the figure to a position, where the player can touch it, and cancels its current action.</summary>
    public void AppearAt(Transform target)
    {
        ResetToIdle();
        SetTouchable(true);
        Transform.SetPose(target.Position, target.Rotation);
    }

    /// <summary>Sets how high the figure raises its right arm to beckon the kids.</summary>
    /// <param name="liftAmount">Lift of the arm, from 0 (lowered) to 1 (raised).</param>
    public void CallingAnimation(float liftAmount) => animator.SetRightArmLiftAmount(liftAmount);

    /// <summary>Coroutine that makes the figure come out of the house.</summary>
    public IEnumerator<Wait> LeaveHouse(FigureTask task)
    {
        door.OpenDoor();
        Detach();
        yield return task.Seek(houseEntrance, stoppingDistance: .1f, doRun: true);
        SetTouchable(true);
        yield return task.Seek(figHouseStartPosition, stoppingDistance: .1f);
    }

    /// <summary>Coroutine that makes the figure come out of the house, run to the car and look back at the door.</summary>
    public IEnumerator<Wait> ComeToCar(FigureTask task)
    {
        yield return Wait.For(LeaveHouse(task));
        yield return task.Seek(callingPoint, stoppingDistance: .1f, doRun: true);
        yield return task.TurnTo(houseEntrance);
    }

    /// <summary>Coroutine that makes the figure run around the garden and then rest.</summary>
    public IEnumerator<Wait> RunAround(FigureTask task)
    {
        for (int i = 0; i < RunWaypointCount; i++)
            yield return task.Seek(playPath[i % playPath.Length], stoppingDistance: .3f, doRun: true);
        yield return task.Seek(restingPoint, stoppingDistance: .2f, doRun: true);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        yield return task.PlayGesture(Laugh);
    }

    /// <summary>Coroutine that makes the figure get into the car.</summary>
    public IEnumerator<Wait> GetIn(FigureTask task)
    {
        // The figure jumps into the car from the side on which it is standing.
        bool isBehind = Transform.Position.Z > carSittingPosition.Transform.Position.Z;
        yield return task.Seek(isBehind ? reachPointBehind : reachPoint, stoppingDistance: .2f, doRun: true);
        yield return task.JumpOnto(carSittingPosition, JumpTime);
    }

    /// <summary>Coroutine that makes the figure get out of the car and run around the garden.</summary>
    public IEnumerator<Wait> GetOff(FigureTask task)
    {
        // Until the figure is out of the car, it cannot be dragged, because a tap whose finger slips would keep it there.
        try { yield return task.HopTo(() => carGetOffPoint); }
        finally { SetTouchable(!IsInCar); }
        yield return Wait.For(RunAround(task));
    }

    /// <summary>Coroutine that makes the figure go into the house.</summary>
    public IEnumerator<Wait> GoHome(FigureTask task)
    {
        yield return task.Seek(figHouseStartPosition, stoppingDistance: .2f, doRun: true);
        SetTouchable(false);
        door.OpenDoor();
        yield return task.Seek(houseEntrance, stoppingDistance: .1f);
        // The door is still open, so the figure walks on until the wall hides it.
        yield return task.Seek(hidingPoint.Transform, stoppingDistance: .2f);
        HideTottle();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        carSittingPosition.OnItemAttached += (item, _) =>
        {
            if (item == this) RunCoroutine(UpdateTouchableAfterDrag());
        };
    }

    // Figures in the car cannot be dragged. The change waits for the end of the drag, because the player may only be dragging the figure
    // past its seat.
    IEnumerator<Wait> UpdateTouchableAfterDrag()
    {
        do yield return Wait.NextFrame;
        while (IsDragging);
        SetTouchable(!IsInCar);
    }

    void PlaceAtPoint(AttachPoint attachPoint)
    {
        ResetToIdle();
        CallingAnimation(liftAmount: 0);
        AttachToPoint(attachPoint);
        TrySetState(new IdleState());
        SetTouchable(false);
    }

    /// <summary>
    /// Sets whether the player can drag and tap the figure. A figure in the car stays tappable, because a tap on it counts as a tap on the
    /// car.
    /// </summary>
    void SetTouchable(bool value)
    {
        IsDraggable = value;
        IsTappable = value || IsInCar;
        touchInput.IsEnabled = IsTappable;
    }
}
