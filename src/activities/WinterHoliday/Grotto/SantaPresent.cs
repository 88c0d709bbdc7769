namespace Mobbi.WinterHoliday;

/// <summary>
/// Present in Santa's grotto. When tapped, it flies to Santa or, if he is on a peg, to the first kid in the queue. The player can also drag
/// it to a character, or flick it off-screen, after which a new present takes its place. Released anywhere else, it returns to its spot.
/// </summary>
public sealed class SantaPresent : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IFollowsPointer
{
    const float FlightTime = .5f;

    /// <summary>Z coordinate of a present flying to a character.</summary>
    const float FlightDepth = -.51f;

    /// <summary>Z coordinate of the present while dragged.</summary>
    public float dragZPos;

    /// <summary>Look-at target for characters who watch the moving present.</summary>
    public Transform focusPointTransform = null!;

    public Transform meshTransform = null!;

    /// <summary>Flight arc of the present: normalised height over normalised time (0 to 1).</summary>
    public KeyframeCurve presentCurve = new((0, 0), (.5f, 1), (1, 0));

    public ParticleSystem pSystem = null!;

    public Obstacle navMeshObstacle = null!;

    /// <summary>Index of the present's spot in the row of presents.</summary>
    public int QueueIndex;

    /// <summary>Emission rate of the sparkle trail behind a moving present, in particles per unit of distance.</summary>
    public float maxEmission = 4;

    readonly PresentPrompt prompt;
    Coroutine? motion;
    PointerEvent? activePointer;
    Vector3 initPosition;
    bool interactable = true;

    /// <summary>Character who holds the present, or null.</summary>
    IHoldPresent? holder;

    public SantaPresent() => prompt = new(this);

    public bool IsDragged => activePointer is { IsDragging: true };

    /// <summary>Whether the present is in its spot in the row and can be touched by the player.</summary>
    public bool IsInRow => holder is null && interactable && activePointer is null && motion is not { IsRunning: true };

    bool IFollowsPointer.FollowsPointer => interactable;

    static SantaGrottoActivityController Grotto => SantaGrottoActivityController.Instance;

    protected override void OnCreated() => prompt.StoreRestPose();

    protected override void OnDisabled() => activePointer = null;

    /// <summary>Moves the present to a spot in the row and makes it the present's home position.</summary>
    public void PlaceInRow(Vector3 position)
    {
        initPosition = position;
        SnapBack();
    }

    /// <summary>Snaps the present back to its spot in the row, without animation.</summary>
    public void SnapBack()
    {
        motion?.Stop();
        LeaveHands();
        navMeshObstacle.IsEnabled = true;
        Transform.SetPose(initPosition, Quaternion.Identity);
        SetInteractable(true);
    }

    /// <summary>Sets whether the player can touch the present. Ends any drag in progress.</summary>
    public void SetInteractable(bool isInteractable)
    {
        interactable = isInteractable;
        activePointer = null;
        prompt.Restart();
    }

    /// <summary>Wiggles the present to prompt the player.</summary>
    public void Wiggle() => prompt.Wiggle();

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (activePointer is { IsDown: true } || !interactable) return;
        // Stops a present that is flying away, so that the player can catch it.
        if (holder is null) motion?.Stop();
        activePointer = pointer;
        prompt.Stop();
        Grotto.ResetIdleTime();
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!interactable || holder is not null) return;
        if (PresentTakers.FindForTap() is not { } target)
        {
            Wiggle();
            return;
        }
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        target.PresentInHands = this;
        SetInteractable(false);
        Restart(ref motion, FlyTo(target));
    }

    IEnumerator<Wait> FlyTo(GrottoPerson target)
    {
        const float MinArcHeight = 1;
        const float ArcHeightPerUnit = .35f;
        Vector3 from = Transform.Position;
        Vector3 to = target.pickUpBrickParent.Position;
        float height = Vector3.Distance(from, to) * ArcHeightPerUnit + MinArcHeight;
        navMeshObstacle.IsEnabled = false;
        ParticleEmision(maxEmission);
        Grotto.PlayPresentTapClip();
        GrottoOnlookers.Watch(focusPointTransform);
        yield return Wait.Over(FlightTime, progress =>
        {
            var position = Blend.Slerp(from, to, progress).Add(y: presentCurve.Evaluate(progress) * height);
            Transform.Position = position with { Z = FlightDepth };
        });
        motion = null;
        target.AssignPresent(this);
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (pointer == activePointer) Restart(ref motion, Follow(pointer));
    }

    IEnumerator<Wait> Follow(PointerEvent pointer)
    {
        var plane = DragPlane.CreateThrough(new(0, 0, dragZPos));
        var dragTracker = new VelocityTracker(Transform.Position);
        navMeshObstacle.IsEnabled = false;
        ParticleEmision(maxEmission);
        GrottoOnlookers.Watch(focusPointTransform);
        while (activePointer == pointer && pointer.IsDown)
        {
            var position = plane.GetPointUnder(pointer, Camera.GetCameraOf(this)) ?? Transform.Position;
            dragTracker.Update(position);
            ChangeHolder(GetHoldPresentHuman(pointer.Position));
            if (holder is null) Transform.Position = position;
            yield return Wait.NextFrame;
        }
        ParticleEmision(0);
        if (activePointer == pointer) EndDrag(dragTracker.Velocity with { Z = 0 });
    }

    /// <summary>Returns the character who would take this present at a screen position, or null.</summary>
    public IHoldPresent? GetHoldPresentHuman(Vector2 screenPos) => PresentTakers.FindAtPosition(screenPos, this);

    // Moves the dragged present from the hands of one character to those of another. Null leaves it under the pointer.
    void ChangeHolder(IHoldPresent? newHolder)
    {
        if (newHolder == holder) return;
        holder?.ReleasePresent(this);
        newHolder?.HoldPresent(this);
        ParticleEmision(maxEmission);
    }

    /// <summary>Puts the present into a character's hands.</summary>
    internal void MoveToHands(IHoldPresent holder, Transform hands)
    {
        ParticleEmision(0);
        navMeshObstacle.IsEnabled = false;
        LeaveHands();
        this.holder = holder;
        float size = GetSize();
        Transform.Parent = hands;
        Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        // The present keeps its size, although its parent has another scale.
        Transform.LocalScale = new(size / GetSize());
    }

    /// <summary>Returns the present's mean world scale, which stays the same while an animation squashes the holder.</summary>
    float GetSize()
    {
        var scale = meshTransform.Scale;
        return MathF.Cbrt(scale.X * scale.Y * scale.Z);
    }

    /// <summary>Takes the present out of its holder's hands.</summary>
    internal void LeaveHands()
    {
        if (holder is null) return;
        holder = null;
        Transform.Parent = null;
        Transform.LocalScale = Vector3.One;
        Transform.Rotation = Quaternion.Identity;
    }

    /// <summary>
    /// Ends a drag. Gives the present to the character it was dropped on, makes it fly away after a flick, or returns it to its spot.
    /// </summary>
    void EndDrag(Vector3 velocity)
    {
        activePointer = null;
        motion = null;
        if (holder is not null)
        {
            AssignTo(holder);
            return;
        }
        GrottoOnlookers.LookAround();
        if (PresentFlick.IsFlick(velocity)) Restart(ref motion, FlyAway(velocity));
        else SnapBack();
    }

    IEnumerator<Wait> FlyAway(Vector3 velocity)
    {
        yield return Wait.For(PresentFlick.FlyOffScreen(Transform, meshTransform.Require<Renderer>(), velocity));
        Grotto.ReStockPresent(QueueIndex);
        Object.Destroy();
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer != activePointer || pointer.IsDragging) return;
        activePointer = null;
        if (holder is not null) AssignTo(holder);
        // Also moves the present back if the player has only touched it in flight, because it would stay in mid-air otherwise.
        else if (Transform.Position != initPosition) SnapBack();
        prompt.Restart();
    }

    void AssignTo(IHoldPresent person)
    {
        person.AssignPresent(this);
        GrottoOnlookers.GlanceAt(focusPointTransform);
    }

    public void ParticleEmision(float value) => pSystem.RateOverDistance = value;
}
