namespace Mobbi.SchoolDays;

/// <summary>
/// Counting from 1 to 9. The cupboard gives out one thing after the other, and each says its number when it stands on the plinth. When as
/// many are there as the block shows, they fly off, and the next round wants one more.
/// </summary>
public sealed class CountingGame : Component
{
    const int Rounds = 9;

    public PassageDoor door = null!;

    /// <summary>In the cupboard.</summary>
    public AttachPoint templateOriginalPoint = null!;

    public NumberCaller_CLAS numberCallingBlock = null!;

    /// <summary>Sleeping things to copy, at least one for each round.</summary>
    public List<BaseProp> countingObjects = [];

    /// <summary>Where they stand in each round.</summary>
    public List<List<AttachPoint>> roundPoints = [];

    /// <summary>A sleeping mark, to be copied for each free spot.</summary>
    public SceneObject marker = null!;

    public List<ParticleSystem> sparkles = [];
    public KeyCurve propJumpCurve = Utils.JumpCurve;
    public float jumpMultiplier = 1;
    public float jumpDuration = 2;

    readonly List<BaseProp> countingObjectsClone = [];
    readonly List<SceneObject> markers = [];
    NumberReader numbers = null!;
    BaseProp currentCountingObject = null!;
    BaseProp? waiting;
    Coroutine? spawning;
    Coroutine? revealing;

    /// <summary>All of a round are there. Told which round has been won.</summary>
    public event Action<int>? OnRoundComplete;

    /// <summary>How many are wanted.</summary>
    public int CurrentRound { get; private set; } = 1;

    /// <summary>Where they stand in this round.</summary>
    public List<AttachPoint> Spots => roundPoints[CurrentRound - 1];

    /// <summary>What the child is to put onto the plinth next.</summary>
    public BaseProp? Waiting => waiting.OrNull();

    public int PlacedCount => Spots.Count(static attachPoint => attachPoint.Attached is not null);

    static SceneController_CLAS Room => SceneController_CLAS.Instance;

    /// <summary>From one on.</summary>
    public void Begin()
    {
        numbers = new(Object.GetOrAdd<SoundSource>());
        ClearPlinth();
        CurrentRound = 1;
        countingObjectsClone.Clear();
        ChooseKind();
        numberCallingBlock.ChangeNumber(1);
        // One that has waited since the last visit may stand here too.
        Waiting?.ClearAttachPoints();
        Waiting?.AddAttachPoints(Spots);
        Restart(ref spawning, SpawnObject(.7f));
        Restart(ref revealing, RevealMarkers(.1f));
    }

    public void End()
    {
        spawning?.Stop();
        ClearPlinth();
    }

    public void SayNumber() => numbers.Read(CurrentRound);

    /// <summary>Shows what waits in the open cupboard.</summary>
    public void PointOut() => Pop(Waiting, .35f);

    protected override void OnStarted()
    {
        foreach (var attachPoint in roundPoints[^1]) attachPoint.OnItemAttached += HandleItemAttachedToPlinth;
    }

    void ClearPlinth()
    {
        foreach (var attachPoint in roundPoints[^1])
        {
            if (attachPoint.Attached is not BaseProp prop) continue;
            prop.Detach();
            prop.Object.Destroy();
        }
    }

    void ChooseKind()
    {
        if (countingObjectsClone.Count == 0) countingObjectsClone.AddRange(countingObjects);
        currentCountingObject = Chance.Pick(countingObjectsClone);
        countingObjectsClone.Remove(currentCountingObject);
    }

    IEnumerator<Wait> SpawnObject(float delay)
    {
        yield return Wait.Seconds(delay);
        if (Waiting is not null) yield break;
        foreach (var system in sparkles) system.Play();
        yield return Wait.Seconds(.2f);
        var prop = waiting = currentCountingObject.Object.Copy(isActive: true).Require<BaseProp>();
        prop.AddAttachPoints(Spots);
        prop.AttachToPoint(templateOriginalPoint);
        Pop(prop, .1f);
        prop.OnTap += HandleObjectTap;
        Sound.PlayIfIdle(SFX.sd_item_spawn, prop.Transform);
    }

    static void Pop(BaseProp? prop, float amount) => prop?.Transform.PunchScale(amount * prop.Transform.LocalScale, .5f, 7);

    IEnumerator<Wait> RevealMarkers(float delay)
    {
        foreach (var mark in markers) mark.Destroy();
        markers.Clear();
        yield return Wait.Seconds(delay);
        foreach (var attachPoint in Spots) markers.Add(marker.Copy(at: attachPoint.Transform.Position, isActive: true));
        Sound.PlayIfIdle(SFX.sd_counting_spaces_pop, markers[0].Transform);
    }

    void HandleObjectTap(ITouchable touchable)
    {
        var prop = (BaseProp)touchable;
        Room.ResetTimeout();
        var free = Spots.FindLast(static attachPoint => attachPoint.IsAvailable);
        if (free is not null) Sound.PlayIfIdle(SFX.default_jump, prop.Transform);
        if (prop.AttachPoint == templateOriginalPoint)
        {
            if (!door.IsOpen || free is null) return;
            Sound.PlayIfIdle(SFX.default_brick_click_01, prop.Transform);
            Run(JumpTo(prop, free));
        }
        else if (prop != Waiting)
        {
            prop.IsTappable = false;
            prop.Transform.Punch(new(0, .3f, 0), .5f, 0).WhenKilled(() => prop.IsTappable = true);
        }
    }

    IEnumerator<Wait> JumpTo(BaseProp prop, AttachPoint attachPoint)
    {
        prop.Detach();
        prop.IsTouchable = false;
        attachPoint.ReserveFor(prop);
        var position = prop.Transform.Position;
        var rotation = prop.Transform.Rotation;
        yield return Over(jumpDuration, progress => prop.Transform.SetPose(
            Vector3.Lerp(position, attachPoint.Transform.Position, progress).Add(y: propJumpCurve.Evaluate(progress) * jumpMultiplier),
            Quaternion.Normalize(Quaternion.Lerp(rotation, attachPoint.Transform.Rotation, progress))));
        attachPoint.CancelReservationFor(prop);
        prop.IsTouchable = true;
        prop.AttachToPoint(Spots.Contains(attachPoint) ? attachPoint : templateOriginalPoint);
    }

    void HandleItemAttachedToPlinth(IAttachable item, AttachPoint attachPoint)
    {
        Room.ResetTimeout();
        Room.EndCheers();
        var prop = (BaseProp)item;
        prop.CancelDrag();
        prop.IsDraggable = false;
        waiting = null;
        int count = PlacedCount;
        numbers.Read(count);
        if (count < Spots.Count) Restart(ref spawning, SpawnObject(.7f));
        else CompleteRound();
    }

    void CompleteRound()
    {
        int won = CurrentRound;
        var things = Spots.ConvertAll(static attachPoint => (BaseProp)attachPoint.Attached!);
        CurrentRound = won % Rounds + 1;
        ChooseKind();
        Restart(ref revealing, RevealMarkers(1.3f));
        Restart(ref spawning, CloseAndSpawn());
        foreach (var prop in things)
        {
            prop.IsTouchable = false;
            prop.Detach();
            Run(SuckUp(prop));
        }
        OnRoundComplete?.Invoke(won);
    }

    IEnumerator<Wait> SuckUp(BaseProp prop)
    {
        yield return Wait.Seconds(1);
        Sound.PlayIfIdle(SFX.sd_hoover_oneshot_short, prop.Transform);
        yield return Wait.For(new SuckUpEffect().Take(prop.Transform));
        numberCallingBlock.ChangeNumber(CurrentRound);
    }

    /// <summary>The next kind comes behind a shut door, whoever has shut it.</summary>
    IEnumerator<Wait> CloseAndSpawn()
    {
        yield return Wait.Seconds(.2f);
        door.CloseDoor(isSilent: true);
        yield return Wait.While(() => door.IsSwinging);
        Room.ResetTimeout();
        yield return Wait.For(SpawnObject(.7f));
    }
}
