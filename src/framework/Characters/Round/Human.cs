namespace Mobbi;

/// <summary>
/// Person based on <see cref="AbstractCharacter"/> who sits on seats, rides animals, waves, and turns to the camera after a drag.
/// </summary>
public class Human : AbstractHuman
{
    /// <summary>Time for which the person looks at the target of a wave, in seconds.</summary>
    const float WaveTime = 3;

    const float StaggerTime = .3f;

    protected static readonly int sitAnimatorStateHash = Animator.Hash("Sit");
    protected static readonly int waveAnimatorStateHash = Animator.Hash("Wave");
    protected static readonly int fartAnimatorStateHash = Animator.Hash("Fart");
    protected static readonly int isSittingBoolHash = Animator.Hash("isSitting");
    protected static readonly int rodeoSpeedHash = Animator.Hash("rodeoSpeed");

    /// <summary>Greeting sound for when the person waves.</summary>
    public SoundClip? hiClip;

    /// <summary>Sound for when the person lands after a fall.</summary>
    public SoundClip? buttDropClip;

    /// <summary>Whether the person turns to the camera after a drag or a fall.</summary>
    public bool autoTurnToCamera = true;

    /// <summary>Delay between the end of a drag and turning to the camera, in seconds.</summary>
    public float turnToCamDelay = 1;

    /// <summary>Animal that the person is riding, or null.</summary>
    protected Animal? mountedAnimal;

    protected float rodeoSpeed;

    protected Coroutine? turnToCamera;

    // Generation counter for WaitForIdleCoroutine. A new call cancels the previous one, even if another component runs it.
    readonly GenerationCounter waitGeneration = new();

    bool IsUnoccupied => !IsBusy && !Motions.IsMoving;

    /// <summary>Seats the person on a peg by parenting them to it. If an animal is given, the person rides it.</summary>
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

    /// <summary>Sets the speed of the person's riding animation.</summary>
    /// <param name="mountedAnimalWalkSpeed">Walking speed of the animal, in units per second.</param>
    public virtual void SetRodeoSpeed(float mountedAnimalWalkSpeed)
    {
        rodeoSpeed = mountedAnimalWalkSpeed;
        animator?.SetFloat(rodeoSpeedHash, mountedAnimalWalkSpeed);
    }

    public virtual void SetSitPoseActive(bool isSitting) => animator?.SetBool(isSittingBoolHash, isSitting);

    internal override void GetUpFrom(BaseSnapPeg peg)
    {
        if (peg.IsSitPegForHuman) SetSitPoseActive(false);
        if (peg.IsMountPegForHuman && Transform.Parent == peg.Transform) UnMountAnimal(peg.GetInParents<Animal>());
    }

    public override void DragEnd(PointerEvent pointer)
    {
        if (!isInAir && Seat is null) TurnToCameraLater();
        base.DragEnd(pointer);
    }

    /// <summary>Returns the person's current rotation without any tilt.</summary>
    public override Quaternion GetDragRotation(Vector3 dragVelocity) => Angle.LookRotation(Transform.Forward with { Y = 0 });

    void TurnToCameraLater() => After(ref turnToCamera, turnToCamDelay, () =>
    {
        bool isOnFloor = !isInAir && Seat is null && !isDragged;
        if (autoTurnToCamera && IsUnoccupied && IsIdle() && isOnFloor) TurnToCamera();
    });

    public override void Land()
    {
        base.Land();
        PlayOnce(buttDropClip);
        if (autoTurnToCamera && IsUnoccupied) RunCoroutine(WaitForIdleCoroutine(TurnToCamera));
    }

    /// <summary>
    /// Coroutine that waits until the person is idle, then invokes <paramref name="callback"/>. A newer call or a drag cancels it without
    /// invoking the callback.
    /// </summary>
    public IEnumerator<Wait> WaitForIdleCoroutine(Action? callback)
    {
        var thisWait = waitGeneration.StartNew();
        while (!IsIdle())
        {
            yield return Wait.NextFrame;
            if (!thisWait.IsCurrent) yield break;
        }
        callback?.Invoke();
    }

    public virtual void TurnToCamera()
    {
        if (Camera.Main is { } camera) TurnTo(camera.Transform);
    }

    /// <summary>
    /// Turns the person towards a target in a three-quarter view, with a small hop. Does nothing if the person already roughly faces it.
    /// </summary>
    public virtual void TurnTo(Transform targetTransform) => FaceTarget(targetTransform.Position, onComplete: null);

    /// <summary>Turns the person towards a target in a three-quarter view, with a small hop.</summary>
    /// <param name="callback">Called when the turn is complete, or immediately if none is needed. Not called if the person walks off or is
    /// picked up first.</param>
    public virtual void TurnTo(Transform targetTransform, Action? callback) => FaceTarget(targetTransform.Position, callback);

    // Unlike CharacterMotions.TurnTo, does not replace the person's current motion.
    void FaceTarget(Vector3 target, Action? onComplete)
    {
        if (Turning.IsNeededFor(target, turnStyle)) RunCoroutine(Turning.FaceTarget(target, turnStyle, onComplete));
        else onComplete?.Invoke();
    }

    public virtual void WaveAt(Transform waveTarget)
    {
        SetTemporaryObjectOfInterest(waveTarget, WaveTime, overrideCurrent: true);
        SetTriggerBriefly(waveAnimatorStateHash, resetAfter: .2f);
        PlayOnce(hiClip);
    }

    public virtual void Bump() => Bump(distance: .5f);

    /// <summary>Makes the person stagger backwards, as if they had bumped into something.</summary>
    /// <param name="distance">Distance in units.</param>
    public virtual void Bump(float distance)
    {
        animator?.SetTrigger(landHash);
        HandleLandAudio();
        var start = Transform.Position;
        var end = start - Transform.Forward * distance;
        Over(StaggerTime, progress => Transform.Position = Vector3.Lerp(start, end, progress) with { Y = Transform.Position.Y },
            asLongAs: () => !isDragged && Seat is null);
    }

    public bool IsSitting() => animator?.IsInState(sitAnimatorStateHash) == true;

    public bool IsWaving() => animator?.IsInState(waveAnimatorStateHash) == true;

    public bool IsFarting() => animator?.IsInState(fartAnimatorStateHash) == true;

    /// <summary>Whether the person can look around right now. While the person is riding, the animal decides.</summary>
    public override bool CanLookAround()
    {
        if (mountedAnimal.IsAlive()) return !mountedAnimal.IsDragged && mountedAnimal.CanLookAround();
        return base.CanLookAround() || IsSitting() || IsWaving() || IsFarting();
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        waitGeneration.Cancel();
        turnToCamera?.Stop();
    }
}
