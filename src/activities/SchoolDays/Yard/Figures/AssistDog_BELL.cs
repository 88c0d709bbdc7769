using static Mobbi.SchoolDays.Tottle_BELL;

namespace Mobbi.SchoolDays;

/// <summary>An assistance dog. It waits beside whatever its girl plays on, and sits down or gets up when it is tapped.</summary>
public sealed class AssistDog_BELL : MobbiTottle
{
    // Seconds that it takes to sit down or to get up.
    const float SettleTime = 2;

    static readonly int isDancingId = Animator.Hash("IsDancing");

    public Tottle_BELL kid = null!;
    public Transform waitingPoint_SeeSaw = null!;
    public Transform waitingPoint_Swing = null!;
    public Transform waitingPoint_Rocket = null!;
    public Transform waitingPoint_Whale = null!;

    /// <summary>Where it waits for the next break.</summary>
    public Transform offscene = null!;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    public void SeekGirl(PlaygroundArea area)
    {
        var (target, distance) = area switch
        {
            PlaygroundArea.Rocket => (waitingPoint_Rocket, .5f),
            PlaygroundArea.Whale => (waitingPoint_Whale, .5f),
            PlaygroundArea.SeeSaw => (waitingPoint_SeeSaw, .5f),
            PlaygroundArea.Swing => (waitingPoint_Swing, .5f),
            _ => (kid.Transform, 4),
        };
        Do(task => Follow(task, target, distance));
    }

    public void SeekGirlClosely() => Do(task => Follow(task, kid.Transform, 2));

    public void LeaveScene() => Do(Leave);

    public void DiscoDance()
    {
        if (!IsBusy) Do(Dance);
    }

    public void BackFromDisco() => animator.SetBool(isDancingId, false);

    protected override void HandleTap()
    {
        Yard.ResetTimeout();
        if (!IsIdle || IsBusy) return;
        animator.IsSitting = !animator.IsSitting;
        IsTouchable = false;
        CallAfter(SettleTime, () => IsTouchable = true);
    }

    /// <summary>Carried about after the bell, it still goes in.</summary>
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (kid.IsLeaving || kid is { IsOnScene: false, IsBusy: false }) LeaveScene();
        base.HandleDragEnd(eventData);
    }

    IEnumerator<Wait> Follow(FigureTask task, Transform target, float distance)
    {
        if (StandUp()) yield return Wait.Seconds(SettleTime);
        yield return task.Seek(target, distance, doRun: true);
        yield return task.TurnTo(Camera.For(this).Transform);
        if (Yard.IsDiscoDancing) animator.SetBool(isDancingId, true);
    }

    IEnumerator<Wait> Leave(FigureTask task)
    {
        if (StandUp()) yield return Wait.Seconds(SettleTime);
        yield return task.Seek(offscene, doRun: true);
    }

    IEnumerator<Wait> Dance(FigureTask task)
    {
        StandUp();
        yield return task.Idle();
        animator.SetBool(isDancingId, true);
    }

    /// <returns>Whether it sat.</returns>
    bool StandUp()
    {
        animator.SetBool(isDancingId, false);
        bool sat = animator.IsSitting;
        animator.IsSitting = false;
        return sat;
    }
}
