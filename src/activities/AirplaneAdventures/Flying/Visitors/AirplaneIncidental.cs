namespace Mobbi.AirplaneAdventures;

/// <summary>Comes the other way, and keeps that way whatever the child's plane does.</summary>
public class AirplaneIncidental : AbstractIncidental
{
    const float flightSpeed = .25f, Shrinking = .5f;

    /// <summary>A slow flight of the child's plane, in units a second.</summary>
    const float EasyPace = 15;

    float direction = 1;

    public override void Init(Camera camera, ParalaxingTarget target)
    {
        base.Init(camera, target);
        direction = target.Direction;
        Transform.LocalAngles = new(0, direction < 0 ? 90 : 270, 0);
        // At an easy pace it is still in the picture then, and must not just be gone.
        Transform.ScaleTo(0, Shrinking).After(Stay - Shrinking).WhenDone(DidLeaveScreen);
    }

    /// <summary>Dips its wings.</summary>
    protected override void HandleTap()
    {
        Sound.Restart("plane_engine_swoop", Transform);
        Transform.PunchRotation(new(0, 0, 25), 1, vibrato: 3);
    }

    // Neither it nor a gull hangs in the sky, or half in the picture, while the child's plane stands.
    protected override void OnUpdate() => Drift(flightSpeed * MathF.Max(target.MovementSpeed, EasyPace) * direction);
}
