namespace Mobbi.SpaceExplorers;

/// <summary>
/// Component that makes the camera follow the explorer that the player controls. The camera stands still while the explorer is lifted.
/// </summary>
public sealed class CameraFollow : Component
{
    /// <summary>Horizontal distance from the camera within which a flag hole counts as near, in units.</summary>
    const float HoleSlowdownDistance = 4.5f;

    /// <summary>Duration of the camera's pan from the shuttle down to the planet, in seconds.</summary>
    const float PanTime = 5;

    /// <summary>How far the camera moves up when the ground rises, as a fraction of the ground's height.</summary>
    const float HeightFollowFactor = .5f;

    public PlanetMissionController game = null!;

    /// <summary>Camera pose in front of the shuttle that hovers above the planet.</summary>
    public CameraPose shuttlePose;

    /// <summary>Camera pose at ground level, for an explorer at x = 0.</summary>
    public CameraPose planetPose;

    float targetX;

    SubSceneCamera SceneCamera => SubSceneSession.FindFor(this).Camera;

    public void LookAtShuttle() => SceneCamera.Pose = shuttlePose;

    /// <summary>Pans the camera from the shuttle down to the planet, and then makes it follow the active explorer.</summary>
    /// <param name="x">X coordinate at which the explorers land, in world space.</param>
    public void CallPanToPlanet(float x)
    {
        targetX = x;
        SceneCamera.MoveTo(planetPose.Moved(x: x), PanTime).WhenDone(() => SceneCamera.Follow(UpdateTargetPose, smoothTime: .5f));
    }

    /// <summary>Returns the pose that shows the active explorer. An explorer in the player's hand does not move the camera.</summary>
    CameraPose UpdateTargetPose()
    {
        if (game.ActiveExplorer is { IsDraggedThroughAir: false } explorer) targetX = explorer.Transform.Position.X;
        return planetPose.Moved(x: targetX, y: HeightFollowFactor * PlanetLoop.GetHeight(targetX));
    }

    /// <summary>Returns the flag hole near the camera, at which the rover stops, or null if there is none.</summary>
    public FlagHoleSnapPeg? IsNearFlagHole() => game.FlagHoles.FirstOrDefault(IsNear);

    bool IsNear(FlagHoleSnapPeg hole) =>
        MathF.Abs(hole.Transform.Position.X - Camera.GetCameraOf(this).Transform.Position.X) < HoleSlowdownDistance;
}
