using Mobbi;

namespace Toybox.Examples;

/// <summary>
/// Component for a bee that flies back and forth, or follows the pointer. All characters watch the bee while the pointer is pressed, and
/// for three seconds afterwards.
/// </summary>
public sealed class Bee : Component
{
    const float WatchDuration = 3;
    const float MinHeight = 1;
    const float SmoothTime = .22f;

    public readonly List<AbstractCharacterHead> watchers = [];

    Vector3 velocity;
    Coroutine? beingWatched;

    // All characters notice the bee when it arrives.
    protected override void OnStarted() => AttractAttention();

    protected override void OnUpdate()
    {
        if (Pointers.Fingers is [{ IsDown: true }, ..]) AttractAttention();
        var target = Pointers.Fingers is [var pointer, ..] ? PositionUnder(pointer) : PatrolPosition((float)Time.Now);
        Transform.Position = Smooth.Damp(Transform.Position, target, ref velocity, SmoothTime);
        // The bee banks in turns, and never turns its back to the camera.
        Transform.Rotation = Angle.Euler(0, 180 - Math.Clamp(12 * velocity.X, -80, 80), Math.Clamp(-3 * velocity.X, -20, 20));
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
