namespace Mobbi.UnderTheSea;

/// <summary>The diver with the camera. A tap makes her photograph the visitor; a whale knocks her back, and a calf circles her.</summary>
public sealed class SnapHappyDiver : Human
{
    const float WhaleBumpDistance = 2;
    const float CalfDistance = 3;
    const float MinMovingSpeed = .2f;
    const int PhotosInSeries = 4;

    public PhotoEffectImageSelection photoEffectSelection = null!;
    public SoundClip startledClip = Sound.Clip("vo_character_startled");
    public SoundClip cheerClip = Sound.Clip("vo_character_whee");
    public float diverKnockBackDistance = 4;

    Coroutine? photoPhases;
    DiverSwimming swimming = null!;
    int photoSelection;

    /// <summary>Whom she photographs.</summary>
    public Transform? ActiveAnimal { get => field.OrNull(); set; }

    public bool IsInteractable { get; private set; } = true;

    static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    /// <summary>How many pictures are shown just now.</summary>
    public int PhotoCheck() => photoEffectSelection.Transform.Children.Count(static picture => picture.Object.IsActive);

    /// <summary>A visitor has come too near.</summary>
    public void SwimAway()
    {
        if (IsDragged) return;
        Startled();
        swimming.SwimToPosition(closePoint: false);
    }

    public override void TurnTo(Transform targetTransform) =>
        Run(swimming.TurnTo(targetTransform, swimming.TurnToken.Current, () => !animator.GetBool("TakingPhoto")));

    public override void OpenEyes() { }

    // A release is always heard: a press that outlived a knock-back would keep all later fingers off.
    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!IsInteractable) return;
        base.OnPointerDown(eventData);
        swimming.Halt();
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (!IsInteractable) return;
        Sea.Play(SeaSounds.Blub());
        Run(TurnForPhoto(ActiveAnimal ?? Camera.For(this).Transform));
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        swimming.Release();
        if (Sea.BabyWhaleCameoRef is not { } calf || calf.Transform.DistanceTo(Transform) >= CalfDistance) return;
        if (MathF.Abs(swimming.Velocity.X) >= MinMovingSpeed || MathF.Abs(swimming.Velocity.Y) >= MinMovingSpeed) return;
        IsInteractable = false;
        swimming.Halt();
        PlayOnce(cheerClip);
        calf.CircleDiver();
        CallAfter(2.5f, () => IsInteractable = true);
    }

    // She swims, and would be too near to the viewer for the calf to circle her.
    protected override bool IsOnFloor => false;

    protected override void OnStarted()
    {
        base.OnStarted();
        swimming = this.Require<DiverSwimming>();
        PlayOnce(swimming.waveClip);
        swimming.Begin(() => IsInteractable);
    }

    protected override void SetInAirAnimationState() { }

    protected override void SetDraggedAnimationState() { }

    protected override IEnumerator<Wait> DragCoroutine(PointerEvent eventData)
    {
        var run = drags.Next();
        IsDragged = true;
        animator.SetBool("TakingPhoto", false);
        photoSelection = 0;
        photoEffectSelection.ClearPictures();
        swimming.BeginDrag(eventData, draggingPlane);
        while (run.IsNewest && IsHeldBy(eventData))
        {
            swimming.Follow(eventData, draggingPlane);
            if (Sea.AdultWhaleCameoRef is { } whale
                && (whale.Transform.Position - Transform.Position).AsVector2().Length() < WhaleBumpDistance)
            {
                Run(BigWhaleKnockBack(whale, eventData));
                yield break;
            }
            yield return Wait.Frame;
        }
        animator.SetFloat("swimSpeed", 0);
        if (run.IsNewest) DragEnd(eventData);
    }

    void Startled()
    {
        PlayOnce(startledClip);
        animator.SetTrigger("Startled");
    }

    IEnumerator<Wait> TurnForPhoto(Transform target)
    {
        var run = swimming.TurnToken.Next();
        var from = Transform.Rotation;
        var to = swimming.ThreeQuarterRotationTo(target);
        animator.SetBool("TakingPhoto", true);
        float yaw = Transform.Angles.Y.Wrapped(360);
        if (target.Position.X >= Transform.Position.X ? yaw > 90 : yaw < 270)
            yield return Over(.2f, progress => Transform.Rotation = Blend.Lerp(from, to, progress));
        if (IsDragged || !run.IsNewest) yield break;
        Transform.Rotation = to;
        ObjectOfInterest = target.OrNull();
        TakePhoto();
    }

    // The first of a series shows the visitor, if there is one; the others are the two extra pictures.
    void TakePhoto()
    {
        string pose = $"PhotoPose{Chance.Range(1, 3)}";
        animator.SetTrigger(pose);
        ResetTrigger(pose, .2f);
        bool showsVisitor = photoSelection == 0 && Sea.ActiveAnimalChoice != SnapHappySeaController.AnimalChoice.Invalid;
        photoEffectSelection.photoChoice =
            showsVisitor ? (int)Sea.ActiveAnimalChoice : photoEffectSelection.numPhotos - (photoSelection < 2 ? 2 : 1);
        photoSelection = (photoSelection + 1) % PhotosInSeries;
        photoEffectSelection.DoDelyedPictureEffect(.1f);
        Restart(ref photoPhases, PhotoPhase());
    }

    IEnumerator<Wait> PhotoPhase()
    {
        do yield return Wait.Seconds(.5f);
        while (PhotoCheck() > 0);
        animator.SetBool("TakingPhoto", false);
        TurnTo(Camera.For(this).Transform);
    }

    IEnumerator<Wait> BigWhaleKnockBack(AdultWhaleCameo whale, PointerEvent pointer)
    {
        IsInteractable = false;
        touchEventData = null;
        IsDragged = false;
        animator.SetFloat("swimSpeed", 0);
        Startled();
        whale.KnockBack();
        if ((Transform.Position.X - whale.Transform.Position.X) * diverKnockBackDistance < 0) diverKnockBackDistance *= -1;
        base.DragEnd(pointer);
        yield return Wait.Seconds(.2f);
        animator.SetTrigger("KnockBack");
        var start = Transform.Position;
        yield return Over(1.1f, progress => Transform.Position = start.Add(x: diverKnockBackDistance * progress));
        swimming.SwimOnScreen();
        IsInteractable = true;
    }
}
