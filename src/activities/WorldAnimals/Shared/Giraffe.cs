namespace Mobbi.WorldAnimals;

/// <summary>
/// Somebody with a long neck: a giraffe, or a deer. It swishes its tail, leaps aside when something frightens it, and kisses its own kind.
/// </summary>
public class Giraffe : Animal
{
    /// <summary>Nearer to an edge than this share of the picture's height, it leaps inward.</summary>
    const float ScreenMargin = .3f;

    /// <summary>Seconds for which the eyes stay shut.</summary>
    const float KissTime = 1;

    Coroutine? kissing;

    /// <summary>What it looks at while it kisses, and where its mouth is.⧉2</summary>
    public Transform? kissFocusTransform;

    public Transform? mouthTransform;

    /// <summary>Of a leap: seconds for the crouch and in the air, and its length and height.⧉4</summary>
    public float springTime = .2f;

    public float jumpAirTime = .55f;
    public float jumpDistance = 1.5f;
    public float jumpHeight = .6f;

    public SoundClip? jumpAudioClip;
    public KissingActivityController? kissActivityController;

    public bool IsKissing { get; private set; }

    protected bool IsJumping { get; private set; }

    /// <summary>It stands on its own feet and has nothing else to do.</summary>
    bool IsFree => !isInAir && !isDragged && !IsJumping && SnapPeg is null && !IsKissing;

    public void SwishTail() => animator.SetTrigger("TailSwish");

    public override void FreakOut(Transform freakSourceTransform) => Jump(jumpDistance, jumpAirTime);

    public void Jump(float distance, float airTime)
    {
        if (!IsFree) return;
        StopWalking();
        ResetZoomCamera();
        Run(Leap(distance, airTime));
    }

    public void GiraffeKiss() => Restart(ref kissing, Kiss());

    public override void ToIdle()
    {
        base.ToIdle();
        EndKiss();
        ResetZoomCamera();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        EndKiss();
        ResetZoomCamera();
        LookAround();
    }

    public void ResetZoomCamera() => CameraEffects.Instance.OrNull()?.ResetCamera();

    protected override void OnStarted()
    {
        base.OnStarted();
        Run(TailSwishing.SwishAtIntervals(SwishTail));
        FlickEarsOccasionally();
    }

    // Whatever ends a kiss early, it can leap and kiss again.
    void EndKiss()
    {
        kissing?.Stop();
        if (!IsKissing) return;
        IsKissing = false;
        OpenEyes();
    }

    IEnumerator<Wait> Leap(float distance, float airTime)
    {
        IsJumping = true;
        try
        {
            Trigger("Jump", .21f);
            yield return Over(springTime, _ => ResetNeckRotations());
            // Counted in its own picture, which may be sliding over the screen.
            var camera = Camera.For(this);
            float width = camera.Aspect;
            float x = camera.ToViewport(Transform.Position).X * width;
            float side = x < ScreenMargin ? 1 : x > width - ScreenMargin ? -1 : Transform.Forward.X >= 0 ? 1 : -1;
            Transform.Rotation = SideRotation(side);
            PlayOnce(jumpAudioClip);
            Vector3 start = Transform.Position;
            Vector3 end = start.Add(x: side * distance);
            yield return Over(airTime, progress =>
            {
                ResetNeckRotations();
                Transform.Position = Curves.Throw(start, end, jumpHeight, progress);
            }, asLongAs: () => !isDragged);
        }
        finally
        {
            IsJumping = false;
        }
    }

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
}
