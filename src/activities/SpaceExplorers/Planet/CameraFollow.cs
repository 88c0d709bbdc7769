namespace Mobbi.SpaceExplorers;

/// <summary>
/// Makes the camera follow the explorer that the player controls. The camera stays put while the explorer is lifted off the ground.
/// </summary>
public sealed class CameraFollow : Component
{
    /// <summary>Maximum horizontal distance from the camera for a flag hole to count as near, in units.</summary>
    const float HoleSlowdownDistance = 4.5f;

    /// <summary>Duration of the camera pan from the shuttle down to the planet, in seconds.</summary>
    const float PanTime = 5;

    /// <summary>Fraction of the ground's height by which the camera rises.</summary>
    const float HeightFollowFactor = .5f;

    public PlanetMissionController game = null!;

    /// <summary>Camera pose for viewing the shuttle above the planet.</summary>
    public CameraPose shuttlePose;

    /// <summary>Camera pose at ground level, for following an explorer at x = 0.</summary>
    public CameraPose planetPose;

    float targetX;

    SubSceneCamera SceneCamera => SubSceneSession.FindFor(this).Camera;

    public void LookAtShuttle() => SceneCamera.Pose = shuttlePose;

    /// <summary>Pans the camera from the shuttle down to the planet, and then starts following the active explorer.</summary>
    /// <param name="x">World-space x coordinate of the explorers' landing spot.</param>
    public void CallPanToPlanet(float x)
    {
        targetX = x;
        SceneCamera.MoveTo(planetPose.Moved(x: x), PanTime).WhenDone(() => SceneCamera.Follow(UpdateTargetPose, smoothTime: .5f));
    }

    /// <summary>
    /// Returns the camera pose for following the active explorer. Keeps the last position while the player lifts the explorer.
    /// </summary>
    CameraPose UpdateTargetPose()
    {
        if (game.ActiveExplorer is { IsDraggedThroughAir: false } explorer) targetX = explorer.Transform.Position.X;
        return planetPose.Moved(x: targetX, y: HeightFollowFactor * PlanetLoop.GetHeight(targetX));
    }

    /// <summary>Returns a flag hole near the camera for the rover to stop at, or null if there is none.</summary>
    public FlagHoleSnapPeg? IsNearFlagHole() => game.FlagHoles.FirstOrDefault(IsNear);

    bool IsNear(FlagHoleSnapPeg hole) =>
        MathF.Abs(hole.Transform.Position.X - Camera.GetCameraOf(this).Transform.Position.X) < HoleSlowdownDistance;
}
