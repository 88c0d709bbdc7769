namespace Mobbi.RescueAdventure;

/// <summary>Makes the kid in the cat rescue walk and turn on the spot.</summary>
sealed class KidMovement(CatRescueKid kid)
{
    Coroutine? quickTurn;

    Transform Body => kid.Transform;

    public void TurnToViewer() => TurnTo(-Vector3.UnitZ + .35f * Body.Forward);

    /// <summary>Turns the kid to face a direction. Does nothing if the kid already faces it, walks or is being dragged.</summary>
    public void TurnTo(Vector3 direction)
    {
        const float SecondsPerDegree = .002f;
        const float MinAngle = 10;
        direction = direction.With(y: 0);
        float angle = Angle.Between(Body.Forward, direction);
        if (angle < MinAngle || kid.IsDragged || kid.CurrentWalkSpeed > 0) return;
        var startRotation = Body.Rotation;
        var targetRotation = Angle.LookRotation(direction);
        kid.Over(ref quickTurn, angle * SecondsPerDegree,
            progress => Body.Rotation = Quaternion.Slerp(startRotation, targetRotation, progress), asLongAs: () => !kid.IsDragged);
    }

    public IEnumerator<Wait> WalkTo(Vector3 target)
    {
        // Fraction of the remaining angle by which the kid turns to the target per second.
        const float TurnRate = 12;
        const float ArrivalDistance = .05f;
        try
        {
            while (Vector3.Distance(Body.Position, target) > ArrivalDistance)
            {
                var offset = target - Body.Position;
                kid.CurrentWalkSpeed = kid.walkMaxSpeed;
                Body.Rotation = Blend.Lerp(Body.Rotation, Angle.LookRotation(offset), TurnRate * Time.Delta);
                Body.Position += offset.Normalized() * MathF.Min(kid.walkMaxSpeed * Time.Delta, offset.Length());
                yield return Wait.NextFrame;
            }
        }
        finally { kid.CurrentWalkSpeed = 0; }
    }
}
