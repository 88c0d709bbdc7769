using Mobbi;

namespace Toybox.Examples;

/// <summary>Flies its rounds, or to wherever a finger points. As long as a finger leads it, and a little longer, it is watched.</summary>
public sealed class Bee : Component
{
    const float Lingers = 3, Lowest = 1, CatchUp = .22f;

    public readonly List<AbstractCharacterHead> watchers = [];

    Vector3 speed;
    Coroutine? beingWatched;

    // Everybody sees it come.
    protected override void OnStarted() => Attract();

    protected override void OnUpdate()
    {
        if (Pointers.Fingers is [{ IsDown: true }, ..]) Attract();
        var target = Pointers.Fingers is [var pointer, ..] ? Under(pointer) : OnItsRound((float)Time.Now);
        Transform.Position = Smooth.Damp(Transform.Position, target, ref speed, CatchUp);
        // It leans into its turns, and never shows its back.
        Transform.Rotation = Angle.Euler(0, 180 - Math.Clamp(12 * speed.X, -80, 80), Math.Clamp(-3 * speed.X, -20, 20));
    }

    static Vector3 OnItsRound(float time) => new(6 * MathF.Sin(.5f * time), 6 + .9f * MathF.Sin(1.1f * time), -1);

    Vector3 Under(PointerEvent pointer)
    {
        var ray = Camera.Of(this).RayThrough(pointer.Position);
        var position = ray.At((Transform.Position.Z - ray.Origin.Z) / ray.Direction.Z);
        return position with { Y = MathF.Max(position.Y, Lowest) };
    }

    void Attract()
    {
        Sound.PlayIfIdle("bee_buzz", Transform);
        Watch(Transform);
        After(ref beingWatched, Lingers, () => Watch(null));
    }

    void Watch(Transform? target)
    {
        foreach (var head in watchers) head.ObjectOfInterest = target;
    }
}
