namespace Mobbi.WinterHoliday;

/// <summary>
/// Stands before his cabin, takes what comes flying, and hands it to the first child in the line. On a peg he keeps it, until somebody
/// drags it out of his hands.
/// </summary>
public sealed class Santa : GrottoPerson
{
    /// <summary>Seconds from reaching out until the present changes hands.</summary>
    const float HandOverDelay = .2f;

    public SoundClip[] fartClip = [];

    /// <summary>How likely the next tap makes him let one off; each wave makes it likelier.⧉2</summary>
    public float fartProbability = .5f;
    public float fartProbabilityIncrease = .1f;

    Vector3 initPosition;

    /// <summary>Nobody who is carried about or falls can catch anything.</summary>
    public bool CanCatch => !IsDragged && !IsInAir;

    static Vector3 ToViewer => -Vector3.UnitZ;

    bool IsHome => Vector3.Distance(Transform.Position, initPosition) < .1f;

    public void ResumeInitPosition()
    {
        if (PresentInHands is null && !IsHome) Do(GoHome);
    }

    /// <summary>The child has come.</summary>
    public void InviteToPlay()
    {
        if (PresentInHands is null && !IsBusy) Do(Welcome);
    }

    public override bool CanHoldPresent() => SnapPeg is null || IsIdle() || IsHolding;

    public override void HoldPresent(SantaPresent present)
    {
        base.HoldPresent(present);
        Transform.Rotation = Angle.LookRotation(ToViewer);
    }

    /// <summary>He may have been on his way home.</summary>
    public override void ReleasePresent(SantaPresent present)
    {
        base.ReleasePresent(present);
        if (SnapPeg is null) ResumeInitPosition();
    }

    public override void AssignPresent(SantaPresent present)
    {
        HoldPresent(present);
        present.SetInteractable(SnapPeg is not null);
        if (SnapPeg is null) Do(GivePresentToFirstInLine);
    }

    public override void OnTap(PointerEvent eventData)
    {
        CameraEffects.Instance.OrNull()?.ResetCamera();
        if (!IsIdle() || IsSitting() || PresentInHands is not null)
        {
            base.OnTap(eventData);
            return;
        }
        if (Chance.Value < fartProbability)
        {
            PlayOnce(Chance.Pick(fartClip));
            animator.SetTrigger("Freak");
            fartProbability = -.1f;
            return;
        }
        WaveAt(Camera.For(this).Transform);
        fartProbability += fartProbabilityIncrease;
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!IsInAir && SnapPeg is null) ResumeInitPosition();
    }

    public override void Land()
    {
        base.Land();
        Run(WaitForIdleCoroutine(ResumeInitPosition));
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        initPosition = Transform.Position;
    }

    IEnumerator<Wait> Welcome(CharacterTask task)
    {
        yield return Wait.Seconds(1);
        WaveAt(Camera.For(this).Transform);
    }

    IEnumerator<Wait> GoHome(CharacterTask task)
    {
        yield return task.GoTo(initPosition);
        TurnToCamera();
    }

    IEnumerator<Wait> GivePresentToFirstInLine(CharacterTask task)
    {
        yield return Wait.For(Lift());
        if (!IsHome) yield return task.GoTo(initPosition);
        yield return Wait.For(StepAround(new(1, 0, -2), walkMaxSpeed, Easing.Quadratic.InOut));
        QueueingHuman? child = null;
        // Somebody may carry the child off just as he reaches out: then he waits for the next one.
        while (child is not { PresentInHands: null } || child != SantaQueueController.Instance.First)
        {
            while (SantaQueueController.Instance.First is not { IsReadyForPresent: true }) yield return Wait.Frame;
            child = SantaQueueController.Instance.First;
            Trigger("PutDownBlock", .5f);
            yield return Wait.Seconds(HandOverDelay);
        }
        var present = PresentInHands!;
        EmptyHands();
        child.AssignPresent(present);
    }
}
