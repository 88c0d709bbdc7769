namespace Mobbi.WorldAnimals;

/// <summary>Base class for giraffes and deer, which swish their tails, jump aside when frightened, and can kiss each other.</summary>
public class Giraffe : Animal
{
    /// <summary>
    /// Width of the margins at the left and right edges of the view, as a fraction of the view's height. Within a margin, the animal jumps
    /// towards the middle.
    /// </summary>
    const float ScreenMargin = .3f;

    /// <summary>Time that the animal keeps its eyes closed during a kiss, in seconds.</summary>
    const float KissTime = 1;

    /// <summary>Look-at target of the animal during a kiss, or null.</summary>
    public Transform? kissFocusTransform;

    /// <summary>Position of the animal's mouth. Null for animals that do not kiss.</summary>
    public Transform? mouthTransform;

    /// <summary>Crouch time before a jump, in seconds.</summary>
    public float springTime = .2f;

    /// <summary>Airborne time of a jump, in seconds.</summary>
    public float jumpAirTime = .55f;

    /// <summary>Length of the animal's jump, in units.</summary>
    public float jumpDistance = 1.5f;

    /// <summary>Height of the animal's jump, in units.</summary>
    public float jumpHeight = .6f;

    public SoundClip? jumpAudioClip;
    public KissingActivityController? kissActivityController;

    Coroutine? kissing;

    public bool IsKissing { get; private set; }

    protected bool IsJumping { get; private set; }

    protected bool CanJump => !isInAir && !isDragged && !IsJumping && SnapPeg is null && !IsKissing;

    protected override void OnStarted()
    {
        base.OnStarted();
        RunCoroutine(TailAnimation.SwishPeriodically(SwishTail));
        FlickEarsOccasionally();
    }

    /// <summary>Makes the animal jump sideways. No effect while the animal is busy.</summary>
    /// <param name="distance">Length of the jump, in units.</param>
    /// <param name="airTime">Airborne time, in seconds.</param>
    public void Jump(float distance, float airTime)
    {
        if (!CanJump) return;
        StopWalking();
        ResetZoomCamera();
        RunCoroutine(JumpForward(distance, airTime));
    }

    IEnumerator<Wait> JumpForward(float distance, float airTime)
    {
        IsJumping = true;
        try
        {
            SetTriggerBriefly("Jump", resetAfter: .21f);
            yield return Over(springTime, _ => ResetNeckRotations());
            float side = JumpDirection();
            Transform.Rotation = GetSideRotation(side);
            PlayOnce(jumpAudioClip);
            Vector3 start = Transform.Position;
            Vector3 end = start.Add(x: side * distance);
            yield return Over(airTime, progress =>
            {
                ResetNeckRotations();
                Transform.Position = Curves.GetThrowPosition(start, end, jumpHeight, progress);
            }, asLongAs: () => !isDragged);
        }
        finally
        {
            IsJumping = false;
        }
    }

    /// <summary>
    /// Returns the direction of the next jump: 1 for right, -1 for left. The animal jumps forwards, unless it would leave the view.
    /// </summary>
    float JumpDirection()
    {
        // Uses the camera of the animal's own sub-scene, because the sub-scene may be moving across the screen.
        var camera = Camera.GetCameraOf(this);
        float viewWidth = camera.Aspect;
        float x = camera.ToViewport(Transform.Position).X * viewWidth;
        if (x < ScreenMargin) return 1;
        if (x > viewWidth - ScreenMargin) return -1;
        return Transform.Forward.X >= 0 ? 1 : -1;
    }

    public void GiraffeKiss() => Restart(ref kissing, Kiss());

    IEnumerator<Wait> Kiss()
    {
        IsKissing = true;
        ObjectOfInterest = kissFocusTransform;
        animator.SetTrigger("Kiss");
        yield return Wait.Seconds(1);
        CloseEyes();
        kissActivityController?.DoKissHeartAnimation();
        yield return Wait.Seconds(KissTime);
        OpenEyes();
        LookAround();
        IsKissing = false;
    }

    // Resets the animal after a kiss, even if the kiss was interrupted.
    void EndKiss()
    {
        kissing?.Stop();
        if (!IsKissing) return;
        IsKissing = false;
        OpenEyes();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        EndKiss();
        ResetZoomCamera();
        LookAround();
    }

    public override void ToIdle()
    {
        base.ToIdle();
        EndKiss();
        ResetZoomCamera();
    }

    public override void FreakOut(Transform freakSourceTransform) => Jump(jumpDistance, jumpAirTime);

    public void ResetZoomCamera() => CameraEffects.Instance.AliveOrNull()?.ResetCamera();

    public void SwishTail() => animator.SetTrigger("TailSwish");
}
