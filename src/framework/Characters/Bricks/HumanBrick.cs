namespace Mobbi;

/// <summary>
/// Person who can be placed on the seats of a <see cref="BrickBuilding"/>. Waves or laughs when tapped, and jumps off when the building is
/// cleared.
/// </summary>
public class HumanBrick : Human, IHumanBrick
{
    /// <summary>Probability that the person waves when tapped, from 0 to 1. Otherwise, the person laughs.</summary>
    const float WaveProbability = .53f;

    /// <summary>Tap cooldown after the person starts waving, in seconds.</summary>
    const float WaveTime = 1.6f;

    /// <summary>Tap cooldown after the person starts laughing, in seconds.</summary>
    const float LaughTime = 1.85f;

    /// <summary>Duration of the person's jump off a building, in seconds.</summary>
    const float JumpTime = .5f;

    /// <summary>Height of the person's jump off a building, in units.</summary>
    const float JumpHeight = 1;

    static readonly int tickleHash = Animator.Hash("Tickle");

    public SoundClip? laughClip;

    /// <summary>Z coordinate at which the person lands after jumping off a building, in world space.</summary>
    public float zPos;

    /// <summary>Whether the person currently responds to taps.</summary>
    protected bool interactionPlay;

    /// <summary>Coroutine of the person's jump off a building.</summary>
    protected Coroutine? jumpOff;

    CollisionOutline outline = new([]);

    public Plane DraggingPlane => draggingPlane;

    /// <summary>Side-view silhouette of the person, which the building uses to check for free space.</summary>
    public Silhouette? PolygonCollider2d { get; set; }

    /// <summary>Outline of the person in world space, at the current or last tested position.</summary>
    public Vector2[] OutlineWorld
    {
        get => outline.outlineWorld;
        set => outline.outlineWorld = value;
    }

    Component? IHumanBrick.Seat => SnapPeg;

    protected override void OnStarted()
    {
        base.OnStarted();
        interactionPlay = true;
        JoinBuilding();
    }

    /// <summary>
    /// Prepares the person for the building: creates the drag plane and the outline, and makes the building's pegs drop targets.
    /// </summary>
    private protected void JoinBuilding()
    {
        draggingPlane = GetDraggingPlane();
        outline = CollisionOutline.Around(PolygonCollider2d);
        if (BrickBuilding.Instance.AliveOrNull() is { } building) snapPegs = building.SnapPegsForHuman;
    }

    /// <summary>Moves the outline to the person's current position.</summary>
    public void UpdateWorldOutline() => UpdateWorldOutline(Transform.Position.AsVector2());

    /// <summary>Moves the outline to a position in world space, to test whether the person would fit there.</summary>
    public void UpdateWorldOutline(Vector2 parent2DPos) => outline.MoveTo(parent2DPos);

    public override void OnTap(PointerEvent pointer)
    {
        base.OnTap(pointer);
        if (!interactionPlay) return;
        interactionPlay = false;
        bool isWave = GameRandom.Happens(WaveProbability);
        if (isWave) WaveAtViewer();
        else Laugh();
        RunCoroutine(InteractionDelay(isWave ? WaveTime : LaughTime));
    }

    void WaveAtViewer()
    {
        if (Camera.Main is { } camera) WaveAt(camera.Transform);
    }

    void Laugh()
    {
        PlayOnce(laughClip);
        animator?.SetTrigger(tickleHash);
    }

    /// <summary>Coroutine that lets the person respond to taps again after a delay in seconds.</summary>
    public IEnumerator<Wait> InteractionDelay(float delayTime)
    {
        yield return Wait.Seconds(delayTime);
        interactionPlay = true;
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        if (pointer == touchEventData)
        {
            // The player can catch the person in mid-air.
            jumpOff?.Stop();
            if (BrickBuilding.IsSeat(SnapPeg)) BrickBuilding.Instance.ReleaseBrick(this);
        }
        base.OnBeginDrag(pointer);
    }

    public override void DragEnd(PointerEvent pointer)
    {
        base.DragEnd(pointer);
        if (!BrickBuilding.IsSeat(SnapPeg)) return;
        UpdateWorldOutline();
        BrickBuilding.Instance.AnchorBrick(this);
    }

    /// <summary>Makes the person jump off the building and then wave at the camera.</summary>
    public void JumpOff() => Restart(ref jumpOff, JumpOffRoutine());

    IEnumerator<Wait> JumpOffRoutine()
    {
        LeaveBuilding();
        SetTriggerBriefly(jumpHash, resetAfter: .25f);
        SetSitPoseActive(false);
        // While the person is dragged, the pointer determines its position.
        if (isDragged) yield break;
        yield return FlyToFloor();
        WaveAtViewer();
    }

    // Detaches the person from its seat, its animal and the building. The person keeps its position.
    void LeaveBuilding()
    {
        Seat?.Detach(this);
        BrickBuilding.Instance.AliveOrNull()?.ReleaseBrick(this);
        if (mountedAnimal.IsAlive()) UnMountAnimal(mountedAnimal);
        Transform.Parent = null;
    }

    // Moves the person in an arc to the floor in front of the building, where it faces the camera.
    Coroutine FlyToFloor()
    {
        var start = Transform.Position;
        var startRotation = Transform.Rotation;
        var end = new Vector3(start.X, floorLevel, zPos);
        var endRotation = Angle.LookRotation(-Vector3.UnitZ);
        return Over(JumpTime, progress => Transform.SetPose(Curves.GetThrowPosition(start, end, JumpHeight, progress),
            Blend.Lerp(startRotation, endRotation, progress)));
    }

    /// <summary>Does nothing, because the face controls the eyes itself.</summary>
    public override void OpenEyes() { }

    public override void CloseEyes() { }

    /// <summary>Lets the person respond to taps again, because disabling the component stops the tap cooldown.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        interactionPlay = true;
    }
}
