namespace Mobbi.FireRescue;

/// <summary>Dozes at the wheel of the parked engine.</summary>
sealed class WakeUpDriver : MobbiTottle
{
    const float YawnSeconds = 2;

    static readonly int isDrivingId = Animator.Hash("IsDriving");
    static readonly int sleepId = Animator.Hash("Sleep");

    public void Sleep() => TrySetState(new FireRescueSittingSleepingState());

    /// <summary>Dozes off again, unless the bell has rung meanwhile.</summary>
    public void WakeUpAndSleep()
    {
        Freak();
        WhenIdle(() =>
        {
            if (!WakeUpSceneController.Firehouse.IsSounding) Sleep();
        });
    }

    /// <summary>Lifts his head for it, and nods off again.</summary>
    public void Yawn()
    {
        PushExpression(HumanExpression.Yawning, YawnSeconds, overwritePreviousExpressions: true);
        animator.SetTrigger(sleepId);
    }

    public void StartDriving() => Drive(true);

    public void StopDriving() => Drive(false);

    /// <summary>Nothing tempts him out of his seat.</summary>
    public override bool CanEnterState(ITottleState? state) => state is IdleState or FreakingState or FireRescueSittingSleepingState;

    protected override void SetInitialState() => Sleep();

    void Drive(bool isDriving)
    {
        TrySetState(new IdleState());
        animator.SetBool(isDrivingId, isDriving);
        CanLookAround = false;
    }
}
