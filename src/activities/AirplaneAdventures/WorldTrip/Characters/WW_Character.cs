using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// A traveller or inhabitant of the world trip: it sits on pegs, eats what it is handed, slips on ice and goes down slides.
/// </summary>
public abstract class WW_Character : ComplexCharacter, ITimeOutHandler, ITriggerEnter
{
    public enum CharacterId { Generic, Pilot, Rulla, Gulvo, BabyPanda, Panda, BabyPenguin, Penguin, Toucan, Monkey, BabyElephant,
        IslandLady }

    public WW_Controller game = null!;
    public CharacterId id;

    /// <summary>Too large for the seats and for small pegs.</summary>
    public bool isOversized;

    public bool hasHands, onIce;
    public EatingParticles eatingParticles = null!;
    public float maxIceSpeed = 3, iceFriction = .13f;

    /// <summary>It slips no further than this, and so stays in reach.</summary>
    public Bounds playArea;

    public AudioId slipping = AudioId.LooseBallance_Generic, jump = AudioId.Celebrate_Generic, collide = AudioId.Bump,
        eat = AudioId.Munch_Generic;

    VelocityTracker dragVelocity;
    bool isPerformingInteraction;

    public event Action<WW_Character, BaseSnapPeg>? SnapToPegEvent;

    public event Action<WW_Character>? OnTapEvent, OnBeingDragEvent, CheckForIceEvent, OnCollisionEnterEvent;

    public bool IsSliding { get; private set; }

    public bool IsEating { get; private set; }

    /// <summary>Off during a flight. A meal keeps it from being dragged by itself, and leaves this alone.</summary>
    public bool IsDraggable { get; set; } = true;

    public bool IsTappable { get; set; } = true;

    /// <summary>The land that it belongs to when it sits nowhere.</summary>
    public Transform? DragParent { get; private set; }

    public WW_Item? HeldItem => Held<WW_Item>();

    /// <summary>It stands on the ground by itself.</summary>
    public bool IsLoose => Seat is null && !IsSliding && CanWalk() && IsActiveAndEnabled;

    protected Transform Viewer => game.MainCam.Transform;

    public void SetDragParent(Transform land) => DragParent = land;

    public void SnapToPeg(BaseSnapPeg peg)
    {
        navMeshAgent?.IsEnabled = false;
        SitOn(peg);
    }

    public bool CheckForIce()
    {
        CheckForIceEvent?.Invoke(this);
        return onIce;
    }

    public void Knock(Vector3 velocity) => Run(SlipCoroutine(velocity));

    /// <summary>Stops; on the ice it slips on the way that it looks.</summary>
    public void Slip(bool isOnIce)
    {
        Stop();
        if (isOnIce) Knock(Transform.Forward);
    }

    public void Stop() => errands.Cancel();

    public void Slide(WW_SlideLine line) => Run(SlideCoroutine(line.Line));

    public void Eat()
    {
        if (HeldItem is { isEdible: true } food) Run(EatCoroutine(food));
    }

    public virtual void HandleTimeOut() { }

    /// <summary>The plane has come.</summary>
    public virtual void Greet(Transform target) { }

    /// <summary>Begins its answer to a tap, unless one is under way.</summary>
    public bool PerformInteraction()
    {
        if (isPerformingInteraction) return false;
        isPerformingInteraction = true;
        CallAfter(React(), DoneInteraction);
        return true;
    }

    public override void OnTap(PointerEvent eventData)
    {
        OnTapEvent?.Invoke(this);
        if (IsTappable && !IsSliding) PerformInteraction();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (!IsDraggable || IsEating || IsSliding || eventData != touchEventData) return;
        OnBeingDragEvent?.Invoke(this);
        onIce = false;
        dragVelocity = new(Transform.Position);
        UnMountAnimal(mountedAnimal);
        Transform.Parent = DragParent;
        base.OnBeginDrag(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        // A peg that it never left does not take it anew.
        if (Seat is { } peg) MountAnimal(peg.GetAbove<Animal>(), peg);
        base.DragEnd(eventData);
        if (IsLoose && CheckForIce()) Knock(dragVelocity.Velocity with { Z = 0 });
    }

    public override void Land()
    {
        base.Land();
        OnCollisionEnterEvent?.Invoke(this);
    }

    public override void TurnTo(Transform targetTransform)
    {
        if (Seat is null && !IsSliding) base.TurnTo(targetTransform);
    }

    public override void SetRodeoSpeed(float mountedAnimalWalkSpeed) { }

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        Eat();
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Object.Get<WW_Character>() is not { } neighbour) return;
        OnCollisionEnterEvent?.Invoke(this);
        if (!onIce || !IsLoose) return;
        Trigger(Vector3.Distance(bodyVelocity, neighbour.BodyVelocity) > 3 ? "Land" : "LoseBalance", .15f);
        Knock(Transform.Position - neighbour.Transform.Position);
        game.PlayAudio(collide);
    }

    /// <returns>The seconds for which further taps begin nothing.</returns>
    protected abstract float React();

    protected override void OnCreated()
    {
        base.OnCreated();
        animator.ClipEventReached += AnimEvent_BurstEatingParticles;
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        // Nobody walks back by himself, so nobody is put down half out of the picture.
        float reach = game.MainCam.RightEdge(position).X - .8f;
        position.X = Math.Clamp(position.X, -reach, reach);
        base.HandleOnDragUpdate(position, rotation, eventData);
        dragVelocity.Update(position);
    }

    protected override void HandleOnSnappedToPeg(BaseSnapPeg peg)
    {
        // Held over a seat, it goes along with the plane, and not away with its land.
        Transform.Parent = peg.Transform;
        SnapToPegEvent?.Invoke(this, peg);
    }

    protected override void HandleOnRemovedFromPeg(BaseSnapPeg peg) => Transform.Parent = DragParent;

    void AnimEvent_BurstEatingParticles(ClipEvent mark)
    {
        if (mark.Name == "Chew") eatingParticles.Burst((int)mark.Number, 3);
    }

    void DoneInteraction()
    {
        isPerformingInteraction = false;
        if (IsLoose) TurnToCamera();
    }

    IEnumerator<Wait> SlipCoroutine(Vector3 bump)
    {
        const float Recovery = 1.5f;
        game.PlayVO(slipping);
        var run = errands.Next();
        bump.Y = 0;
        var way = bump == default ? Vector3.Transform(Vector3.UnitX, Angle.Euler(0, Chance.Between(0, 360f), 0)) : bump.Normalized();
        float currentIceSpeed = Math.Clamp(bump.Length(), .5f * maxIceSpeed, .85f * maxIceSpeed);
        float spin = MathF.Max(currentIceSpeed, 1.5f) * (Chance.Happens(.5f) ? 90 : -90);
        for (float time = 0; run.IsNewest && (currentIceSpeed > 0 || time < Recovery); time += Time.Delta)
        {
            ResetNeckRotations();
            currentIceSpeed = currentIceSpeed.MoveToward(0, iceFriction * 4 * Time.Delta);
            Transform.Position = Vector3.Clamp(Transform.Position + way * (currentIceSpeed * Time.Delta), playArea.Min, playArea.Max);
            spin -= iceFriction * 8 * Time.Delta;
            Transform.Rotate(y: spin * Time.Delta);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> SlideCoroutine(Line line)
    {
        const Line.RotationCalculationMode Blended = Line.RotationCalculationMode.LinePointRotations;
        var (origin, turned, slideSpeed) = (Transform.Position, Transform.Rotation, 2 * walkMaxSpeed);
        IsSliding = true;
        DetachFromBaseSnapPeg(SnapPeg, false);
        Trigger("JumpToSlide", .1f);
        animator.SetBool("isSliding", true);
        game.PlayVO(jump);
        try
        {
            yield return Over(.5f, u => Transform.SetPose(Vector3.Lerp(origin, line.GetPoint(0), u).Add(y: Curves.Arc(u, 0, 1)),
                Blend.Lerp(turned, line.GetRotation(0, Blended), u)));
            animator.SetTrigger("Slide");
            for (float slid = 0; slid < line.Length; slideSpeed *= 1 - .5f * Time.Delta)
            {
                Transform.Rotation = line.GetRotation(slid, Blended);
                slideSpeed += (1 - Angle.Between(-Vector3.UnitY, Transform.Forward) / 90) * 30 * Time.Delta;
                Transform.Position = line.GetPoint(slid += slideSpeed * Time.Delta);
                yield return Wait.Frame;
            }
        }
        finally
        {
            // Also when its land is switched off under it.
            Transform.SetPose(line.GetPoint(line.Length), line.GetRotation(line.Length, Blended));
            IsSliding = false;
            animator.SetBool("isSliding", false);
            bodyVelocity = Transform.Forward * slideSpeed;
            animator.SetTrigger("Idle");
        }
    }

    IEnumerator<Wait> EatCoroutine(WW_Item food)
    {
        var run = errands.Next();
        IsEating = true;
        food.Draggable = false;
        eatingParticles.SetColors(food.skinColor, food.pulpColor);
        animator.SetTrigger("Eat");
        game.PlayVO(eat);
        try
        {
            yield return Wait.While(() => run.IsNewest, atMost: 2.5f);
            if (!run.IsNewest || --food.Servings > 0) yield break;
            ReleaseItem();
            food.Object.Destroy();
            this.LookAt(Viewer, 3);
        }
        finally
        {
            // What is left can be taken and given again.
            food.Draggable = true;
            IsEating = false;
        }
    }
}
