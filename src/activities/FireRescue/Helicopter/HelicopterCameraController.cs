using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue;

/// <summary>
/// Leads the camera after the helicopter: ahead of it in flight, down to the stage at a mission, and far back for tricks.
/// </summary>
public sealed class HelicopterCameraController : Component
{
    const float cameraFollowSpeed = 4, zoomMax = 5.5f, zoomLoopwing = 9, zoomMinMission = 3.2f;

    /// <summary>The point that is led along; the camera keeps its place beside it.</summary>
    public Transform camRefTransform = null!;

    PlaceCamera view = null!;
    Vector3 baseCameraRefOffset, missionDirectionOffset, pointerDirectionOffset, start;
    float offsetXAmount, offsetYAmount, targetXOffset, targetYOffset, zoomAmount, minCameraOffsetHeight;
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
        view = Visit.Of(this).Camera;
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
        offsetXAmount = offsetXAmount.Toward(targetXOffset, .5f * Time.Delta);
        offsetYAmount = offsetYAmount.Toward(targetYOffset, .5f * Time.Delta);
        Lead();
        bool looksAtMission = LooksAtMission;
        missionDirectionOffset = looksAtMission ? Game.CameraMissionOffset() : Blend.Between(missionDirectionOffset, default, Time.Delta);
        AdvanceZoom();
        var offset = looksAtMission ? missionDirectionOffset with { Z = pointerDirectionOffset.Z } : pointerDirectionOffset;
        var goal = Helicopter.Transform.Position - baseCameraRefOffset + offset.Add(z: -zoomAmount);
        var place = Blend.Between(camRefTransform.Position, goal, Time.Delta * cameraFollowSpeed);
        camRefTransform.Position = place with { Y = MathF.Max(place.Y, minCameraOffsetHeight) };
        if (!cameraOverrideEnabled) view.Pose = view.Rest.Moved(camRefTransform.Position - start);
        cameraOverrideEnabled = false;
    }

    void Lead()
    {
        var state = Helicopter.HelicopterState;
        if (state == State.Aerobatic)
        {
            pointerDirectionOffset = new(0, 1.5f, 0);
            return;
        }
        if (state != State.Flying && !Helicopter.IsTapCameraActive || Game.IsAtEvent())
        {
            targetXOffset = targetYOffset = 0;
            pointerDirectionOffset = Blend.Between(pointerDirectionOffset, default, Time.Delta);
            return;
        }
        var target = Helicopter.PositionTarget;
        var way = (target with { Y = Math.Clamp(target.Y, Helicopter.MinHeight, Helicopter.MaxHeight) } - Helicopter.Transform.Position)
            .Unit();
        pointerDirectionOffset = new(way.X * offsetXAmount, way.Y * offsetYAmount, way.Z);
        targetXOffset = 1.8f;
        targetYOffset = 3.5f;
    }

    void AdvanceZoom()
    {
        float target = ZoomTarget, speed = zoomAmount > target ? 1 : Helicopter.HelicopterState == State.Aerobatic ? 4 : 2;
        zoomAmount = Math.Clamp(zoomAmount.Toward(target, speed * Time.Delta), 0, zoomLoopwing);
    }
}
