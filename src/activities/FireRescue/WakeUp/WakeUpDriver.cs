namespace Mobbi.FireRescue;

/// <summary>Fire truck driver, who sleeps at the wheel while the truck is parked.</summary>
sealed class WakeUpDriver : MobbiTottle
{
    const float YawnSeconds = 2;

    static readonly int isDrivingId = Animator.Hash("IsDriving");
    static readonly int sleepId = Animator.Hash("Sleep");

    public void Sleep() => TrySetState(new FireRescueSittingSleepingState());

    /// <summary>Startles the driver. He falls asleep again afterwards unless there is an alarm.</summary>
    public void WakeUpAndSleep()
    {
        Freak();
        WhenIdle(() =>
        {
            if (!WakeUpSceneController.Firehouse.IsAlarmSounding) Sleep();
        });
    }

    /// <summary>Makes the driver yawn and fall asleep again.</summary>
    public void Yawn()
    {
        PushExpression(HumanExpression.Yawning, YawnSeconds, overwritePreviousExpressions: true);
        animator.SetTrigger(sleepId);
    }

    public void StartDriving() => SetDriving(true);

    public void StopDriving() => SetDriving(false);

    /// <summary>Returns whether the driver can enter a state. Only allows states in which he stays in his seat.</summary>
    public override bool CanEnterState(ITottleState? state) => state is IdleState or FreakingState or FireRescueSittingSleepingState;

    protected override void SetInitialState() => Sleep();

    void SetDriving(bool isDriving)
    {
        TrySetState(new IdleState());
        animator.SetBool(isDrivingId, isDriving);
        CanLookAround = false;
    }
}
