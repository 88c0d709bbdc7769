using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.FireRescue;

/// <summary>A firefighter who can fly. Tapped at the station, he climbs in; in flight he looks where the helicopter goes.</summary>
public sealed class HelicopterPilot : MobbiTottle
{
    const float JumpTime = .6f;
    const float JumpHeight = 2;

    // However far down he looks, his face is seen below the helmet.
    const float MaxNod = 15;

    /// <summary>How far before him fingers carry him.</summary>
    public Vector3 dragOffset;

    public KeyCurve jumpingArc = null!;

    /// <summary>Where he waits.</summary>
    public AttachPoint stationAttachPoint = null!;

    /// <summary>The station. He cannot be dragged far from there.</summary>
    public Transform localMission = null!;

    Transform mainCam = null!;
    Transform objectOfInterest = null!;
    Coroutine? settling;

    /// <summary>The first of the places where he may be dropped.</summary>
    public AttachPoint helicopterSeat => attachPoints[0];

    HelicopterController Helicopter => HelicopterController.Instance!;

    public void SetInteractive(bool isInteractive) => touchInput.SetInteractive(isInteractive);

    /// <summary>Waves goodbye.</summary>
    public void TakeOff()
    {
        WaveAt(mainCam);
        SetTemporaryObjectOfInterest(mainCam, 2, true);
        After(ref settling, 2, () => TrySetState(new IdleState()));
    }

    public void JumpOut()
    {
        settling?.Stop();
        TrySetState(new IdleState());
        if (!JumpToAttachPoint(stationAttachPoint, JumpTime, jumpingArc, JumpHeight, doAlways: () => SetInteractive(true)))
            SetInteractive(true);
    }

    public void SetLookTarget()
    {
        var game = HelicopterHighSceneController.Instance!;
        if (!game.IsNearEvent() && Helicopter.IsFlying)
        {
            var target = Helicopter.PositionTarget;
            float above = target.Y - Helicopter.Transform.Position.Y;
            objectOfInterest.Position = target.Add(x: .5f * target.X, y: above < 0 ? 1 : above < 1 ? .5f : 0);
        }
        else if (game.IsAtEvent()) objectOfInterest.Position = HelicopterHighWaterController.Instance.WaterTargetPosition.Add(y: 2);
        SetTemporaryObjectOfInterest(objectOfInterest, 2, true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        head.SetMaxRangeAngle(MaxNod);
        mainCam = Camera.For(this).Transform;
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

    protected override Plane CreateDraggingPlane() => DragPlane.Through(Transform.Position + dragOffset);
}
