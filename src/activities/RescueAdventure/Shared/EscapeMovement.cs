namespace Mobbi.RescueAdventure;

/// <summary>Makes a character run away from water until it is off the screen, and then return.</summary>
/// <param name="turnSeconds">Smoothing time for turns, in seconds.</param>
public sealed class EscapeMovement(Animal animal, float turnSeconds)
{
    /// <summary>Delay before a character that was hit by water runs away, in seconds.</summary>
    const float ReactionDelay = .1f;

    /// <summary>Maximum time that the character takes to run to the edge of the screen, in seconds.</summary>
    const float MaxRunTime = 4;

    /// <summary>Time that the character keeps running after it has left the screen, in seconds.</summary>
    const float OffscreenRunTime = .5f;

    /// <summary>
    /// Weight of the z axis in the returning character's movement, so that it reaches its initial depth before it reaches its target.
    /// </summary>
    const float DepthWeight = 3;

    // Initial z coordinate of the character, to which it returns.
    readonly float initialZ = animal.Transform.Position.Z;
    float turnVelocity;

    public bool IsRunning { get; private set; }

    /// <summary>Makes the character run off the screen, away from the given object.</summary>
    public IEnumerator<Wait> RunAwayFrom(Transform danger)
    {
        IsRunning = true;
        try
        {
            var direction = new Vector3(animal.Transform.Position.X >= danger.Position.X ? 1 : -1, 0, 0);
            yield return Wait.Seconds(ReactionDelay);
            yield return Wait.Over(MaxRunTime, _ => RunStep(direction), asLongAs: () => animal.IsVisible);
            yield return Wait.Over(OffscreenRunTime, _ => RunStep(direction));
        }
        finally { Halt(); }
    }

    /// <summary>Makes the character run back to a target position after it has run away from water.</summary>
    /// <param name="maxDistance">Distance from the target at which the character stops, in units.</param>
    public IEnumerator<Wait> RunBackTo(Transform target, float maxDistance)
    {
        IsRunning = true;
        try
        {
            while (Vector3.Distance(animal.Transform.Position, target.Position) > maxDistance)
            {
                var position = animal.Transform.Position;
                var direction = new Vector3(target.Position.X - position.X, 0, (initialZ - position.Z) * DepthWeight);
                RunStep(direction.Normalized());
                yield return Wait.NextFrame;
            }
        }
        finally { Halt(); }
    }

    void RunStep(Vector3 direction)
    {
        animal.CurrentWalkSpeed = 2 * animal.walkMaxSpeed;
        var targetRotation = Angle.LookRotation(direction);
        animal.Transform.Rotation =
            GeometryClasses.SmoothDampRotation(animal.Transform.Rotation, targetRotation, ref turnVelocity, turnSeconds);
        animal.Transform.Position += animal.Transform.Forward * (animal.CurrentWalkSpeed * Time.Delta);
    }

    void Halt()
    {
        IsRunning = false;
        animal.CurrentWalkSpeed = 0;
    }
}
