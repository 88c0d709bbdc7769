namespace Mobbi.WorldAnimals;

/// <summary>Walk of the giraffe calf to its kissing position, next to its mother's head.</summary>
sealed class KissWalk(GiraffeCalf calf)
{
    /// <summary>Rotation speed of the calf, in degrees per second.</summary>
    const float TurnSpeed = 300;

    /// <summary>Speed of the walking animation while the calf turns, as a fraction of its maximum.</summary>
    const float TurningSpeedFraction = .67f;

    const float ArrivalDistance = .1f;

    /// <summary>Maximum distance of the kissing position from the middle of the picture, in units.</summary>
    const float MaxKissX = 4;

    Transform Body => calf.Transform;

    /// <summary>Coroutine in which the calf makes space for the kiss, turns to its mother, and walks to the kissing position.</summary>
    public IEnumerator<Wait> Run()
    {
        yield return Wait.For(MakeSpace());
        var adultHead = calf.AdultHeadPosition with { Z = Body.Position.Z };
        yield return TurnTo(adultHead);
        yield return Wait.For(WalkToKissPose(adultHead));
    }

    /// <summary>Makes a calf beneath its mother's neck walk out in front of her, so that the two can face each other.</summary>
    IEnumerator<Wait> MakeSpace()
    {
        if (calf.HasSpaceForKiss) yield break;
        var kissPosition = calf.AdultHeadPosition + calf.AdultDirection * calf.headFwdOffset;
        bool isOutOfView = MathF.Abs(kissPosition.X) > MaxKissX;
        if (isOutOfView) yield return TurnMotherRound();
        yield return TurnTo(Body.Position + calf.AdultDirection);
        while (!calf.HasSpaceForKiss)
        {
            Accelerate(calf.acceleration);
            Body.Position += calf.AdultDirection * (calf.CurrentWalkSpeed * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    Wait TurnMotherRound()
    {
        var mother = calf.adultGiraffe;
        mother.Motions.TurnTo(mother.Transform.Position - calf.AdultDirection);
        return Wait.Until(() => !mother.Motions.IsMoving);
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
