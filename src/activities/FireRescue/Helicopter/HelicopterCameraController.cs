using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue;

/// <summary>
/// Makes the camera follow the helicopter. The camera looks ahead in the direction of flight, moves down towards the site during a mission,
/// and pulls back for a loop.
/// </summary>
public sealed class HelicopterCameraController : Component
{
    /// <summary>Smoothing rate for the camera to follow the helicopter, per second.</summary>
    const float cameraFollowSpeed = 4;

    /// <summary>Extra camera distance during normal flight, in units.</summary>
    const float zoomMax = 5.5f;

    /// <summary>Extra camera distance during a loop, in units.</summary>
    const float zoomLoopwing = 9;

    /// <summary>Extra camera distance during slow flight near a mission, in units.</summary>
    const float zoomMinMission = 3.2f;

    /// <summary>Camera speed when moving closer to the helicopter, in units per second.</summary>
    const float zoomInSpeed = 1;

    /// <summary>Camera speed when pulling back from the helicopter, in units per second.</summary>
    const float zoomOutSpeed = 2;

    /// <summary>Camera speed when pulling back from the helicopter for a loop, in units per second.</summary>
    const float LoopwingZoomOutSpeed = 4;

    /// <summary>Reference transform for the camera position, which follows the helicopter.</summary>
    public Transform camRefTransform = null!;

    readonly CameraLookAhead lookAhead = new();
    SubSceneCamera view = null!;
    Vector3 startPosition;
    Vector3 baseCameraRefOffset;
    Vector3 missionDirectionOffset;
    float zoomAmount;
    float minCameraOffsetHeight;

    // Whether the player has only just taken control of the helicopter. The view then keeps its pose for one more frame.
    bool cameraOverrideEnabled;

    // Ensures that the camera is updated after the helicopter has moved.
    protected override int Order => -40;

    HelicopterController Helicopter => HelicopterController.Instance!;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    bool IsSlowNearMission => Helicopter.IsFlying && Game.IsNearEvent() && Helicopter.IsFlyingSlowly;

    bool IsLookingAtMission => IsSlowNearMission && Helicopter.IsTargetPointBelow;

    float ZoomTarget
    {
        get
        {
            if (IsSlowNearMission) return zoomMinMission;
            if (Helicopter.HelicopterState == State.Flying || Helicopter.IsTapCameraActive) return zoomMax;
            return Helicopter.HelicopterState == State.Aerobatic ? zoomLoopwing : 0;
        }
    }

    protected override void OnStarted()
    {
        view = SubSceneSession.FindFor(this).Camera;
        startPosition = camRefTransform.Position;
        baseCameraRefOffset = (Helicopter.Transform.Position - startPosition) with { X = 0 };
        minCameraOffsetHeight = startPosition.Y;
    }

    protected override void OnLateUpdate()
    {
        if (!Game.IsControlsActive || !Game.IsActiveScene)
        {
            cameraOverrideEnabled = true;
            return;
        }
        lookAhead.Update();
        UpdateZoom();
        bool looksAtMission = IsLookingAtMission;
        missionDirectionOffset = looksAtMission ? Game.CameraMissionOffset() : Blend.Lerp(missionDirectionOffset, default, Time.Delta);
        FollowHelicopter(looksAtMission ? missionDirectionOffset with { Z = lookAhead.Offset.Z } : lookAhead.Offset);
        if (!cameraOverrideEnabled) view.Pose = view.DefaultPose.Moved(camRefTransform.Position - startPosition);
        cameraOverrideEnabled = false;
    }

    void FollowHelicopter(Vector3 offset)
    {
        var target = Helicopter.Transform.Position - baseCameraRefOffset + offset.Add(z: -zoomAmount);
        var position = Blend.Lerp(camRefTransform.Position, target, Time.Delta * cameraFollowSpeed);
        camRefTransform.Position = position with { Y = MathF.Max(position.Y, minCameraOffsetHeight) };
    }

    void UpdateZoom()
    {
        float target = ZoomTarget;
        float speed = Helicopter.HelicopterState == State.Aerobatic ? LoopwingZoomOutSpeed : zoomOutSpeed;
        if (zoomAmount > target) speed = zoomInSpeed;
        zoomAmount = Math.Clamp(zoomAmount.MoveToward(target, speed * Time.Delta), 0, zoomLoopwing);
    }
}
