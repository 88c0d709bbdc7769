namespace Mobbi.SpaceExplorers;

/// <summary>
/// Floats outside on a hose, fetches what has been lost, and throws it home. A finger can pull him about; pulled too far, the hose brings
/// him back.
/// </summary>
public sealed class SJ_Astronaut : Component, ICanHoldItem
{
    /// <summary>Squares of the way from his place: within the first the hose hangs loose, beyond the second it pulls.⧉3</summary>
    const float SlackDistanceSquared = 4;
    const float TautDistanceSquared = 100;
    const float MaxStretchSquared = 125;

    /// <summary>The share of the way that the hose pulls him in each frame.</summary>
    const float HosePull = .008f;

    /// <summary>Within this share of the picture from an edge, fingers hardly get at his hands.</summary>
    const float ScreenMargin = .1f;

    /// <summary>Degrees that he minds.</summary>
    const float MinTurnAngle = 30;

    public Animator anim = null!;
    public AbstractCharacterHead head = null!;
    public AbstractHumanFace face = null!;
    public DraggableItem draggable = null!;

    /// <summary>His hands.</summary>
    public Transform attachHold = null!;

    /// <summary>Where the hose lets him float.</summary>
    public Transform driftTo = null!;

    public BezierHose hose = null!;
    public ParticleSystem[] rocketBoots = [];
    public SpaceShuttle shuttle = null!;

    Coroutine? turning;
    Tweener? slackening;
    bool isFloating;

    /// <summary>The hose pulls him back.</summary>
    bool elastic;

    float turnVelocity;

    public event Action? Tapped;

    /// <summary>What he has in his hands.</summary>
    public Cargo? Held { get; private set; }

    Animal? ICanHoldItem.Animal => null;

    // In his seat, or at home, he takes nothing.
    Transform? ICanHoldItem.ItemHoldParent => draggable.CanDrag && Object.IsActive ? attachHold : null;

    Transform ICanHoldItem.SnapRefTransform => attachHold;

    void ICanHoldItem.HandleItemDragAttachedToCharacter(DraggableItem item) => Grab(item.Require<Cargo>());

    void ICanHoldItem.HoldItem() { }

    void ICanHoldItem.AssignItem(IHoldable holdable) => AssignItem((Cargo)holdable);

    /// <summary>Takes a thing between his hands.</summary>
    public void AssignItem(Cargo item)
    {
        if (!item.Object.IsActive) return;
        item.Transform.Parent = attachHold;
        item.Transform.SetPose(attachHold.Position, attachHold.Rotation);
        Grab(item);
    }

    public void ReleaseItem()
    {
        if (Held is not { } item) return;
        Held = null;
        anim.SetBool("isHoldingItem", false);
        item.Transform.Parent = null;
        item.Released();
    }

    public void Greet()
    {
        draggable.CanDrag = true;
        LookAt(Camera.For(this).Transform, 2);
        Trigger("Wave");
    }

    public void Celebrate()
    {
        draggable.CancelDrag();
        draggable.CanDrag = false;
        TurnTo(Camera.For(this).Transform, 1);
        LookAt(Camera.For(this).Transform, 2);
        Trigger("Happy");
    }

    /// <summary>Leaves his seat; the hose slackens.</summary>
    public void Float()
    {
        Transform.Parent = null;
        anim.SetBool("isSitting", false);
        slackening?.Kill();
        slackening = Tweening.To(this, () => hose.hoseElasticity, 1, 2, value => hose.hoseElasticity = value)
            .WhenDone(() => isFloating = true);
    }

    /// <summary>The hose is taut from now on.</summary>
    public void StopFloating()
    {
        slackening?.Kill();
        isFloating = false;
        elastic = false;
        hose.hoseElasticity = 0;
    }

    public void SitInSeat(Transform seat)
    {
        StopFloating();
        SetRocketBootsEnabled(false);
        draggable.CancelDrag();
        draggable.CanDrag = false;
        turning?.Stop();
        Transform.Parent = seat;
        Transform.SetPose(seat.Position, seat.Rotation);
        anim.SetBool("isSitting", true);
    }

    public void SetRocketBootsEnabled(bool on)
    {
        anim.SetBool("isFlying", on);
        foreach (var boot in rocketBoots)
            if (on) boot.Play();
            else boot.Stop();
    }

    public void LookAt(Transform target, float seconds) => head.SetTemporaryObjectOfInterest(target, seconds, overrideCurrent: true);

    /// <param name="expression">One of <see cref="HumanExpression"/>.</param>
    public void SetExpression(Vector3 expression, float seconds) => face.PushExpression(expression, seconds, overwriteAllPrevious: true);

    /// <summary>Turns to something, if he does not face it already. A finger ends that, and then nothing follows.</summary>
    public void TurnTo(Transform target, float seconds = .3f, Action? onComplete = null)
    {
        turning?.Stop();
        var offset = (target.Position - Transform.Position) with { Y = 0 };
        if (Angle.Between(Transform.Forward with { Y = 0 }, offset) > MinTurnAngle) Restart(ref turning, Turn(target, seconds, onComplete));
        else onComplete?.Invoke();
    }

    protected override void OnCreated()
    {
        draggable.OnTap += _ => Tapped?.Invoke();
        draggable.OnDragBegin += _ =>
        {
            draggable.DragRotation = Transform.Rotation;
            turnVelocity = 0;
        };
        draggable.OnDragUpdate += (position, rotation, _) => Transform.SetPose(position,
            GeometryClasses.SmoothDampRotation(Transform.Rotation, rotation, ref turnVelocity, .08f));
    }

    protected override void OnUpdate()
    {
        // Where it is short, there is no room for large bends.
        hose.bend = MathF.Min(Vector3.Distance(hose.hoseAnchor.Position, hose.Transform.Position) * .1f, .5f);
        if (!isFloating) return;
        var away = Transform.Position - driftTo.Position;
        float far = away.LengthSquared();
        if (draggable.IsDragging || far < SlackDistanceSquared)
        {
            if (elastic) Trigger("Happy");
            elastic = false;
        }
        else if (!elastic && (far > TautDistanceSquared || IsAtEdge()))
        {
            elastic = true;
            LookAt(Camera.For(this).Transform, .9f);
            SetExpression(HumanExpression.Surprised, .7f);
            Sound.Fire("Shuttle_Flex_Hose", shuttle.Transform);
        }
        if (elastic) Transform.Position -= HosePull * away;
        hose.hoseElasticity =
            1 - (Math.Clamp(far, SlackDistanceSquared,
            MaxStretchSquared) - SlackDistanceSquared) / (MaxStretchSquared - SlackDistanceSquared);
    }

    bool IsAtEdge()
    {
        var position = Camera.For(this).ToViewport(attachHold.Position);
        return MathF.Min(position.X, position.Y) < ScreenMargin || MathF.Max(position.X, position.Y) > 1 - ScreenMargin;
    }

    void Grab(Cargo item)
    {
        // Two fingers may bring him something at once.
        if (Held != item) ReleaseItem();
        Held = item;
        anim.SetBool("isHoldingItem", true);
        item.Grabbed();
    }

    void Trigger(string movement)
    {
        anim.SetTrigger(movement);
        Run(Utils.ResetTrigger(anim, Animator.Hash(movement), .05f));
    }

    IEnumerator<Wait> Turn(Transform target, float seconds, Action? onComplete)
    {
        var from = Transform.Rotation;
        var to = TurnStyle.ThreeQuarterView(Transform.Position, target.Position);
        yield return Wait.Seconds(.25f);
        yield return Over(seconds, progress =>
        {
            Transform.Rotation = Blend.Lerp(from, to, Easing.Quadratic.Out(progress));
            head.ResetNeckRotations();
        }, onComplete: onComplete, asLongAs: () => !draggable.IsDragging);
    }
}
