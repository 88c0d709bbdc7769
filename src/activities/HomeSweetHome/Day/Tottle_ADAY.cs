namespace Mobbi.HomeSweetHome;

/// <summary>Somebody of the family who goes out in the morning, and comes home in the evening.</summary>
public sealed class Tottle_ADAY : Tottle_HH
{
    const float Hop = .5f;

    /// <summary>Its place in the car, and inside the house.⧉2</summary>
    public AttachPoint carSittingPosition = null!;
    public AttachPoint hidingPoint = null!;

    /// <summary>Just inside the door, and before it.⧉2</summary>
    public Transform houseEntrance = null!;
    public Transform figHouseStartPosition = null!;

    /// <summary>Where it jumps into the car, on this side and on that of the house.⧉2</summary>
    public Transform reachPoint = null!;
    public Transform reachPointBehind = null!;

    public Transform carGetOffPoint = null!;

    /// <summary>Between which places it runs about.</summary>
    public Transform[] playPath = [];

    /// <summary>Where it stands when it has run enough.</summary>
    public Transform restingPoint = null!;

    public PassageDoor door = null!;

    public bool IsInside => AttachPoint == hidingPoint;

    public bool IsInCar => AttachPoint == carSittingPosition;

    /// <summary>Out of the house or the car, where a finger gets at it.</summary>
    public bool IsOutside => !IsInside && !IsInCar;

    public void HideTottle() => PutAt(hidingPoint);

    public void SitInCar() => PutAt(carSittingPosition);

    /// <summary>Stands there at once, with nothing to do.</summary>
    public void AppearAt(Transform target)
    {
        Rest();
        SetTouchable(true);
        Transform.SetPose(target.Position, target.Rotation);
    }

    public void CallingAnimation(float liftAmount) => animator.SetRightArmLiftAmount(liftAmount);

    public IEnumerator<Wait> ComeOut(FigureTask task)
    {
        door.OpenDoor();
        AppearAtDoor();
        yield return Wait.Seconds(.6f);
        SetTouchable(true);
        yield return task.Seek(figHouseStartPosition, .1f);
    }

    /// <summary>To and fro until it is called or tired.</summary>
    public IEnumerator<Wait> RunAbout(FigureTask task)
    {
        for (int i = 0; i < 11; i++) yield return task.Seek(playPath[i % playPath.Length], .3f, doRun: true);
        yield return task.Seek(restingPoint, .2f, doRun: true);
        yield return task.TurnTo(Camera.For(this).Transform);
        yield return task.Gesture(Laugh);
    }

    public IEnumerator<Wait> GetIn(FigureTask task)
    {
        // Nobody runs through the car.
        bool isBehind = Transform.Position.Z > carSittingPosition.Transform.Position.Z;
        yield return task.Seek(isBehind ? reachPointBehind : reachPoint, .2f, doRun: true);
        yield return task.JumpOnto(carSittingPosition, Hop);
    }

    public IEnumerator<Wait> GetOff(FigureTask task)
    {
        SetTouchable(true);
        yield return task.HopTo(() => carGetOffPoint);
        yield return Wait.For(RunAbout(task));
    }

    public IEnumerator<Wait> GoHome(FigureTask task)
    {
        yield return task.Seek(figHouseStartPosition, .2f, doRun: true);
        SetTouchable(false);
        door.OpenDoor();
        yield return task.Seek(houseEntrance, .1f);
        HideTottle();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        carSittingPosition.OnItemAttached += (item, _) =>
        {
            // Who sits in the car stays there. A finger that has just put it there is still telling so.
            if (item == this) NextFrame(() => SetTouchable(!IsInCar));
        };
    }

    void AppearAtDoor()
    {
        Detach();
        Transform.SetPose(houseEntrance.Position, FacingCamera);
    }

    void PutAt(AttachPoint attachPoint)
    {
        Rest();
        CallingAnimation(0);
        AttachToPoint(attachPoint);
        TrySetState(new IdleState());
        SetTouchable(false);
    }

    // Whoever taps somebody in the car means the car, and in the house the window.
    void SetTouchable(bool value)
    {
        (IsDraggable, IsTappable) = (value, value || IsInCar);
        touchInput.IsEnabled = IsTappable;
    }
}
