using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue;

/// <summary>
/// Leads the camera after the helicopter: ahead of it in flight, down to the stage at a mission, and far back for tricks.
/// </summary>
public sealed class HelicopterCameraController : Component
{
    const float cameraFollowSpeed = 4;
    const float zoomMax = 5.5f;
    const float zoomLoopwing = 9;
    const float zoomMinMission = 3.2f;

    /// <summary>The point that is led along; the camera keeps its place beside it.</summary>
    public Transform camRefTransform = null!;

    SubSceneCamera view = null!;
    Vector3 baseCameraRefOffset;
    Vector3 missionDirectionOffset;
    Vector3 pointerDirectionOffset;
    Vector3 start;
    float offsetXAmount;
    float offsetYAmount;
    float targetXOffset;
    float targetYOffset;
    float zoomAmount;
    float minCameraOffsetHeight;
    bool cameraOverrideEnabled;

    // After the helicopter has moved.
    protected override int Order => -40;

    HelicopterController Helicopter => HelicopterController.Instance!;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    bool LooksAtMission => Game.IsNearEvent() && Helicopter.IsFlying && Helicopter.IsFlyingSlowly && Helicopter.IsTargetPointBelow;

    float ZoomTarget =>
        Helicopter.IsFlying && Game.IsNearEvent() && Helicopter.IsFlyingSlowly ? zoomMinMission
        : Helicopter.HelicopterState == State.Flying || Helicopter.IsTapCameraActive ? zoomMax
        : Helicopter.HelicopterState == State.Aerobatic ? zoomLoopwing : 0;

    protected override void OnStarted()
    {
        view = SubSceneSession.Of(this).Camera;
        start = camRefTransform.Position;
        baseCameraRefOffset = (Helicopter.Transform.Position - start) with { X = 0 };
        minCameraOffsetHeight = start.Y;
    }

    protected override void OnLateUpdate()
    {
        if (!Game.IsControlsActive || !Game.IsActiveScene)
        {
            cameraOverrideEnabled = true;
            return;
        }
        offsetXAmount = offsetXAmount.MoveToward(targetXOffset, .5f * Time.Delta);
        offsetYAmount = offsetYAmount.MoveToward(targetYOffset, .5f * Time.Delta);
        UpdateLookAhead();
        bool looksAtMission = LooksAtMission;
        missionDirectionOffset = looksAtMission ? Game.CameraMissionOffset() : Blend.Lerp(missionDirectionOffset, default, Time.Delta);
        AdvanceZoom();
        var offset = looksAtMission ? missionDirectionOffset with { Z = pointerDirectionOffset.Z } : pointerDirectionOffset;
        var target = Helicopter.Transform.Position - baseCameraRefOffset + offset.Add(z: -zoomAmount);
        var position = Blend.Lerp(camRefTransform.Position, target, Time.Delta * cameraFollowSpeed);
        camRefTransform.Position = position with { Y = MathF.Max(position.Y, minCameraOffsetHeight) };
        if (!cameraOverrideEnabled) view.Pose = view.DefaultPose.Moved(camRefTransform.Position - start);
        cameraOverrideEnabled = false;
    }

    void UpdateLookAhead()
    {
        var state = Helicopter.HelicopterState;
        if (state == State.Aerobatic)
        {
            pointerDirectionOffset = new(0, 1.5f, 0);
            return;
        }
        if (state != State.Flying && !Helicopter.IsTapCameraActive || Game.IsAtEvent())
        {
            targetXOffset = 0;
            targetYOffset = 0;
            pointerDirectionOffset = Blend.Lerp(pointerDirectionOffset, default, Time.Delta);
            return;
        }
        var target = Helicopter.PositionTarget;
        var direction =
            (target with { Y = Math.Clamp(target.Y, Helicopter.MinHeight, Helicopter.MaxHeight) } - Helicopter.Transform.Position)
            .Normalized();
        pointerDirectionOffset = new(direction.X * offsetXAmount, direction.Y * offsetYAmount, direction.Z);
        targetXOffset = 1.8f;
        targetYOffset = 3.5f;
    }

    void AdvanceZoom()
    {
        float target = ZoomTarget;
        float speed = zoomAmount > target ? 1 : Helicopter.HelicopterState == State.Aerobatic ? 4 : 2;
        zoomAmount = Math.Clamp(zoomAmount.MoveToward(target, speed * Time.Delta), 0, zoomLoopwing);
    }
}
