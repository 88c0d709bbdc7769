namespace Mobbi.RescueAdventure;

/// <summary>Runs away from water along the picture until nobody sees him, and comes back to where he belongs.</summary>
/// <param name="turnSeconds">In which he turns about.</param>
public sealed class Escape(Animal animal, float turnSeconds)
{
    const float ReactionDelay = .1f;
    const float MaxRunTime = 4;
    const float OffscreenRunTime = .5f;

    /// <summary>How much sooner he is back on his own line than at his goal.</summary>
    const float DepthWeight = 3;

    // The z at which he stands by himself.
    readonly float depth = animal.Transform.Position.Z;
    float turnSpeed;

    public bool IsRunning { get; private set; }

    /// <summary>For him to run, and to stop at any time.</summary>
    public IEnumerator<Wait> AwayFrom(Transform danger)
    {
        IsRunning = true;
        try
        {
            var offset = new Vector3(animal.Transform.Position.X >= danger.Position.X ? 1 : -1, 0, 0);
            yield return Wait.Seconds(ReactionDelay);
            yield return Wait.Over(MaxRunTime, _ => Stride(offset), asLongAs: () => animal.IsVisible);
            yield return Wait.Over(OffscreenRunTime, _ => Stride(offset));
        }
        finally { Stop(); }
    }

    /// <summary>Runs until he is so near to something.</summary>
    public IEnumerator<Wait> BackTo(Transform target, float near)
    {
        IsRunning = true;
        try
        {
            while (Vector3.Distance(animal.Transform.Position, target.Position) > near)
            {
                var position = animal.Transform.Position;
                Stride(new Vector3(target.Position.X - position.X, 0, (depth - position.Z) * DepthWeight).Normalized());
                yield return Wait.Frame;
            }
        }
        finally { Stop(); }
    }

    void Stride(Vector3 direction)
    {
        animal.CurrentWalkSpeed = 2 * animal.walkMaxSpeed;
        animal.Transform.Rotation =
            GeometryClasses.SmoothDampRotation(animal.Transform.Rotation, Angle.LookRotation(direction), ref turnSpeed,
            turnSeconds);
        animal.Transform.Position += animal.Transform.Forward * (animal.CurrentWalkSpeed * Time.Delta);
    }

    void Stop()
    {
        IsRunning = false;
        animal.CurrentWalkSpeed = 0;
    }
}
