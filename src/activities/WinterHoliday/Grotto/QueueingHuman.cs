namespace Mobbi.WinterHoliday;

/// <summary>
/// A child who waits in the line for a present, greets Santa, fidgets, and dances off with what it gets. Carried away, it joins the end of
/// the line again; on a peg it has left it.
/// </summary>
public sealed class QueueingHuman : GrottoPerson
{
    /// <summary>Another child so near to a place stands on it.</summary>
    const float OccupiedDistance = .2f;

    /// <summary>From farther away it sets out at once, also to a place that is taken.</summary>
    const float SightDistance = 2.83f;

    /// <summary>How often it looks again whether its place is free before it goes there all the same.</summary>
    const int MaxPlaceChecks = 12;

    /// <summary>Towards the viewer, and by turns straight on and aside.⧉2</summary>
    const float ExitZ = -12;
    const float ExitOffsetX = 6;

    public int modelID;

    public SoundClip jumpClip = null!;

    public SoundClip[] impatientClips = [];
    public SoundClip[] happyClips = [];
    public SoundClip[] coughClips = [];

    int queueIndex;
    bool greetSanta = true;
    bool walkedOffWithPresent;

    public bool ReachedDestination { get; private set; }

    /// <summary>It stands before Santa with empty hands, and has stood there for a moment.</summary>
    public bool IsReadyForPresent => PresentInHands is null && CanReceiveGiftFromSanta()
        && Vector3.DistanceSquared(Transform.Position, Queue.Transform.Position) < .1f;

    static SantaQueueController Queue => SantaQueueController.Instance;

    /// <summary>The line has changed, and this is its place now.</summary>
    public void SetQueueIndex(int i)
    {
        queueIndex = i;
        if (!walkedOffWithPresent) Do(TakePlace);
    }

    public void JoinQueue()
    {
        if (!IsInAir && SnapPeg is null) Queue.AddQueueingHuman(this);
    }

    public bool CanReceiveGiftFromSanta() =>
        animator.IsInState("Idle") && animator.Progress() % 1 > .5f || animator.IsInState("Encourage") && animator.Progress() > .25f;

    /// <summary>Whether another child of the line stands there.</summary>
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
        // Two who stand on each other's places would wait for ever.
        for (int i = 0; i < MaxPlaceChecks && Vector3.Distance(Transform.Position, position) < SightDistance
            && IsPositionOccupied(position); i++)
            yield return Wait.Seconds(.2f);
        yield return task.GoTo(position);
        ReachedDestination = true;
        if (PresentInHands is not null) yield break;
        yield return Wait.For(TurnInLine());
        yield return Wait.For(Queueing());
    }

    // The first one looks at Santa; the others also show the viewer their faces.
    IEnumerator<Wait> TurnInLine()
    {
        var direction = -Queue.Transform.Forward;
        if (queueIndex > 0)
            direction = Blend.Slerp(direction, (Camera.For(this).Transform.Position - Transform.Position).Normalized(),
                Chance.Range(.1f, .67f));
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

    // Each time it waits longer.
    IEnumerator<Wait> Queueing()
    {
        for (int round = 0; ; round++)
        {
            if (round % 2 == 0)
            {
                if (queueIndex == 0) CallSanta(isGreeting: round == 0 && greetSanta);
                greetSanta = false;
                yield return Wait.Seconds(Chance.Range(3, 6f) + round + 1);
                continue;
            }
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
        bool goesAside = ++Grotto.WalkOffCounter % 2 == 1;
        yield return Wait.For(Lift());
        CameraEffects.Instance.OrNull()?.ResetCamera();
        Vector3 from = Transform.Position;
        Vector3 queue = Queue.Transform.Position;
        Vector3 target = new(goesAside ? queue.X - ExitOffsetX : queue.X, 0, ExitZ);
        // There it stops to show everybody what it has got.
        yield return task.GoTo(Vector3.Lerp(from, target, Math.Clamp((from.Z - zPos) / (from.Z - ExitZ), 0, 1)), speed: 3);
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
