namespace Mobbi.WorldAnimals;

/// <summary>Walk of the giraffe calf to its kissing position, next to its mother's head.</summary>
sealed class KissWalk(GiraffeCalf calf)
{
    /// <summary>Rotation speed of the calf, in degrees per second.</summary>
    const float TurnSpeed = 300;

    /// <summary>Speed of the walking animation while the calf turns, as a fraction of its maximum.</summary>
    const float TurningSpeedFraction = .67f;

    const float ArrivalDistance = .1f;

    Transform Body => calf.Transform;

    /// <summary>Coroutine in which the calf makes space for the kiss, turns to its mother, and walks to the kissing position.</summary>
    public IEnumerator<Wait> Run()
    {
        yield return Wait.For(MakeSpace());
        var adultHead = calf.AdultHeadPosition with { Z = Body.Position.Z };
        yield return TurnTo(adultHead);
        yield return Wait.For(WalkToKissPose(adultHead));
    }

    /// <summary>Makes the calf walk straight ahead until its head is far enough from its mother's head for a kiss.</summary>
    IEnumerator<Wait> MakeSpace()
    {
        var rotation = Angle.Euler(0, Body.Forward.X >= 0 ? 90 : -90, 0);
        Body.Rotation = rotation;
        while (!calf.HasSpaceForKiss)
        {
            Accelerate(calf.acceleration);
            Body.Position += Vector3.Transform(Vector3.UnitZ, rotation) * (calf.CurrentWalkSpeed * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    Wait TurnTo(Vector3 target)
    {
        var start = Body.Rotation;
        var end = Angle.LookRotation((target - Body.Position) with { Y = 0 });
        return calf.Over(Angle.Between(start, end) / TurnSpeed, progress =>
        {
            Body.Rotation = Blend.Lerp(start, end, progress);
            calf.CurrentWalkSpeed = TurningSpeedFraction * calf.walkMaxSpeed;
        });
    }

    IEnumerator<Wait> WalkToKissPose(Vector3 adultHead)
    {
        var kissPosition = adultHead + (Body.Position - adultHead).Normalized() * calf.headFwdOffset;
        kissPosition.Y = Body.Position.Y;
        while (Vector3.Distance(Body.Position, kissPosition) > ArrivalDistance)
        {
            bool mustBrake = calf.ShouldBreak(Vector3.Distance(Body.Position, kissPosition));
            Accelerate(mustBrake ? -calf.breakingForce : calf.acceleration);
            Body.Position = Body.Position.MoveToward(kissPosition, calf.CurrentWalkSpeed * Time.Delta);
            yield return Wait.NextFrame;
        }
        calf.CurrentWalkSpeed = 0;
    }

    void Accelerate(float change) =>
        calf.CurrentWalkSpeed = Math.Clamp(calf.CurrentWalkSpeed + change * Time.Delta, 0, calf.walkMaxSpeed);
}
