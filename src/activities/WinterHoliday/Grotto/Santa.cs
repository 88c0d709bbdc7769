namespace Mobbi.WinterHoliday;

/// <summary>
/// Santa, who stands in front of his cabin, catches presents and gives them to the first kid in the queue. On a peg
/// (<see cref="BaseSnapPeg"/>), he keeps a present until the player drags it out of his hands.
/// </summary>
public sealed class Santa : GrottoPerson
{
    /// <summary>Delay between the start of Santa's giving animation and the kid receiving the present, in seconds.</summary>
    const float HandOverDelay = .2f;

    // Negative, so that a few taps pass before he can fart again.
    const float ProbabilityAfterFart = -.1f;

    public SoundClip[] fartClip = [];

    /// <summary>Probability that the next tap makes Santa fart. It increases with each wave.</summary>
    public float fartProbability = .5f;

    /// <summary>Increase in <see cref="fartProbability"/> with each wave.</summary>
    public float fartProbabilityIncrease = .1f;

    Vector3 initPosition;

    /// <summary>Whether Santa can catch a present. False while he is dragged or falling.</summary>
    public bool CanTakeTappedPresent => !IsDragged && !IsInAir;

    static Vector3 ToViewer => -Vector3.UnitZ;

    bool IsHome => Vector3.Distance(Transform.Position, initPosition) < .1f;

    protected override void OnStarted()
    {
        base.OnStarted();
        initPosition = Transform.Position;
    }

    /// <summary>Makes Santa wave when the player enters the grotto.</summary>
    public void InviteToPlay()
    {
        if (PresentInHands is null && !IsBusy) StartTask(GreetViewer);
    }

    IEnumerator<Wait> GreetViewer(CharacterTask task)
    {
        yield return Wait.Seconds(1);
        WaveAt(Camera.GetCameraOf(this).Transform);
    }

    public override void OnTap(PointerEvent eventData)
    {
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        bool isFree = IsIdle() && !IsSitting() && PresentInHands is null;
        if (!isFree) base.OnTap(eventData);
        else if (GameRandom.NextValue < fartProbability) Fart();
        else
        {
            WaveAt(Camera.GetCameraOf(this).Transform);
            fartProbability += fartProbabilityIncrease;
        }
    }

    void Fart()
    {
        PlayOnce(GameRandom.Pick(fartClip));
        animator.SetTrigger("Freak");
        fartProbability = ProbabilityAfterFart;
    }

    public override bool CanHoldPresent() => SnapPeg is null || IsIdle() || IsHolding;

    public override void HoldPresent(SantaPresent present)
    {
        base.HoldPresent(present);
        Transform.Rotation = Angle.LookRotation(ToViewer);
    }

    /// <summary>Takes a dragged present out of Santa's hands. If he was on his way home, he continues.</summary>
    public override void ReleasePresent(SantaPresent present)
    {
        base.ReleasePresent(present);
        if (SnapPeg is null) ResumeInitPosition();
    }

    public override void AssignPresent(SantaPresent present)
    {
        HoldPresent(present);
        present.SetInteractable(SnapPeg is not null);
        if (SnapPeg is null) StartTask(GivePresentToFirstInLine);
    }

    IEnumerator<Wait> GivePresentToFirstInLine(CharacterTask task)
    {
        yield return Wait.For(WaitUntilLifted());
        if (!IsHome) yield return task.GoTo(initPosition);
        yield return Wait.For(TurnWithSteps(new(1, 0, -2), walkMaxSpeed, Easing.Quadratic.InOut));
        QueueingHuman kid;
        do
        {
            while (SantaQueueController.Instance.First is not { IsReadyForPresent: true }) yield return Wait.NextFrame;
            kid = SantaQueueController.Instance.First!;
            SetTriggerBriefly("PutDownBlock", resetAfter: .5f);
            yield return Wait.Seconds(HandOverDelay);
        // Waits for the next child if the player has dragged this child away in the meantime.
        } while (kid.PresentInHands is not null || kid != SantaQueueController.Instance.First);
        var present = PresentInHands!;
        EmptyHands();
        kid.AssignPresent(present);
    }

    public void ResumeInitPosition()
    {
        if (PresentInHands is null && !IsHome) StartTask(ReturnToPlace);
    }

    IEnumerator<Wait> ReturnToPlace(CharacterTask task)
    {
        yield return task.GoTo(initPosition);
        TurnToCamera();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!IsInAir && SnapPeg is null) ResumeInitPosition();
    }

    public override void Land()
    {
        base.Land();
        RunCoroutine(WaitForIdleCoroutine(ResumeInitPosition));
    }
}
