namespace Mobbi.WinterHoliday;

/// <summary>
/// Component for a child in the queue for presents, who greets Santa, becomes impatient, and dances away with the present. After a drag,
/// the child joins the end of the queue again, unless the player has put it on a peg (<see cref="BaseSnapPeg"/>).
/// </summary>
public sealed class QueueingHuman : GrottoPerson
{
    /// <summary>Distance from a place in the queue within which a child counts as occupying it, in units.</summary>
    const float OccupiedDistance = .2f;

    /// <summary>
    /// Distance from a place in the queue within which a child waits for it to become free, in units. Children who are further away set off
    /// immediately.
    /// </summary>
    const float SightDistance = 2.83f;

    /// <summary>
    /// Maximum number of times that the child checks whether a place in the queue is free. After that, the child walks there even if the
    /// place is occupied.
    /// </summary>
    const int MaxPlaceChecks = 12;

    /// <summary>Z coordinate to which children walk when they leave: towards the camera, until they are out of view.</summary>
    const float ExitZ = -12;

    /// <summary>
    /// Horizontal distance between the queue and the exit point on its left, to which every second child walks, in units.
    /// </summary>
    const float ExitOffsetX = 6;

    /// <summary>Angle up to which a child in the queue turns with small steps instead of a jump, in degrees.</summary>
    const float MaxStepTurn = 45;

    /// <summary>Maximum squared distance from the front of the queue at which a child can receive a present, in square units.</summary>
    const float MaxSquaredDistanceToSanta = .1f;

    // Triggers of the child's animator, and the states that they start.
    const string Encourage = "Encourage";
    const string Impatient1 = "Impatient1";
    const string Impatient2 = "Impatient2";

    /// <summary>Index of the child's prefab in <see cref="SantaGrottoActivityController.queueHumanPrefabs"/>.</summary>
    public int modelID;

    public SoundClip jumpClip = null!;

    public SoundClip[] impatientClips = [];
    public SoundClip[] happyClips = [];
    public SoundClip[] coughClips = [];

    int queueIndex;
    bool greetSanta = true;
    bool walkedOffWithPresent;

    public bool ReachedDestination { get; private set; }

    /// <summary>Whether the child is standing in front of Santa, and can receive a present.</summary>
    public bool IsReadyForPresent => PresentInHands is null && CanReceiveGiftFromSanta()
        && Vector3.DistanceSquared(Transform.Position, Queue.Transform.Position) < MaxSquaredDistanceToSanta;

    static SantaQueueController Queue => SantaQueueController.Instance;

    public void JoinQueue()
    {
        if (!IsInAir && SnapPeg is null) Queue.AddQueueingHuman(this);
    }

    /// <summary>Sets the child's place in the queue, and makes the child walk there. Called when the queue changes.</summary>
    public void SetQueueIndex(int i)
    {
        queueIndex = i;
        if (!walkedOffWithPresent) StartTask(WalkToPlace);
    }

    IEnumerator<Wait> WalkToPlace(CharacterTask task)
    {
        ReachedDestination = false;
        var position = Queue.GetQueuePosition(queueIndex);
        // The number of checks is limited, because two children who stand on each other's place would wait forever.
        for (int i = 0; i < MaxPlaceChecks && MustWaitFor(position); i++) yield return Wait.Seconds(.2f);
        yield return task.GoTo(position);
        ReachedDestination = true;
        if (PresentInHands is not null) yield break;
        yield return Wait.For(TurnInLine());
        yield return Wait.For(WaitInQueue());
    }

    bool MustWaitFor(Vector3 position) =>
        Vector3.Distance(Transform.Position, position) < SightDistance && IsPositionOccupied(position);

    /// <summary>Whether another child in the queue is standing at a position.</summary>
    public bool IsPositionOccupied(Vector3 position) =>
        Queue.QueueingHumans.Exists(other => other != this && Vector3.Distance(other.Transform.Position, position) < OccupiedDistance);

    // Coroutine in which the first child of the queue turns to Santa, or another child partly to the viewer.
    IEnumerator<Wait> TurnInLine()
    {
        var direction = -Queue.Transform.Forward;
        if (queueIndex > 0)
        {
            var towardsCamera = (Camera.GetCameraOf(this).Transform.Position - Transform.Position).Normalized();
            direction = Blend.Slerp(direction, towardsCamera, GameRandom.Range(.1f, .67f));
        }
        bool turnsWithSteps = Angle.Between(Transform.Forward, direction with { Y = 0 }) <= MaxStepTurn;
        yield return Wait.For(turnsWithSteps ? TurnWithSteps(direction, walkMaxSpeed) : JumpRound(direction));
    }

    IEnumerator<Wait> JumpRound(Vector3 direction)
    {
        var from = Transform.Rotation;
        var to = Angle.LookRotation(direction with { Y = 0 });
        SetTriggerBriefly("Jump", resetAfter: .15f);
        PlayOnce(jumpClip);
        yield return Wait.Seconds(.25f);
        yield return Wait.Over(.3f, progress => Transform.Rotation = Blend.Lerp(from, to, progress));
    }

    // Coroutine in which the waiting child calls Santa and looks impatient in turn, with growing pauses.
    IEnumerator<Wait> WaitInQueue()
    {
        int extraWaitSeconds = 0;
        while (true)
        {
            if (queueIndex == 0) CallSanta(isGreeting: greetSanta);
            greetSanta = false;
            yield return Wait.Seconds(GameRandom.Range(3, 6f) + extraWaitSeconds + 1);
            extraWaitSeconds += 2;
            SetTriggerBriefly(GameRandom.Happens(.5f) ? Impatient1 : Impatient2, resetAfter: .3f);
            PlayOnce(GameRandom.Pick(impatientClips));
            yield return Wait.Seconds(1);
            while (!IsIdle()) yield return Wait.NextFrame;
        }
    }

    void CallSanta(bool isGreeting)
    {
        var santa = Grotto.santa;
        if (isGreeting) WaveAt(santa.HeadTransform);
        else
        {
            SetTriggerBriefly(Encourage, resetAfter: .3f);
            PlayOnce(GameRandom.Pick(coughClips));
        }
        santa.SetTemporaryObjectOfInterest(HeadTransform, timeOut: 2, overrideCurrent: true);
    }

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
        Grotto.SwitchExit();
        bool leavesOnLeft = Grotto.IsExitOnLeft;
        yield return Wait.For(WaitUntilLifted());
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        yield return task.GoTo(FindStopOnWayOut(leavesOnLeft), speed: 3);
        Queue.RemoveQueueingHuman(this);
        yield return Wait.For(TurnWithSteps(-Vector3.UnitZ, walkMaxSpeed));
        SetTriggerBriefly("CatReunite", resetAfter: .3f);
        PlayOnce(GameRandom.Pick(happyClips));
        yield return Wait.Seconds(.5f);
        while (!animator.IsInState(HoldingState)) yield return Wait.NextFrame;
        if (Queue.QueueingHumans.Count < Queue.maxQueueLength) Grotto.SpawnNewKid();
        Motions.GoTo(ScreenLeftPosition(Transform) + new Vector3(-2, 0, -10), speed: 2);
        while (IsVisible && Motions.IsMoving) yield return Wait.NextFrame;
        Object.Destroy();
    }

    // Returns the point on the way out at which the child stops to show its present to the player.
    Vector3 FindStopOnWayOut(bool leavesOnLeft)
    {
        Vector3 from = Transform.Position;
        Vector3 queue = Queue.Transform.Position;
        Vector3 exit = new(leavesOnLeft ? queue.X - ExitOffsetX : queue.X, 0, ExitZ);
        float stopProgress = Math.Clamp((from.Z - zPos) / (from.Z - ExitZ), 0, 1);
        return Vector3.Lerp(from, exit, stopProgress);
    }

    public override void OnTap(PointerEvent eventData)
    {
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        if (PresentInHands is not null || CurrentWalkSpeed > 0 || IsSitting()) base.OnTap(eventData);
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
