using Mobbi;

namespace Toybox.Examples;

/// <summary>
/// Flies to wherever a finger points, else its own rounds. Whoever watches looks after it as long as it is busy with a finger.
/// </summary>
public sealed class FollowedBee : Component
{
    const float Depth = -1;

    Vector3 speed, goal;
    float calm;

    public List<AbstractCharacterHead> Watchers { get; } = [];

    protected override void OnStarted()
    {
        goal = Transform.Position;
        // Everybody sees it come.
        calm = -3;
    }

    protected override void OnUpdate()
    {
        float before = calm;
        calm += Time.Delta;
        if (Pointers.Fingers.Count > 0)
        {
            var ray = Camera.Main!.RayThrough(Pointers.Fingers[0].Position);
            goal = ray.At((Depth - ray.From.Z) / ray.Way.Z);
            goal.Y = MathF.Max(goal.Y, 1);
            if (before > 0) Sound.Play("bee_buzz", Transform);
            calm = -3;
        }
        else if (calm > 0) goal = new(6 * MathF.Sin((float)Time.Now * .5f), 6 + .9f * MathF.Sin((float)Time.Now * 1.1f), Depth);
        foreach (var head in Watchers) head.ObjectOfInterest = calm < 0 ? Transform : null;

        var place = Smooth.Damp(Transform.Position, goal + new Vector3(0, .25f * MathF.Sin((float)Time.Now * 7), 0), ref speed, .22f);
        Transform.Position = place;
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angle.Turn(0, 180 - Math.Clamp(speed.X * 12, -80, 80),
            -Math.Clamp(speed.X * 3, -20, 20)), .15f);
    }
}
