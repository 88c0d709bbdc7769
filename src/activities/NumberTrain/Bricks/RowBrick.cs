namespace Mobbi.NumberTrain;

/// <summary>
/// Base class for draggable bricks in a row in front of the train. A brick can hop back to its row from anywhere, or hop on the spot to
/// prompt the player.
/// </summary>
public abstract class RowBrick : Component, IBrickForFitWoman, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Station where the brick's row is laid out.</summary>
    public BrickRowStation station = null!;

    public SoundSource aSource = null!;

    /// <summary>Sound of the brick clicking onto the train.</summary>
    public SoundClip clickClip = null!;

    /// <summary>Sound of the brick being pulled off the train.</summary>
    public SoundClip unclickClip = null!;

    /// <summary>Sound of the brick landing in its row.</summary>
    public SoundClip landClip = null!;

    /// <summary>Sound of the hop that prompts the player.</summary>
    public SoundClip promptClip = null!;

    /// <summary>Height of a hop on the spot, as a multiple of <see cref="skipHeight"/>, over normalised time (0 to 1).</summary>
    public KeyframeCurve skipCurve = new((0, 0), (.12f, -.08f), (.3f, 1), (.48f, 0), (.64f, .35f), (.8f, 0), (1, 0));

    /// <summary>Maximum height of a hop on the spot, in units.</summary>
    public float skipHeight = .5f;

    /// <summary>Pointer that is holding the brick, or null.</summary>
    protected PointerEvent? touchEventData;

    readonly BrickHops hops;

    protected RowBrick() => hops = new(this);

    public BaseSnapPeg SnapPegForHuman { get; set; } = null!;

    /// <summary>Position of the brick in its row, where it hops back to.</summary>
    public Vector3 InitPos { get; set; }

    /// <summary>Rotation of the brick in its row.</summary>
    public Quaternion InitialRotation { get; set; } = Quaternion.Identity;

    /// <summary>Whether the player is holding the brick.</summary>
    public bool IsInteractedWith => touchEventData is { IsDown: true };

    /// <summary>
    /// Whether the brick responds to touches. Setting this to any value also releases the brick from the pointer that is holding it.
    /// </summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            touchEventData = null;
        }
    } = true;

    bool IDragListener.CanBeDragged => Interactable;

    protected static Train Train => Train.Instance;

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (IsInteractedWith || !Interactable) return;
        touchEventData = pointer;
        StopSnapBackCoroutine();
        station.RestartPromptDelay();
        HandlePickUp(pointer);
    }

    public virtual void OnDragBegin(PointerEvent pointer) { }

    public virtual void OnDrag(PointerEvent pointer) { }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        HandleRelease(pointer);
        touchEventData = null;
        station.RestartPromptDelay();
    }

    /// <summary>Releases the brick as if the player had let go. Has no effect if no pointer is holding it.</summary>
    public void EndPointerPress()
    {
        if (touchEventData is { } pointer) OnPointerUp(pointer);
    }

    /// <summary>Makes the brick hop back to its row, and enables touches on it.</summary>
    public virtual void SnapBack()
    {
        Interactable = true;
        Transform.Parent = null;
        Transform.LocalScale = Vector3.One;
        hops.ReturnToRow();
    }

    /// <summary>Stops the brick's current hop.</summary>
    public void StopSnapBackCoroutine() => hops.Stop();

    /// <summary>Makes the brick hop on the spot.</summary>
    public void HopOnSpot() => hops.HopOnSpot();

    /// <summary>
    /// Makes the brick hop on the spot with a sound, to prompt the player to drag it. Has no effect while the brick is hopping back to its
    /// row.
    /// </summary>
    public void DoPrompt()
    {
        // A brick that hops on the spot on its way back would never reach its row.
        if (hops.IsReturning) return;
        HopOnSpot();
        aSource.PlayOneShot(promptClip);
    }

    /// <summary>Called when the player picks up the brick.</summary>
    protected abstract void HandlePickUp(PointerEvent pointer);

    /// <summary>Called when the player releases the brick.</summary>
    protected abstract void HandleRelease(PointerEvent pointer);

    /// <summary>Makes any rider or cat on the brick jump off.</summary>
    protected void MakeFigureJumpOff() => (SnapPegForHuman.AttachedItem as ITrainFigure)?.JumpOffTrain();

    /// <summary>
    /// Returns the arc height for a hop to a target, in units. The higher the target above the brick, the higher the arc, from 0 for a
    /// target straight below.
    /// </summary>
    /// <param name="max">Maximum arc height, in units.</param>
    protected float GetArcHeight(Vector3 target, float max)
    {
        var offset = target - Transform.Position;
        float elevation = MathF.CopySign(Angle.Between(Vector3.UnitZ, offset), offset.Y);
        return max * Math.Clamp((elevation + 90) / 135, 0, 1);
    }

    /// <summary>Starts a coroutine that moves the brick, in place of the current hop.</summary>
    protected void StartHop(IEnumerator<Wait> steps) => hops.Start(steps);
}
