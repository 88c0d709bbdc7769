using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>Path of an animal to its finished bed. Leads around the back of the bed, so that the animal lies facing the camera.</summary>
sealed class PathToBed(SleepyAnimal animal)
{
    static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    /// <summary>Coroutine that makes the animal walk to the bed, jump in and fall asleep.</summary>
    /// <param name="turnsRoundFirst">Whether the animal yawns and turns round before it sets off.</param>
    /// <param name="arcMultiplier">Multiplier for the sideways offset of the path.</param>
    public IEnumerator<Wait> WalkToBedCoroutine(bool turnsRoundFirst, float arcMultiplier)
    {
        animal.StopWalking();
        if (turnsRoundFirst)
        {
            animal.OpenEyesBriefly();
            animal.animator.SetTrigger("Jump");
            Bedtime.PlayVO(animal.animalYawn);
            yield return Wait.Seconds(.3f);
            yield return TurnRound();
        }

        yield return Wait.Until(() => animal.IsIdle() || animal.IsWalking());
        var door = Bedtime.buildController.ActiveBuild!.doorPosition.Position;
        yield return WalkBehindDoor(door, arcMultiplier);
        yield return JumpIntoBed(door);
        animal.SetUpSleeping();
    }

    Wait TurnRound()
    {
        const float Seconds = .45f;
        const float DegreesPerSecond = -210;
        return animal.Over(Seconds, _ =>
        {
            animal.Transform.RotateInWorld(y: DegreesPerSecond * Time.Delta);
            animal.ResetNeckRotations();
        });
    }

    Wait WalkBehindDoor(Vector3 door, float arcMultiplier)
    {
        var start = animal.Transform.Position;
        Vector3 behindDoor = new(door.X, start.Y, door.Z + 1);
        float duration = Math.Clamp(Vector3.Distance(start, door), .5f, 3);
        return animal.Over(duration, t =>
        {
            float sidewaysOffset = animal.curveArc.Evaluate(t) * arcMultiplier;
            StepTo(Vector3.Lerp(start, behindDoor, t).Add(z: sidewaysOffset), behindDoor);
        });
    }

    void StepTo(Vector3 position, Vector3 target)
    {
        if (!position.NearlyEquals(animal.Transform.Position)) animal.Transform.LookAt(position);
        animal.Transform.Position = position;
        animal.ResetNeckRotations();
        float acceleration = animal.ShouldBreak(Vector3.Distance(position, target)) ? -5 : 10;
        animal.CurrentWalkSpeed = Math.Clamp(animal.CurrentWalkSpeed + Time.Delta * acceleration, 0, 1);
    }

    Wait JumpIntoBed(Vector3 door)
    {
        var start = animal.Transform.Position;
        animal.Transform.Rotation = Angle.LookRotation((door - start).With(y: 0));
        animal.CurrentWalkSpeed = 0;
        animal.animator.SetTrigger("Jump");
        Bedtime.PlaySFX(AudioSFX.Animal_Jump);
        return animal.Over(.6f, t => animal.Transform.Position = Vector3.Lerp(start, door, t).Add(y: .35f * animal.jumpArc.Evaluate(t)));
    }
}
