namespace Mobbi.RescueAdventure;

/// <summary>Runs away from water along the picture until nobody sees him, and comes back to where he belongs.</summary>
/// <param name="turnSeconds">In which he turns about.</param>
public sealed class Escape(Animal who, float turnSeconds)
{
    const float Hesitation = .1f, Longest = 4, Beyond = .5f;

    /// <summary>How much sooner he is back on his own line than at his goal.</summary>
    const float DepthFirst = 3;

    // The z at which he stands by himself.
    readonly float depth = who.Transform.Position.Z;
    float turnSpeed;

    public bool IsRunning { get; private set; }

    /// <summary>For him to run, and to stop at any time.</summary>
    public IEnumerator<Wait> AwayFrom(Transform danger)
    {
        IsRunning = true;
        try
        {
            var way = new Vector3(who.Transform.Position.X >= danger.Position.X ? 1 : -1, 0, 0);
            yield return Wait.Seconds(Hesitation);
            yield return Wait.Over(Longest, _ => Stride(way), asLongAs: () => who.IsVisible);
            yield return Wait.Over(Beyond, _ => Stride(way));
        }
        finally { Stop(); }
    }

    /// <summary>Runs until he is so near to something.</summary>
    public IEnumerator<Wait> BackTo(Transform goal, float near)
    {
        IsRunning = true;
        try
        {
            while (Vector3.Distance(who.Transform.Position, goal.Position) > near)
            {
                var here = who.Transform.Position;
                Stride(new Vector3(goal.Position.X - here.X, 0, (depth - here.Z) * DepthFirst).Normalized());
                yield return Wait.Frame;
            }
        }
        finally { Stop(); }
    }

    void Stride(Vector3 way)
    {
        who.CurrentWalkSpeed = 2 * who.walkMaxSpeed;
        who.Transform.Rotation = GeometryClasses.SmoothDampRotation(who.Transform.Rotation, Angle.LookRotation(way), ref turnSpeed,
            turnSeconds);
        who.Transform.Position += who.Transform.Forward * (who.CurrentWalkSpeed * Time.Delta);
    }

    void Stop()
    {
        IsRunning = false;
        who.CurrentWalkSpeed = 0;
    }
}
