namespace Mobbi.RescueAdventure;

/// <summary>Moves the dog to its spot beside the hydrant, and turns it towards the player.</summary>
/// <param name="side">Side of the hydrant: 1 for right, -1 for left.</param>
/// <param name="laneZ">World Z coordinate of the spot.</param>
sealed class HydrantApproach(FireDog dog, float side, float laneZ)
{
    /// <summary>
    /// Final angle between the dog's facing direction and the player, in degrees. The dog faces slightly away from the hydrant.
    /// </summary>
    const float SideAngle = 20;

    /// <summary>Tolerance for the dog's final facing direction, in degrees.</summary>
    const float MaxFacingError = 5;

    const float MaxSquaredDistance = .05f;

    float speed = dog.CurrentWalkSpeed;
    float turnVelocity;

    /// <summary>
    /// Coroutine that makes the dog walk to its spot beside the hydrant. If it is too close to the hydrant, it first walks away.
    /// </summary>
    public IEnumerator<Wait> Walk()
    {
        var hydrant = dog.hydrantTransform.Position;
        var target = new Vector3(hydrant.X + side * dog.minDistanceFromHydrant * .8f, dog.floorLevel, laneZ);
        while (MathF.Abs(dog.Transform.Position.X - hydrant.X) < dog.minDistanceFromHydrant)
        {
            WalkTowards(new(side, 0, 0));
            yield return Wait.NextFrame;
        }
        while (Vector3.DistanceSquared(dog.Transform.Position, target) > MaxSquaredDistance)
        {
            WalkTowards(target - dog.Transform.Position);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Coroutine that turns the dog towards the player, and slightly away from the hydrant.</summary>
    public IEnumerator<Wait> Turn()
    {
        var targetRotation = Angle.LookRotation(Vector3.Transform(-Vector3.UnitZ, Angle.Euler(0, -side * SideAngle, 0)));
        dog.CurrentWalkSpeed = dog.walkMaxSpeed;
        while (Angle.Between(dog.Transform.Forward, Vector3.Transform(Vector3.UnitZ, targetRotation)) > MaxFacingError)
        {
            TurnTowards(targetRotation);
            yield return Wait.NextFrame;
        }
        dog.CurrentWalkSpeed = 0;
    }

    void WalkTowards(Vector3 direction)
    {
        TurnTowards(Angle.LookRotation(direction.With(y: 0)));
        speed = Math.Clamp(speed + dog.acceleration * Time.Delta, 0, dog.walkMaxSpeed);
        dog.CurrentWalkSpeed = speed;
        dog.Transform.Position += dog.Transform.Forward * (speed * Time.Delta);
    }

    void TurnTowards(Quaternion targetRotation) => dog.Transform.Rotation =
        GeometryClasses.SmoothDampRotation(dog.Transform.Rotation, targetRotation, ref turnVelocity, smoothTime: .2f);
}
