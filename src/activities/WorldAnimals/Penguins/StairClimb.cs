namespace Mobbi.WorldAnimals;

/// <summary>Makes a penguin hop up the steps to the slide. Each step holds only one penguin.</summary>
sealed class StairClimb(Penguin penguin, Impatience impatience)
{
    /// <summary>Minimum waiting time before a penguin on the steps becomes impatient, in seconds.</summary>
    const float MinPatience = 3;

    /// <summary>Maximum waiting time before a penguin on the steps becomes impatient, in seconds.</summary>
    const float MaxPatience = 8;

    /// <summary>Distance between the penguin's landing point and the centre of a step, in units.</summary>
    const float LandingOffset = .1f;

    Transform Body => penguin.Transform;

    /// <summary>Makes the penguin hop up the given steps and wait on the top one until tapped.</summary>
    public IEnumerator<Wait> Climb(Step[] steps)
    {
        int firstStep = (penguin.OccupiedStep?.Index ?? -1) + 1;
        for (int i = firstStep; i < steps.Length; i++)
        {
            impatience.Start(MinPatience, MaxPatience);
            while (steps[i].IsOccupied)
            {
                impatience.ShowIfDue(MinPatience, MaxPatience);
                penguin.TurnSmoothlyToCamera();
                yield return Wait.NextFrame;
                impatience.Advance();
            }
            yield return Wait.For(HopOnto(steps[i]));
            yield return Wait.NextFrame;
        }
        yield return Wait.Seconds(.25f);
        yield return Wait.For(ShowExcitement());
    }

    IEnumerator<Wait> HopOnto(Step step)
    {
        Vector3 target = step.Transform.Position;
        Vector3 direction = ((target - Body.Position) with { Y = 0 }).Normalized();
        var facing = Angle.LookRotation(direction);
        penguin.animator.SetTrigger("Hop");
        penguin.PlayRandomClip(penguin.jumpClips);
        yield return LeanForward(direction, facing);
        if (step.Index == 0) penguin.LeaveLine();
        yield return HopTo(target.Add(x: -LandingOffset), facing);
        penguin.LeaveStep();
        step.Occupy(penguin);
        yield return MoveToCentre(target);
    }

    Wait LeanForward(Vector3 direction, Quaternion facing)
    {
        const float Duration = .4f;
        const float Speed = .1f;
        Vector3 start = Body.Position;
        return penguin.Over(Duration, progress =>
        {
            Body.Position = start + direction * (Speed * Duration * progress);
            penguin.TurnSmoothlyTo(facing);
        });
    }

    Wait HopTo(Vector3 target, Quaternion facing)
    {
        const float Duration = .35f;
        const float Height = .75f;
        Vector3 start = Body.Position;
        return penguin.Over(Duration, progress =>
        {
            Body.Position = Curves.GetThrowPosition(start, target, Height, progress);
            penguin.TurnSmoothlyTo(facing);
        });
    }

    Wait MoveToCentre(Vector3 target)
    {
        const float Duration = .2f;
        Vector3 start = Body.Position;
        return penguin.Over(Duration, progress => Body.Position = Vector3.Lerp(start, target, progress));
    }

    /// <summary>Makes the penguin on the top step flap and call until tapped.</summary>
    IEnumerator<Wait> ShowExcitement()
    {
        int animation = 0;
        while (true)
        {
            animation = PickExcitedAnimation(animation);
            penguin.animator.SetTrigger($"Excited{animation}");
            penguin.PlayRandomClip(penguin.squaks);
            yield return penguin.Over(2, _ => penguin.TurnSmoothlyToCamera());
        }
    }

    /// <summary>Returns the index of a random animation for excited penguins, from 0 to 2.</summary>
    /// <param name="previous">Index of the previous animation, which is excluded.</param>
    static int PickExcitedAnimation(int previous)
    {
        const int ExcitedAnimationCount = 3;
        int next = previous;
        while (next == previous) next = GameRandom.Range(0, ExcitedAnimationCount);
        return next;
    }
}
