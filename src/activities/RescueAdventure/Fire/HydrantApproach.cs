namespace Mobbi.RescueAdventure;

/// <summary>Walk of the dog to its place beside the hydrant, where it turns towards the player.</summary>
/// <param name="side">Side of the hydrant: 1 for the right side, -1 for the left side.</param>
/// <param name="laneZ">Z coordinate of the place, in world space.</param>
sealed class HydrantApproach(FireDog dog, float side, float laneZ)
{
    /// <summary>Angle by which the dog finally turns away from the hydrant, in degrees. At 0, it would face the player.</summary>
    const float SideAngle = 20;

    /// <summary>Maximum deviation from the final direction, in degrees.</summary>
    const float MaxFacingError = 5;

    const float MaxSquaredDistance = .05f;

    float speed = dog.CurrentWalkSpeed;
    float turnVelocity;

    /// <summary>Makes the dog walk to its place. If it is too close to the hydrant, it first walks away from it.</summary>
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

    /// <summary>Makes the dog turn towards the player, and slightly away from the hydrant.</summary>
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
