namespace Mobbi;

/// <summary>
/// A person who sits on the seats of a <see cref="BrickBuilding"/>, waves or laughs when tapped, and hops off when that is cleared.
/// </summary>
public class HumanBrick : Human, IBrickGuest
{
    /// <summary>How often a tap makes it wave; else it laughs. And the seconds that it is busy with either.⧉3</summary>
    const float WaveProbability = .53f;
    const float WaveTime = 1.6f;
    const float LaughTime = 1.85f;

    /// <summary>Seconds and units of the way down from a building.⧉2</summary>
    const float HopTime = .5f;
    const float HopHeight = 1;

    static readonly int tickleHash = Animator.Hash("Tickle");

    /// <summary>Its side. It says what has room next to it.</summary>
    public Silhouette? PolygonCollider2d { get; set; }

    public SoundClip? laughClip;

    /// <summary>How far away from the viewer it lands when it hops off a building.</summary>
    public float zPos;

    /// <summary>Whether it answers to taps now.</summary>
    protected bool interactionPlay;

    /// <summary>Its way down from a building.</summary>
    protected Coroutine? hopOff;

    Vector2[] outlineLocal = [];

    public Plane DraggingPlane => draggingPlane;

    /// <summary>Its side where it stands, or where it has been tried last.</summary>
    public Vector2[] OutlineWorld { get; set; } = [];

    Component? IBrickGuest.Seat => SnapPeg;

    public void UpdateWorldOutline() => UpdateWorldOutline(Transform.Position.AsVector2());

    public void UpdateWorldOutline(Vector2 parent2DPos) => SideOutline.Translate(outlineLocal, parent2DPos, OutlineWorld);

    /// <summary>For others to run: after so many seconds it answers to taps again.</summary>
    public IEnumerator<Wait> InteractionDelay(float delayTime)
    {
        yield return Wait.Seconds(delayTime);
        interactionPlay = true;
    }

    /// <summary>Leaves the building, and waves when it is down.</summary>
    public void JumpOff() => Restart(ref hopOff, HopOff());

    /// <summary>Its face blinks by itself.</summary>
    public override void OpenEyes() { }

    public override void CloseEyes() { }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (!interactionPlay) return;
        interactionPlay = false;
        if (Chance.Happens(WaveProbability))
        {
            WaveAtViewer();
            Run(InteractionDelay(WaveTime));
            return;
        }
        PlayOnce(laughClip);
        animator?.SetTrigger(tickleHash);
        Run(InteractionDelay(LaughTime));
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData == touchEventData)
        {
            // A finger catches it in the air.
            hopOff?.Stop();
            if (BrickBuilding.HasSeat(SnapPeg)) BrickBuilding.Instance.ReleaseBrick(this);
        }
        base.OnBeginDrag(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!BrickBuilding.HasSeat(SnapPeg)) return;
        UpdateWorldOutline();
        BrickBuilding.Instance.AnchorBrick(this);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        interactionPlay = true;
        Join();
    }

    /// <summary>A busy one that was switched off is not busy any more.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        interactionPlay = true;
    }

    /// <summary>Takes its side for an outline, and the building's seats for its own.</summary>
    private protected void Join()
    {
        draggingPlane = GetDraggingPlane();
        outlineLocal = SideOutline.OutlineOf(PolygonCollider2d);
        OutlineWorld = new Vector2[outlineLocal.Length];
        if (BrickBuilding.Instance.OrNull() is { } building) snapPegs = building.SnapPegsForHuman;
    }

    void WaveAtViewer()
    {
        if (Camera.Main is { } camera) WaveAt(camera.Transform);
    }

    IEnumerator<Wait> HopOff()
    {
        Seat?.Detach(this);
        BrickBuilding.Instance.OrNull()?.ReleaseBrick(this);
        if (mountedAnimal.IsAlive()) UnMountAnimal(mountedAnimal);
        Transform.Parent = null;
        animator?.SetTrigger(jumpHash);
        ResetTrigger(jumpHash, .25f);
        SetSitPoseActive(false);
        // A finger that holds it decides where it goes.
        if (isDragged) yield break;
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        var end = new Vector3(start.X, floorLevel, zPos);
        yield return Over(HopTime, progress => Transform.SetPose(Curves.Throw(start, end, HopHeight, progress),
            Blend.Lerp(rotation, Angle.LookRotation(-Vector3.UnitZ), progress)));
        WaveAtViewer();
    }
}
