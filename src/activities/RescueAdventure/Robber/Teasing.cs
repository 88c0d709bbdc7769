namespace Mobbi.RescueAdventure;

/// <summary>
/// Teasing behaviour of the robber or the officer. While the other one is out of reach, the character comes to the front of the yard and
/// teases repeatedly.
/// </summary>
sealed class Teasing(YardRunner runner)
{
    /// <summary>Whether the character is currently teasing the other one.</summary>
    public bool IsRunning { get; private set; }

    YardRunner OtherRunner => runner.OtherRunner;

    YardMovement Movement => runner.Movement;

    /// <summary>Coroutine that makes the character come to the front of the yard and tease the other one.</summary>
    /// <param name="speed">Initial running speed, in units per second.</param>
    public IEnumerator<Wait> TeaseOtherRunner(float speed)
    {
        IsRunning = true;
        try
        {
            bool canWalk = !runner.IsOnPeg() && !runner.IsHeld();
            if (canWalk) yield return Wait.For(Movement.ComeToLane(runner.LaneZ, speed, runner.TurnSmoothTime));
            for (int teaseCount = 0; runner.CanTease; teaseCount++)
            {
                if (teaseCount > 0 && runner.HasTeasedEnough)
                {
                    runner.LookAround();
                    yield return Wait.For(runner.RelaxAlone());
                    yield break;
                }
                runner.ObjectOfInterest = OtherRunner.HeadTransform;
                yield return Wait.For(FaceOtherRunner());
                runner.CurrentWalkSpeed = 0;
                runner.ShowTease();
                yield return Wait.Seconds(runner.GetPauseAfterTeases(teaseCount));
            }
        }
        finally
        {
            IsRunning = false;
            Movement.Halt();
            runner.LookAround();
        }
    }

    IEnumerator<Wait> FaceOtherRunner()
    {
        while (!runner.IsOnPeg() && runner.CanTease && Movement.IsTurnedAwayFrom(OtherRunner.Transform))
        {
            Movement.TurnTowards(OtherRunner.Transform, 3 * runner.TurnSmoothTime);
            yield return Wait.NextFrame;
        }
    }
}
