using static Mobbi.SchoolDays.Tottle_BELL;

namespace Mobbi.SchoolDays;

/// <summary>
/// Component for an assistance dog. It follows its owner through the yard, and waits beside the equipment on which she plays. When tapped,
/// it sits down or gets up.
/// </summary>
public sealed class AssistDog_BELL : MobbiTottle
{
    /// <summary>Time that the assistance dog takes to sit down or get up, in seconds.</summary>
    const float SettleTime = 2;

    // Distances from the dog's goal at which it stops, in units.
    const float WaitingPointDistance = .5f;
    const float GirlDistance = 4;
    const float CloseGirlDistance = 2;

    static readonly int isDancingId = Animator.Hash("IsDancing");

    /// <summary>Girl whom the assistance dog accompanies.</summary>
    public Tottle_BELL kid = null!;
    public Transform waitingPoint_SeeSaw = null!;
    public Transform waitingPoint_Swing = null!;
    public Transform waitingPoint_Rocket = null!;
    public Transform waitingPoint_Whale = null!;

    /// <summary>Off-screen position at which the dog waits between breaks.</summary>
    public Transform offscene = null!;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>
    /// Makes the dog run to the waiting place beside a piece of playground equipment. If its owner is not on any equipment, the dog runs to
    /// her.
    /// </summary>
    public void SeekGirl(PlaygroundArea area)
    {
        var (target, distance) = area switch
        {
            PlaygroundArea.Rocket => (waitingPoint_Rocket, WaitingPointDistance),
            PlaygroundArea.Whale => (waitingPoint_Whale, WaitingPointDistance),
            PlaygroundArea.SeeSaw => (waitingPoint_SeeSaw, WaitingPointDistance),
            PlaygroundArea.Swing => (waitingPoint_Swing, WaitingPointDistance),
            _ => (kid.Transform, GirlDistance),
        };
        StartTask(task => Follow(task, target, distance));
    }

    IEnumerator<Wait> Follow(FigureTask task, Transform target, float distance)
    {
        if (TryStandUp()) yield return Wait.Seconds(SettleTime);
        yield return task.Seek(target, distance, doRun: true);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        if (Yard.IsDiscoDancing) animator.SetBool(isDancingId, true);
    }

    /// <summary>Makes the dog stop dancing and get up.</summary>
    /// <returns>Whether the dog was sitting.</returns>
    bool TryStandUp()
    {
        animator.SetBool(isDancingId, false);
        bool wasSitting = animator.IsSitting;
        animator.IsSitting = false;
        return wasSitting;
    }

    /// <summary>Makes the dog run right up to its owner.</summary>
    public void SeekGirlClosely() => StartTask(task => Follow(task, kid.Transform, CloseGirlDistance));

    public void LeaveScene() => StartTask(Leave);

    IEnumerator<Wait> Leave(FigureTask task)
    {
        if (TryStandUp()) yield return Wait.Seconds(SettleTime);
        yield return task.Seek(offscene, doRun: true);
    }

    public void DiscoDance()
    {
        if (!IsBusy) StartTask(Dance);
    }

    IEnumerator<Wait> Dance(FigureTask task)
    {
        TryStandUp();
        yield return task.WaitUntilReady();
        animator.SetBool(isDancingId, true);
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

    /// <summary>Sends the dog inside after a drag if its owner has gone inside or is on her way.</summary>
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (kid.IsLeaving || kid is { IsOnScene: false, IsBusy: false }) LeaveScene();
        base.HandleDragEnd(eventData);
    }
}
