namespace Mobbi.WinterHoliday;

/// <summary>
/// Kid in the queue for presents, who greets Santa, becomes impatient, and dances away with the present. After a drag, the kid rejoins the
/// end of the queue, unless the player has put them on a peg (<see cref="BaseSnapPeg"/>).
/// </summary>
public sealed class QueueingHuman : GrottoPerson
{
    /// <summary>Maximum distance from a place in the queue for a kid to count as occupying it, in units.</summary>
    const float OccupiedDistance = .2f;

    /// <summary>
    /// Distance from a place in the queue within which a kid waits for it to become free, in units. Kids further away set off immediately.
    /// </summary>
    const float SightDistance = 2.83f;

    /// <summary>
    /// Maximum number of checks for a free place in the queue. After that, the kid walks there even if the place is occupied.
    /// </summary>
    const int MaxPlaceChecks = 12;

    /// <summary>Maximum squared distance from the front of the queue for a kid to receive a present, in square units.</summary>
    const float MaxSquaredDistanceToSanta = .1f;

    // Triggers of the child's animator, and the states that they start.
    internal const string Encourage = "Encourage";
    internal const string Impatient1 = "Impatient1";
    internal const string Impatient2 = "Impatient2";

    /// <summary>Index of the kid's prefab in <see cref="SantaGrottoActivityController.queueHumanPrefabs"/>.</summary>
    public int modelID;

    public SoundClip jumpClip = null!;

    public SoundClip[] impatientClips = [];
    public SoundClip[] happyClips = [];
    public SoundClip[] coughClips = [];

    readonly QueueBehaviour queueBehaviour;
    readonly GrottoDeparture departure;
    int queueIndex;
    bool walkedOffWithPresent;

    public QueueingHuman()
    {
        queueBehaviour = new(this);
        departure = new(this);
    }

    public bool ReachedDestination { get; private set; }

    /// <summary>Whether the kid is standing in front of Santa and can receive a present.</summary>
    public bool IsReadyForPresent => PresentInHands is null && CanReceiveGiftFromSanta()
        && Vector3.DistanceSquared(Transform.Position, Queue.Transform.Position) < MaxSquaredDistanceToSanta;

    internal bool IsFirstInQueue => queueIndex == 0;

    static SantaQueueController Queue => SantaQueueController.Instance;

    /// <summary>Whether Santa is about to give the kid a present. He waits until the kid stands still.</summary>
    bool IsExpectingPresent => IsFirstInQueue && Grotto.santa is { PresentInHands: not null, SnapPeg: null };

    /// <summary>Makes the kid join the end of the queue, or return to their place if they are already in the queue.</summary>
    public void JoinQueue()
    {
        if (IsInAir || SnapPeg is not null) return;
        if (Queue.QueueingHumans.Contains(this)) StartTask(WalkToPlace);
        else Queue.AddQueueingHuman(this);
    }

    /// <summary>Sets the kid's place in the queue and makes the kid walk there. Called when the queue changes.</summary>
    public void SetQueueIndex(int i)
    {
        queueIndex = i;
        if (!walkedOffWithPresent) StartTask(WalkToPlace);
    }

    IEnumerator<Wait> WalkToPlace(CharacterTask task)
    {
        const float CheckInterval = .2f;
        ReachedDestination = false;
        var position = Queue.GetQueuePosition(queueIndex);
        // The number of checks is limited, because two children who stand on each other's place would wait forever.
        for (int i = 0; i < MaxPlaceChecks && MustWaitFor(position); i++) yield return Wait.Seconds(CheckInterval);
        yield return task.GoTo(position);
        ReachedDestination = true;
        if (PresentInHands is not null) yield break;
        yield return Wait.For(queueBehaviour.TurnInLine());
        yield return Wait.For(queueBehaviour.WaitInQueue());
    }

    bool MustWaitFor(Vector3 position) =>
        Vector3.Distance(Transform.Position, position) < SightDistance && IsPositionOccupied(position);

    /// <summary>Whether another kid in the queue is standing at a position.</summary>
    public bool IsPositionOccupied(Vector3 position) =>
        Queue.QueueingHumans.Exists(other => other != this && Vector3.Distance(other.Transform.Position, position) < OccupiedDistance);

    public bool CanReceiveGiftFromSanta()
    {
        bool isWaiting = animator.IsInState("Idle") && animator.GetProgress() % 1 > .5f;
        bool isCalling = animator.IsInState(Encourage) && animator.GetProgress() > .25f;
        return isWaiting || isCalling;
    }

    public override bool CanHoldPresent() => base.CanHoldPresent() || IsInAnyState(Encourage, Impatient1, Impatient2);

    bool IsInAnyState(params ReadOnlySpan<string> states)
    {
        foreach (string state in states)
            if (animator.IsInState(state)) return true;
        return false;
    }

    public override void HoldPresent(SantaPresent present)
    {
        base.HoldPresent(present);
        Grotto.PlayCorrectAudioFeedback();
    }

    public override void ReleasePresent(SantaPresent present)
    {
        base.ReleasePresent(present);
        if (Queue.QueueingHumans.Contains(this)) StartTask(WalkToPlace);
    }

    public override void AssignPresent(SantaPresent present)
    {
        HoldPresent(present);
        present.SetInteractable(SnapPeg is not null);
        if (SnapPeg is not null) return;
        StartTask(WalkOffWithPresent);
        Grotto.reindeer.AddSpirit(.1f, .1f);
        Grotto.ReStockPresent(present.QueueIndex);
        PlayOnce(GameRandom.Pick(happyClips));
    }

    IEnumerator<Wait> WalkOffWithPresent(CharacterTask task)
    {
        walkedOffWithPresent = true;
        yield return task.Run(departure.Leave(task));
    }

    public override void OnTap(PointerEvent eventData)
    {
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        if (PresentInHands is not null || IsExpectingPresent || CurrentWalkSpeed > 0 || IsSitting()) base.OnTap(eventData);
        else if (GameRandom.Happens(.75f)) WaveAt(Camera.GetCameraOf(this).Transform);
        else
        {
            base.OnTap(eventData);
            if (IsIdle()) SetTriggerBriefly("Tickle", resetAfter: .25f);
        }
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        base.HandleOnDragBegin(eventData);
        ReachedDestination = false;
        Queue.RemoveQueueingHuman(this);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (SnapPeg is null) Grotto.PeggedKids.Remove(this);
        else if (!Grotto.PeggedKids.Contains(this)) Grotto.PeggedKids.Add(this);
        JoinQueue();
    }

    public override void Land()
    {
        base.Land();
        if (PresentInHands is not null) StartTask(WalkOffWithPresent);
        else RunCoroutine(WaitForIdleCoroutine(JoinQueue));
    }
}
