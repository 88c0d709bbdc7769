namespace Mobbi.AirplaneAdventures;

/// <summary>Follow camera that matches the plane's height, slightly ahead of its climb or descent.</summary>
public sealed class CameraFollow : Component, FH_SceneController.ITransitionHandler
{
    const float minCameraLandingHeight = 8.5f;
    const float minCameraFlyingHeight = 11.5f;
    const float maxCameraHeight = 50;

    public Airplane airplaneTarget = null!;
    public StarController starController = null!;

    SubSceneCamera subSceneCamera = null!;
    float cameraRefOffset;
    bool isCameraFollowing;

    public void OnTransitionAway() => isCameraFollowing = false;

    public void OnTransitionInComplete() => isCameraFollowing = true;

    protected override void OnCreated()
    {
        subSceneCamera = SubSceneSession.FindFor(this).Camera;
        cameraRefOffset = subSceneCamera.Pose.Position.Y - airplaneTarget.Transform.Position.Y;
    }

    protected override void OnUpdate()
    {
        if (isCameraFollowing && !starController.IsCelebrating) FollowTarget();
    }

    void FollowTarget()
    {
        const float LookAhead = 1.35f, LandingOffset = 3.5f;
        bool mayLand = starController.AllStarsCollected;
        float minHeight = airplaneTarget.IsInAir && !mayLand ? minCameraFlyingHeight : minCameraLandingHeight;
        float height = airplaneTarget.PlaneClimbVelocity * LookAhead + airplaneTarget.Transform.Position.Y + cameraRefOffset
            - (mayLand ? LandingOffset : 0);
        float delta = Math.Clamp(height, minHeight, maxCameraHeight) - subSceneCamera.Pose.Position.Y;
        if (!delta.NearlyEquals(0)) subSceneCamera.Pose = subSceneCamera.Pose.Moved(y: delta * MathF.Min(2 * Time.Delta, 1));
    }
}
