namespace Mobbi.WinterHoliday;

/// <summary>Behaviour of a kid queueing for a present, who greets Santa and becomes more and more impatient.</summary>
sealed class QueueBehaviour(QueueingHuman kid)
{
    /// <summary>Maximum angle that a kid in the queue turns with small steps, in degrees. For larger angles, the kid jumps round.</summary>
    const float MaxStepTurn = 45;

    // Whether the child still has to greet Santa. Afterwards, it coughs to call him.
    bool greetSanta = true;

    static SantaQueueController Queue => SantaQueueController.Instance;

    /// <summary>Coroutine that turns the kid towards Santa. All but the first in the queue turn partly towards the camera.</summary>
    public IEnumerator<Wait> TurnInLine()
    {
        // Range of the random turn from Santa towards the camera, as a fraction of the angle between them.
        const float MinTurn = .1f;
        const float MaxTurn = .67f;
        var direction = -Queue.Transform.Forward;
        if (!kid.IsFirstInQueue)
        {
            var towardsCamera = (Camera.GetCameraOf(kid).Transform.Position - kid.Transform.Position).Normalized();
            direction = Blend.Slerp(direction, towardsCamera, GameRandom.Range(MinTurn, MaxTurn));
        }
        bool turnsWithSteps = Angle.Between(kid.Transform.Forward, direction with { Y = 0 }) <= MaxStepTurn;
        yield return Wait.For(turnsWithSteps ? kid.TurnWithSteps(direction, kid.walkMaxSpeed) : JumpRound(direction));
    }

    IEnumerator<Wait> JumpRound(Vector3 direction)
    {
        const float TakeOffDelay = .25f;
        const float TurnSeconds = .3f;
        var from = kid.Transform.Rotation;
        var to = Angle.LookRotation(direction with { Y = 0 });
        kid.SetTriggerBriefly("Jump", resetAfter: .15f);
        kid.PlayOnce(kid.jumpClip);
        yield return Wait.Seconds(TakeOffDelay);
        yield return Wait.Over(TurnSeconds, progress => kid.Transform.Rotation = Blend.Lerp(from, to, progress));
    }

    /// <summary>
    /// Coroutine of a waiting kid, who looks impatient at increasing intervals. The first kid in the queue also calls Santa.
    /// </summary>
    public IEnumerator<Wait> WaitInQueue()
    {
        // Duration of the child's call to Santa, in seconds.
        const float CallSeconds = 1;
        // Range of the first pause after the call, in seconds.
        const float MinPatience = 3;
        const float MaxPatience = 6;
        // Amount by which each pause is longer than the previous one, in seconds.
        const int PauseIncrease = 2;
        int extraWaitSeconds = 0;
        while (true)
        {
            if (kid.IsFirstInQueue) CallSanta(isGreeting: greetSanta);
            greetSanta = false;
            yield return Wait.Seconds(GameRandom.Range(MinPatience, MaxPatience) + extraWaitSeconds + CallSeconds);
            extraWaitSeconds += PauseIncrease;
            kid.SetTriggerBriefly(GameRandom.Happens(.5f) ? QueueingHuman.Impatient1 : QueueingHuman.Impatient2, resetAfter: .3f);
            kid.PlayOnce(GameRandom.Pick(kid.impatientClips));
            yield return Wait.Seconds(1);
            while (!kid.IsIdle()) yield return Wait.NextFrame;
        }
    }

    void CallSanta(bool isGreeting)
    {
        var santa = SantaGrottoActivityController.Instance.santa;
        if (isGreeting) kid.WaveAt(santa.HeadTransform);
        else
        {
            kid.SetTriggerBriefly(QueueingHuman.Encourage, resetAfter: .3f);
            kid.PlayOnce(GameRandom.Pick(kid.coughClips));
        }
        santa.SetTemporaryObjectOfInterest(kid.HeadTransform, timeOut: 2, overrideCurrent: true);
    }
}
