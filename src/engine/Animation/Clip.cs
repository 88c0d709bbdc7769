namespace Toybox;

/// <summary>A movement: a name, a length in seconds, and a function that bends a pose at rest.</summary>
public sealed record Clip(string Name, float Length, Action<Pose, float> Bend, bool Loops = false) : IShared
{
    /// <summary>For steps: what shows when the speed goes down to 0.</summary>
    public Clip? Still { get; init; }

    public static Clip Once(string name, float length, Action<Pose, float> bend) => new(name, length, bend);

    /// <summary>A movement that comes round: whatever swings in it fits its length.</summary>
    public static Clip Loop(string name, float length, Action<Pose, float> bend) => new(name, length, bend, Loops: true);

    /// <summary>Plays a short movement again and again, with a rest between.</summary>
    public Clip Every(float seconds, Clip rest) =>
        Loop(Name, seconds, (pose, t) => (t < Length ? this : rest).Apply(pose, t));

    /// <summary>One moment of it, held for ever: for pictures.</summary>
    public Clip Held(float time) => Loop(Name, 1, (pose, _) => Apply(pose, time));

    public void Apply(Pose pose, float time) => Bend(pose, Loops ? time % Length : MathF.Min(time, Length));
}
