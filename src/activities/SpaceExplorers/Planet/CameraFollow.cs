namespace Mobbi.SpaceExplorers;

/// <summary>Goes along with the explorer that the child plays with, and stays where it is while a finger lifts him.</summary>
public sealed class CameraFollow : Component
{
    /// <summary>A hole so near to the middle of the picture makes the rover slow down.</summary>
    const float HoleSlowdownDistance = 4.5f;

    /// <summary>Seconds from the shuttle down to the planet.</summary>
    const float PanTime = 5;

    public PlanetMissionController game = null!;

    /// <summary>At the shuttle; and on the ground, at x 0.⧉2</summary>
    public CameraPose shuttlePose;
    public CameraPose planetPose;

    float place;

    SubSceneCamera SceneCamera => SubSceneSession.Of(this).Camera;

    public void LookAtShuttle() => SceneCamera.Pose = shuttlePose;

    /// <summary>Follows whoever comes down.</summary>
    public void CallPanToPlanet(float x)
    {
        place = x;
        SceneCamera.MoveTo(planetPose.Moved(x: x), PanTime).WhenDone(() => SceneCamera.Follow(GetTargetPose, .5f));
    }

    /// <summary>The hole that the rover should not drive past.</summary>
    public FlagHoleSnapPeg? IsNearFlagHole() =>
        game.FlagHoles.FirstOrDefault(hole =>
        MathF.Abs(hole.Transform.Position.X - Camera.For(this).Transform.Position.X) < HoleSlowdownDistance);

    CameraPose GetTargetPose()
    {
        if (game.ActiveExplorer is { IsLifted: false } explorer) place = explorer.Transform.Position.X;
        return planetPose.Moved(x: place, y: .5f * PlanetLoop.HeightAt(place));
    }
}
