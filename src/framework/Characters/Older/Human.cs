namespace Mobbi;

/// <summary>
/// A person of the older kind: an animal that sits on seats and rides other animals, waves, has a printed face, and turns to the viewer
/// when it has been put down.
/// </summary>
public partial class Human : Animal
{
    /// <summary>Seconds that it looks at whom it waves at.</summary>
    const float WaveTime = 3;

    const float StaggerTime = .3f;

    protected static readonly int sitAnimatorStateHash = Animator.Hash("Sit");
    protected static readonly int waveAnimatorStateHash = Animator.Hash("Wave");
    protected static readonly int fartAnimatorStateHash = Animator.Hash("Fart");
    protected static readonly int isSittingBoolHash = Animator.Hash("isSitting");
    protected static readonly int rodeoSpeedHash = Animator.Hash("rodeoSpeed");

    /// <summary>Heard when it waves, and when it has landed.⧉2</summary>
    public SoundClip? hiClip;
    public SoundClip? buttDropClip;

    /// <summary>Turns to the viewer when it has been put down.</summary>
    public bool autoTurnToCamera = true;

    /// <summary>Seconds until it does.</summary>
    public float turnToCamDelay = 1;

    /// <summary>The animal that it rides.</summary>
    protected Animal? mountedAnimal;

    protected float rodeoSpeed;

    /// <summary>Ends the last <see cref="WaitForIdleCoroutine"/>, whoever runs that.</summary>
    protected readonly RunToken waits = new();

    protected Coroutine? turnToCamera;

    /// <summary>Goes along with the peg, and with the animal if there is one.</summary>
    public void MountAnimal(Animal? animal, BaseSnapPeg peg)
    {
        Transform.Parent = peg.Transform;
        if (animal.IsAlive())
        {
            animal.MountedHuman = this;
            mountedAnimal = animal;
        }
        SetRodeoSpeed(0);
    }

    public void UnMountAnimal(Animal? animal)
    {
        Transform.Parent = null;
        if (animal.IsAlive())
        {
            animal.MountedHuman = null;
            mountedAnimal = null;
        }
        SetRodeoSpeed(0);
    }

    public virtual void SetSitPoseActive(bool isSitting) => animator?.SetBool(isSittingBoolHash, isSitting);

    /// <summary>How fast the animal walks that it rides.</summary>
    public virtual void SetRodeoSpeed(float mountedAnimalWalkSpeed)
    {
        rodeoSpeed = mountedAnimalWalkSpeed;
        animator?.SetFloat(rodeoSpeedHash, mountedAnimalWalkSpeed);
    }

    public bool IsSitting() => animator?.IsInState(sitAnimatorStateHash) == true;

    public bool IsWaving() => animator?.IsInState(waveAnimatorStateHash) == true;

    public bool IsFarting() => animator?.IsInState(fartAnimatorStateHash) == true;

    /// <summary>A rider looks around when its animal does.</summary>
    public override bool CanLookAround() => mountedAnimal.IsAlive() ? !mountedAnimal.IsDragged && mountedAnimal.CanLookAround()
        : (isDragged ? isInAir : IsIdle()) || IsSitting() || IsWaving() || IsFarting();

    public virtual void WaveAt(Transform waveTarget)
    {
        SetTemporaryObjectOfInterest(waveTarget, WaveTime, true);
        animator?.SetTrigger(waveAnimatorStateHash);
        ResetTrigger(waveAnimatorStateHash, .2f);
        PlayOnce(hiClip);
    }

    public virtual void Bump() => Bump(.5f);

    /// <summary>Something has hit it: it staggers back so many units.</summary>
    public virtual void Bump(float distance)
    {
        animator?.SetTrigger(landHash);
        HandleLandAudio();
        var start = Transform.Position;
        var end = Transform.Position - Transform.Forward * distance;
        Over(StaggerTime, progress => Transform.Position = Vector3.Lerp(start, end, progress) with { Y = Transform.Position.Y },
            asLongAs: () => !isDragged && Seat is null);
    }

    public virtual void TurnToCamera()
    {
        if (Camera.Main is { } camera) TurnTo(camera.Transform);
    }

    /// <summary>With a little hop, and not quite all the way, which looks friendlier.</summary>
    public virtual void TurnTo(Transform targetTransform)
    {
        if (IsTurnedAwayFrom(targetTransform.Position, turnStyle)) Run(FaceTarget(targetTransform.Position, turnStyle, null));
    }

    /// <inheritdoc cref="TurnTo(Transform)"/>
    /// <param name="callback">Called when it is turned, also if it was so already, but not if it walks off or is picked up first.</param>
    public virtual void TurnTo(Transform targetTransform, Action? callback)
    {
        if (IsTurnedAwayFrom(targetTransform.Position, turnStyle)) Run(FaceTarget(targetTransform.Position, turnStyle, callback));
        else callback?.Invoke();
    }

    /// <summary>For others to run: calls back as soon as it stands. A newer one of these or a finger ends it without a word.</summary>
    public IEnumerator<Wait> WaitForIdleCoroutine(Action? callback)
    {
        var run = waits.Next();
        while (!IsIdle())
        {
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        callback?.Invoke();
    }

    public override void Land()
    {
        base.Land();
        PlayOnce(buttDropClip);
        if (autoTurnToCamera && !IsBusy && !Motions.IsUnderWay) Run(WaitForIdleCoroutine(TurnToCamera));
    }

    /// <summary>A drag that was hardly one counts as a tap too.</summary>
    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!isInAir && Seat is null && autoTurnToCamera) TurnToCameraLater();
        if (IsClumsyTap(eventData)) OnTap(eventData);
    }

    /// <summary>Put down on the floor, it keeps its heading.</summary>
    public override Quaternion GetDragRotation(Vector3 dragVelocity) => Angle.LookRotation(Transform.Forward with { Y = 0 });

    /// <summary>Stands up or gets off, as a peg asks for that is left.</summary>
    internal void GetUpFrom(BaseSnapPeg peg)
    {
        if (peg.IsSitPegForHuman) SetSitPoseActive(false);
        if (peg.IsMountPegForHuman && Transform.Parent == peg.Transform) UnMountAnimal(peg.GetAbove<Animal>());
    }

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        waits.Cancel();
        turnToCamera?.Stop();
    }

    void TurnToCameraLater() => After(ref turnToCamera, turnToCamDelay, () =>
    {
        if (!IsBusy && !Motions.IsUnderWay && IsIdle() && !isInAir && Seat is null && !isDragged) TurnToCamera();
    });
}
