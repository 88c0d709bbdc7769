namespace Mobbi.FireRescue;

/// <summary>Firefighter who flies the helicopter. Climbs in when tapped, and looks in the direction of flight.</summary>
public sealed class HelicopterPilot : MobbiTottle
{
    const float JumpTime = .6f;
    const float JumpHeight = 2;

    // Maximum downward angle of the pilot's head in degrees, so that the face stays visible below the helmet.
    const float MaxNod = 15;

    /// <summary>Offset from the pilot's position to the drag plane.</summary>
    public Vector3 dragOffset;

    public KeyframeCurve jumpingArc = null!;

    /// <summary>The pilot's attach point at the fire station.</summary>
    public AttachPoint stationAttachPoint = null!;

    /// <summary>Fire station. The pilot can only be dragged near it.</summary>
    public Transform localMission = null!;

    Transform mainCam = null!;
    Transform objectOfInterest = null!;
    Coroutine? settling;

    /// <summary>Attach point on the helicopter's seat. It is the first of the pilot's attach points.</summary>
    public AttachPoint helicopterSeat => attachPoints[0];

    HelicopterController Helicopter => HelicopterController.Instance!;

    public void SetInteractive(bool isInteractive) => touchInput.SetInteractive(isInteractive);

    /// <summary>Makes the pilot wave to the camera, then return to idle after two seconds.</summary>
    public void TakeOff()
    {
        WaveAt(mainCam);
        SetTemporaryObjectOfInterest(mainCam, timeOut: 2, overrideCurrent: true);
        After(ref settling, seconds: 2, () => TrySetState(new IdleState()));
    }

    public void JumpOut()
    {
        settling?.Stop();
        TrySetState(new IdleState());
        bool isJumping = JumpToAttachPoint(stationAttachPoint, JumpTime, jumpingArc, JumpHeight, doAlways: () => SetInteractive(true));
        if (!isJumping) SetInteractive(true);
    }

    /// <summary>Makes the pilot look in the direction of flight, or at the water during a mission.</summary>
    public void SetLookTarget()
    {
        var game = HelicopterHighSceneController.Instance!;
        if (!game.IsNearEvent() && Helicopter.IsFlying) objectOfInterest.Position = GetFlightLookPoint();
        else if (game.IsAtEvent()) objectOfInterest.Position = HelicopterHighWaterController.Instance.WaterTargetPosition.Add(y: 2);
        SetTemporaryObjectOfInterest(objectOfInterest, timeOut: 2, overrideCurrent: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        head.SetMaxRangeAngle(MaxNod);
        mainCam = Camera.GetCameraOf(this).Transform;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        objectOfInterest = new SceneObject($"{Name}_ObjectOfInterest").Transform;
    }

    protected override void HandleTap()
    {
        if (AttachPoint == helicopterSeat || !helicopterSeat.IsAvailable)
        {
            base.HandleTap();
            return;
        }
        JumpToAttachPoint(helicopterSeat, JumpTime, jumpingArc, JumpHeight);
    }

    protected override void HandleDragUpdate(PointerEvent pointer)
    {
        base.HandleDragUpdate(pointer);
        if (!IsAttached) this.KeepNear(localMission);
    }

    protected override Plane CreateDraggingPlane() => DragPlane.CreateThrough(Transform.Position + dragOffset);

    // Returns the point at which the pilot looks during a flight, which is beyond the target of the flight. It is higher during a descent,
    // so that the pilot does not look down too far.
    Vector3 GetFlightLookPoint()
    {
        var target = Helicopter.PositionTarget;
        float climbHeight = target.Y - Helicopter.Transform.Position.Y;
        float lift = climbHeight switch
        {
            < 0 => 1,
            < 1 => .5f,
            _ => 0,
        };
        return target.Add(x: .5f * target.X, y: lift);
    }
}
