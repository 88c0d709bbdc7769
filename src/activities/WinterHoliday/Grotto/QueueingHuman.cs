namespace Mobbi.WinterHoliday;

/// <summary>
/// A child in the queue for presents. The child greets Santa, gets impatient, and dances off with the present. After a drag, the child
/// joins the end of the queue again, unless it was put on a peg.
/// </summary>
public sealed class QueueingHuman : GrottoPerson
{
    /// <summary>Maximum distance between a child and a place in the queue that counts as occupied by this child.</summary>
    const float OccupiedDistance = .2f;

    /// <summary>
    /// Maximum distance from a place in the queue at which the child waits until the place is free. From farther away, the child sets off
    /// at once.
    /// </summary>
    const float SightDistance = 2.83f;

    /// <summary>Number of checks whether the place is free. After that, the child goes there even if it is occupied.</summary>
    const int MaxPlaceChecks = 12;

    /// <summary>Z coordinate to which children leave, in front of the picture.</summary>
    const float ExitZ = -12;

    /// <summary>Horizontal distance by which every other child passes the front of the queue on the left when leaving.</summary>
    const float ExitOffsetX = 6;

    /// <summary>Index of the child's template in <see cref="SantaGrottoActivityController.queueHumanPrefabs"/>.</summary>
    public int modelID;

    public SoundClip jumpClip = null!;

    public SoundClip[] impatientClips = [];
    public SoundClip[] happyClips = [];
    public SoundClip[] coughClips = [];

    int queueIndex;
    bool greetSanta = true;
    bool walkedOffWithPresent;

    public bool ReachedDestination { get; private set; }

    /// <summary>Whether the child stands in front of Santa, is ready for a present, and has none yet.</summary>
    public bool IsReadyForPresent => PresentInHands is null && CanReceiveGiftFromSanta()
        && Vector3.DistanceSquared(Transform.Position, Queue.Transform.Position) < .1f;

    static SantaQueueController Queue => SantaQueueController.Instance;

    /// <summary>Sets the child's place in the queue, and sends the child there. Called when the queue changes.</summary>
    public void SetQueueIndex(int i)
    {
        queueIndex = i;
        if (!walkedOffWithPresent) Do(TakePlace);
    }

    public void JoinQueue()
    {
        if (!IsInAir && SnapPeg is null) Queue.AddQueueingHuman(this);
    }

    public bool CanReceiveGiftFromSanta()
    {
        bool isWaiting = animator.IsInState("Idle") && animator.Progress() % 1 > .5f;
        bool isCalling = animator.IsInState("Encourage") && animator.Progress() > .25f;
        return isWaiting || isCalling;
    }

    /// <summary>Returns whether another child of the queue stands at a position.</summary>
    public bool IsPositionOccupied(Vector3 position) => Queue.QueueingHumans.Exists(other =>
        other != this && Vector3.Distance(other.Transform.Position, position) < OccupiedDistance);

    public override bool CanHoldPresent() => base.CanHoldPresent() || animator.IsInState("Encourage") || animator.IsInState("Impatient1")
        || animator.IsInState("Impatient2");

    public override void HoldPresent(SantaPresent present)
    {
        base.HoldPresent(present);
        Grotto.PlayCorrectAudioFeedback();
    }

    public override void ReleasePresent(SantaPresent present)
    {
        base.ReleasePresent(present);
        if (Queue.QueueingHumans.Contains(this)) Do(TakePlace);
    }

    public override void AssignPresent(SantaPresent present)
    {
        HoldPresent(present);
        present.SetInteractable(SnapPeg is not null);
        if (SnapPeg is not null) return;
        Do(WalkOffWithPresent);
        Grotto.reindeer.AddSpirit(.1f, .1f);
        Grotto.ReStockPresent(present.QueueIndex);
        PlayOnce(Chance.Pick(happyClips));
    }

    public override void OnTap(PointerEvent eventData)
    {
        CameraEffects.Instance.OrNull()?.ResetCamera();
        if (PresentInHands is not null || CurrentWalkSpeed > 0 || IsSitting()) base.OnTap(eventData);
        else if (Chance.Happens(.75f)) WaveAt(Camera.For(this).Transform);
        else
        {
            base.OnTap(eventData);
            if (IsIdle()) Trigger("Tickle", .25f);
        }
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
        if (PresentInHands is not null) Do(WalkOffWithPresent);
        else Run(WaitForIdleCoroutine(JoinQueue));
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        base.HandleOnDragBegin(eventData);
        Queue.RemoveQueueingHuman(this);
    }

    IEnumerator<Wait> TakePlace(CharacterTask task)
    {
        ReachedDestination = false;
        var position = Queue.GetQueuePosition(queueIndex);
        // The number of checks is limited, because two children who stand on each other's places would wait forever.
        for (int i = 0; i < MaxPlaceChecks && MustWaitFor(position); i++) yield return Wait.Seconds(.2f);
        yield return task.GoTo(position);
        ReachedDestination = true;
        if (PresentInHands is not null) yield break;
        yield return Wait.For(TurnInLine());
        yield return Wait.For(Queueing());
    }

    bool MustWaitFor(Vector3 position) =>
        Vector3.Distance(Transform.Position, position) < SightDistance && IsPositionOccupied(position);

    // Turns the first child to Santa, and the other children partly to the viewer.
    IEnumerator<Wait> TurnInLine()
    {
        var direction = -Queue.Transform.Forward;
        if (queueIndex > 0)
        {
            var towardsCamera = (Camera.For(this).Transform.Position - Transform.Position).Normalized();
            direction = Blend.Slerp(direction, towardsCamera, Chance.Range(.1f, .67f));
        }
        if (Angle.Between(Transform.Forward, direction with { Y = 0 }) <= 45)
        {
            yield return Wait.For(StepAround(direction, walkMaxSpeed));
            yield break;
        }
        var from = Transform.Rotation;
        var to = Angle.LookRotation(direction with { Y = 0 });
        Trigger("Jump", .15f);
        PlayOnce(jumpClip);
        yield return Wait.Seconds(.25f);
        yield return Wait.Over(.3f, progress => Transform.Rotation = Blend.Lerp(from, to, progress));
    }

    // Calls Santa and gets impatient in turn. The pauses get longer each time.
    IEnumerator<Wait> Queueing()
    {
        for (int round = 0; ; round += 2)
        {
            if (queueIndex == 0) CallSanta(isGreeting: round == 0 && greetSanta);
            greetSanta = false;
            yield return Wait.Seconds(Chance.Range(3, 6f) + round + 1);
            Trigger(Chance.Happens(.5f) ? "Impatient1" : "Impatient2", .3f);
            PlayOnce(Chance.Pick(impatientClips));
            yield return Wait.Seconds(1);
            while (!IsIdle()) yield return Wait.Frame;
        }
    }

    void CallSanta(bool isGreeting)
    {
        var santa = Grotto.santa;
        if (isGreeting) WaveAt(santa.HeadTransform);
        else
        {
            Trigger("Encourage", .3f);
            PlayOnce(Chance.Pick(coughClips));
        }
        santa.SetTemporaryObjectOfInterest(HeadTransform, 2, overrideCurrent: true);
    }

    IEnumerator<Wait> WalkOffWithPresent(CharacterTask task)
    {
        walkedOffWithPresent = true;
        Grotto.WalkOffCounter++;
        bool leavesOnLeft = Grotto.WalkOffCounter % 2 == 1;
        yield return Wait.For(Lift());
        CameraEffects.Instance.OrNull()?.ResetCamera();
        Vector3 from = Transform.Position;
        Vector3 queue = Queue.Transform.Position;
        Vector3 exit = new(leavesOnLeft ? queue.X - ExitOffsetX : queue.X, 0, ExitZ);
        // The child stops on the way to show its present to the player.
        float stopProgress = Math.Clamp((from.Z - zPos) / (from.Z - ExitZ), 0, 1);
        yield return task.GoTo(Vector3.Lerp(from, exit, stopProgress), speed: 3);
        Queue.RemoveQueueingHuman(this);
        yield return Wait.For(StepAround(-Vector3.UnitZ, walkMaxSpeed));
        Trigger("CatReunite", .3f);
        PlayOnce(Chance.Pick(happyClips));
        yield return Wait.Seconds(.5f);
        while (!animator.IsInState("HoldingBlock")) yield return Wait.Frame;
        if (Queue.QueueingHumans.Count < Queue.maxQueueLength) Grotto.SpawnNewKid();
        Motions.GoTo(ScreenLeftPosition(Transform) + new Vector3(-2, 0, -10), speed: 2);
        while (IsVisible && Motions.IsUnderWay) yield return Wait.Frame;
        Object.Destroy();
    }
}
