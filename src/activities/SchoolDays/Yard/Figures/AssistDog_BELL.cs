using static Mobbi.SchoolDays.Tottle_BELL;

namespace Mobbi.SchoolDays;

/// <summary>
/// Assistance dog that follows its owner around the yard and waits beside the equipment she plays on. Sits down or gets up when tapped.
/// </summary>
public sealed class AssistDog_BELL : MobbiTottle
{
    /// <summary>Time for the assistance dog to sit down or get up, in seconds.</summary>
    const float SettleTime = 2;

    // Distances from the dog's goal at which it stops, in units.
    const float WaitingPointDistance = .5f;
    const float GirlDistance = 4;
    const float CloseGirlDistance = 2;

    static readonly int isDancingId = Animator.Hash("IsDancing");

    /// <summary>Owner of the assistance dog, whom it follows.</summary>
    public Tottle_BELL kid = null!;
    public Transform waitingPoint_SeeSaw = null!;
    public Transform waitingPoint_Swing = null!;
    public Transform waitingPoint_Rocket = null!;
    public Transform waitingPoint_Whale = null!;

    /// <summary>Off-screen position where the dog waits between breaks.</summary>
    public Transform offscene = null!;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>Makes the dog run to its waiting spot beside the playground equipment.</summary>
    /// <param name="area">Equipment that the owner is playing on. If none, the dog runs to her instead.</param>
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

    /// <summary>Makes the dog stop dancing and stand up.</summary>
    /// <returns>Whether the dog was sitting.</returns>
    bool TryStandUp()
    {
        animator.SetBool(isDancingId, false);
        bool wasSitting = animator.IsSitting;
        animator.IsSitting = false;
        return wasSitting;
    }

    /// <summary>Makes the dog run to its owner and stop close beside her.</summary>
    public void SeekGirlClosely() => StartTask(task => Follow(task, kid.Transform, CloseGirlDistance));

    public void LeaveScene() => StartTask(Leave);

    IEnumerator<Wait> Leave(FigureTask task)
    {
        if (TryStandUp()) yield return Wait.Seconds(SettleTime);
        yield return task.Seek(offscene, doRun: true);
    }

    /// <summary>Makes the dog dance if the disco is on and the dog is free.</summary>
    public void DiscoDance()
    {
        if (Yard.IsDiscoDancing && !IsBusy) StartTask(Dance);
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

    /// <summary>Sends the dog inside after a drag if its owner is already inside or on her way in.</summary>
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (kid.IsLeaving || kid is { IsOnScene: false, IsBusy: false }) LeaveScene();
        base.HandleDragEnd(eventData);
    }
}
