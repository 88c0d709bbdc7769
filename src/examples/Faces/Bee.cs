using Mobbi;

namespace Toybox.Examples;

/// <summary>
/// Bee that flies back and forth or follows the pointer. Characters watch it while the pointer is pressed, and for three seconds
/// afterwards.
/// </summary>
public sealed class Bee : Component
{
    const float WatchDuration = 3;
    const float MinHeight = 1;
    const float SmoothTime = .22f;

    public readonly List<AbstractCharacterHead> watchers = [];

    Vector3 velocity;
    Coroutine? beingWatched;

    // Makes all characters look at the bee when the scene starts.
    protected override void OnStarted() => AttractAttention();

    protected override void OnUpdate()
    {
        var pointer = Pointers.Fingers is [var first, ..] ? first : null;
        if (pointer is { IsDown: true }) AttractAttention();
        var target = pointer is not null ? PositionUnder(pointer) : PatrolPosition((float)Time.Now);
        Transform.Position = Smooth.Damp(Transform.Position, target, ref velocity, SmoothTime);
        Transform.Rotation = GetFlightRotation(velocity.X);
    }

    // Returns the rotation for a horizontal speed. The bee banks in turns, and never turns its back to the camera.
    static Quaternion GetFlightRotation(float speed)
    {
        const float YawPerSpeed = 12, MaxYaw = 80;
        const float RollPerSpeed = -3, MaxRoll = 20;
        float yaw = Math.Clamp(YawPerSpeed * speed, -MaxYaw, MaxYaw);
        float roll = Math.Clamp(RollPerSpeed * speed, -MaxRoll, MaxRoll);
        return Angle.Euler(0, 180 - yaw, roll);
    }

    static Vector3 PatrolPosition(float time) => new(6 * MathF.Sin(.5f * time), 6 + .9f * MathF.Sin(1.1f * time), -1);

    Vector3 PositionUnder(PointerEvent pointer)
    {
        var ray = Camera.GetCameraOf(this).RayThrough(pointer.Position);
        var position = ray.PointAt((Transform.Position.Z - ray.Origin.Z) / ray.Direction.Z);
        return position with { Y = MathF.Max(position.Y, MinHeight) };
    }

    void AttractAttention()
    {
        Sound.PlayIfIdle("bee_buzz", Transform);
        SetWatchTarget(Transform);
        After(ref beingWatched, WatchDuration, () => SetWatchTarget(null));
    }

    void SetWatchTarget(Transform? target)
    {
        foreach (var head in watchers) head.ObjectOfInterest = target;
    }
}
