namespace Mobbi.RescueAdventure;

/// <summary>Movement of a character who runs off-screen to escape from water, and then returns.</summary>
/// <param name="turnSeconds">Smoothing time of turns, in seconds.</param>
public sealed class EscapeMovement(Animal animal, float turnSeconds)
{
    /// <summary>Reaction time before the character runs away, in seconds.</summary>
    const float ReactionDelay = .1f;

    /// <summary>Maximum time that the character runs before leaving the screen, in seconds.</summary>
    const float MaxRunTime = 4;

    /// <summary>How long the character keeps running after leaving the screen, in seconds.</summary>
    const float OffscreenRunTime = .5f;

    /// <summary>
    /// Weight of the Z axis in the return movement. It makes the character reach the initial depth before reaching the target.
    /// </summary>
    const float DepthWeight = 3;

    // Initial z coordinate of the character, to which it returns.
    readonly float initialZ = animal.Transform.Position.Z;
    float turnVelocity;

    public bool IsRunning { get; private set; }

    /// <summary>Coroutine that makes the character run off-screen, away from a danger.</summary>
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

    /// <summary>Coroutine that makes the character run back to a target after escaping.</summary>
    /// <param name="maxDistance">Distance from the target where the character stops, in units.</param>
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
