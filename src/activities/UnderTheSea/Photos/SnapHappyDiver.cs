namespace Mobbi.UnderTheSea;

/// <summary>
/// Diver who takes photos of the visiting animals when tapped. The adult whale knocks her back, and the baby whale circles her.
/// </summary>
public sealed class SnapHappyDiver : Human
{
    /// <summary>Distance within which the adult whale knocks the diver back, in units.</summary>
    const float WhaleBumpDistance = 2;

    /// <summary>Maximum distance for the baby whale to start circling the diver, in units.</summary>
    const float BabyWhaleDistance = 3;

    const float CircleSeconds = 2.5f;

    /// <summary>Minimum speed for the diver to count as moving, in units per second.</summary>
    const float MinMovingSpeed = .2f;

    public PhotoEffectImageSelection photoEffectSelection = null!;
    public SoundClip startledClip = Sound.GetClip("vo_character_startled");
    public SoundClip cheerClip = Sound.GetClip("vo_character_whee");
    public float diverKnockBackDistance = 4;

    DiverSwimming swimming = null!;

    /// <summary>Visiting animal for the diver to photograph, or null.</summary>
    public Transform? ActiveAnimal { get => field.AliveOrNull(); set; }

    public bool IsInteractable { get; private set; } = true;

    PhotoSession Photos => field ??= new(this, swimming);

    static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    // Always false, so that the diver never steps aside for other characters. Otherwise, she would come too close to the camera for the
    // baby whale to circle her.
    protected override bool IsFreeOnFloor => false;

    /// <summary>Returns the number of photos currently on the screen.</summary>
    public int PhotoCheck() => photoEffectSelection.Transform.Children.Count(static photo => photo.Object.IsActive);

    /// <summary>Startles the diver and makes her swim away. Called when an animal gets too close.</summary>
    public void SwimAway()
    {
        if (IsDragged) return;
        PlayStartled();
        swimming.SwimToPosition(closePoint: false);
    }

    public override void TurnTo(Transform targetTransform) =>
        RunCoroutine(swimming.TurnTo(targetTransform, swimming.TurnGeneration.Current, () => !animator.GetBool("TakingPhoto")));

    public override void OpenEyes() { }

    // Only presses are ignored while the diver is not interactable. If releases were ignored too, a press that began before a knock-back
    // would never end, and the diver would ignore all later ones.
    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        base.OnPointerDown(pointer);
        swimming.StopSwimming();
    }

    public override void OnTap(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        Sea.Play(SeaSounds.GetBubbleSound());
        RunCoroutine(Photos.TurnForPhoto(ActiveAnimal ?? Camera.GetCameraOf(this).Transform));
    }

    public override void DragEnd(PointerEvent pointer)
    {
        base.DragEnd(pointer);
        swimming.EndDrag();
        if (Sea.BabyWhaleCameoRef is not { } babyWhale || babyWhale.Transform.DistanceTo(Transform) >= BabyWhaleDistance) return;
        bool isMoving = MathF.Abs(swimming.DragDisplacement.X) >= MinMovingSpeed
            || MathF.Abs(swimming.DragDisplacement.Y) >= MinMovingSpeed;
        if (!isMoving) PlayWithBabyWhale(babyWhale);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        swimming = this.Require<DiverSwimming>();
        PlayOnce(swimming.waveClip);
        swimming.StartSwimming(() => IsInteractable);
    }

    protected override void SetInAirAnimationState() { }

    protected override void SetDraggedAnimationState() { }

    protected override IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var thisDrag = dragGeneration.StartNew();
        IsDragged = true;
        Photos.Cancel();
        swimming.BeginDrag(pointer, draggingPlane);
        while (thisDrag.IsCurrent && IsHeldBy(pointer))
        {
            swimming.UpdateDrag(pointer, draggingPlane);
            if (Sea.AdultWhaleCameoRef is { } whale && IsTouching(whale))
            {
                RunCoroutine(BigWhaleKnockBack(whale, pointer));
                yield break;
            }
            yield return Wait.NextFrame;
        }
        animator.SetFloat("swimSpeed", 0);
        if (thisDrag.IsCurrent) DragEnd(pointer);
    }

    void PlayWithBabyWhale(BabyWhaleCameo babyWhale)
    {
        IsInteractable = false;
        swimming.StopSwimming();
        PlayOnce(cheerClip);
        babyWhale.CircleDiver();
        CallAfter(CircleSeconds, () => IsInteractable = true);
    }

    bool IsTouching(AdultWhaleCameo whale) =>
        (whale.Transform.Position - Transform.Position).AsVector2().Length() < WhaleBumpDistance;

    void PlayStartled()
    {
        PlayOnce(startledClip);
        animator.SetTrigger("Startled");
    }

    IEnumerator<Wait> BigWhaleKnockBack(AdultWhaleCameo whale, PointerEvent pointer)
    {
        IsInteractable = false;
        touchEventData = null;
        IsDragged = false;
        animator.SetFloat("swimSpeed", 0);
        PlayStartled();
        whale.KnockBack();
        PointKnockBackAwayFrom(whale);
        base.DragEnd(pointer);
        yield return Wait.Seconds(.2f);
        animator.SetTrigger("KnockBack");
        var start = Transform.Position;
        yield return Over(1.1f, progress => Transform.Position = start.Add(x: diverKnockBackDistance * progress));
        swimming.SwimOnScreen();
        IsInteractable = true;
    }

    void PointKnockBackAwayFrom(AdultWhaleCameo whale)
    {
        float offsetFromWhale = Transform.Position.X - whale.Transform.Position.X;
        bool isPushedTowardWhale = offsetFromWhale * diverKnockBackDistance < 0;
        if (isPushedTowardWhale) diverKnockBackDistance *= -1;
    }
}
