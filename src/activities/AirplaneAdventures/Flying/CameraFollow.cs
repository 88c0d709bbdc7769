namespace Mobbi.AirplaneAdventures;

/// <summary>Raises and lowers the view with the plane, a little ahead of its climb.</summary>
public sealed class CameraFollow : Component, FH_SceneController.ITransitionHandler
{
    const float minCameraLandingHeight = 8.5f, minCameraFlyingHeight = 11.5f, maxCameraHeight = 50;

    public Airplane airplaneTarget = null!;
    public StarController starController = null!;

    SubSceneCamera placeCamera = null!;
    float cameraRefOffset;
    bool isCameraFollowing;

    public void OnTransitionAway() => isCameraFollowing = false;

    public void OnTransitionInComplete() => isCameraFollowing = true;

    protected override void OnCreated()
    {
        placeCamera = SubSceneSession.Of(this).Camera;
        cameraRefOffset = placeCamera.Pose.Position.Y - airplaneTarget.Transform.Position.Y;
    }

    protected override void OnUpdate()
    {
        if (isCameraFollowing && !starController.IsCelebrating) FollowTarget();
    }

    void FollowTarget()
    {
        bool seeksRunway = starController.AllStarsCollected;
        float wanted = airplaneTarget.PlaneClimbVelocity * 1.35f + airplaneTarget.Transform.Position.Y + cameraRefOffset
            - (seeksRunway ? 3.5f : 0);
        wanted = Math.Clamp(wanted, airplaneTarget.IsInAir
            && !seeksRunway ? minCameraFlyingHeight : minCameraLandingHeight, maxCameraHeight);
        float way = wanted - placeCamera.Pose.Position.Y;
        if (!way.IsNear(0)) placeCamera.Pose = placeCamera.Pose.Moved(y: way * MathF.Min(2 * Time.Delta, 1));
    }
}
