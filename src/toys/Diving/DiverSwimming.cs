using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>How a diver swims: he bobs, follows a finger, drifts on when he is let go, and finds his way back into the picture.</summary>
public sealed class DiverSwimming : Component
{
    const float FastDragSpeed = .5f;
    const float MaxDriftSpeed = 15;
    const float SwimSeconds = 5.5f;
    const float TurnSeconds = 1.5f;
    const float WaveInterval = 8.5f;

    public Transform[] swimPositions = [];
    public float maxHeight = -1;

    /// <summary>Degrees by which he leans into the way that he swims.</summary>
    public float dragAngleOffset = 40;

    /// <summary>Seconds between two sounds of bubbles: dragged fast, dragged slowly, and swimming by himself.⧉3</summary>
    public float fastBubbleTime = .14f;
    public float slowBubbleTime = 2;
    public float swimBubbleTime = .9f;

    public SoundClip waveClip = Sound.Clip("bubbles_short");
    public SoundClip idleSwimClip = Sound.Clip("bubbles_short");
    public SoundClip swimClip = Sound.Clip("bubbles_short");

    /// <summary>Whether something before him hides him: then too he looks for a better place.</summary>
    public Func<bool>? isCovered;

    readonly RunToken swimToken = new();
    Coroutine? bobbing;
    Human diver = null!;
    DisplacementTracker sampled;
    VelocityTracker hand = new(default);
    Quaternion dragRotation;
    Vector3 dragOffset;
    float bubbleTime;
    float snapRotVelocityDrag;

    /// <summary>Ends a turn.</summary>
    public RunToken TurnToken { get; } = new();

    /// <summary>On his way back into the picture.</summary>
    public bool IsSwimmingBack { get; private set; }

    /// <summary>The way that he was dragged in the last moment.</summary>
    public Vector3 Velocity => sampled.Displacement;

    Animator Animator => diver.animator!;

    /// <summary>
    /// Waves, begins to bob, and whenever he is left alone and <paramref name="mayWave"/> agrees he waves again, or comes back into the
    /// picture.
    /// </summary>
    public void Begin(Func<bool> mayWave)
    {
        WaveAtViewer();
        Animator.SetFloat("swimSpeed", 0);
        CallEvery(WaveInterval, () =>
        {
            if (diver.IsDragged || !mayWave() || !Animator.IsInState("Idle")) return;
            // A tap may have stopped him on his way back.
            if (SwimBackIfAway()) return;
            diver.aSource!.PlayOneShot(waveClip);
            WaveAtViewer();
        });
        Bob();
    }

    public void WaveAtViewer() => diver.WaveAt(Camera.For(this).Transform);

    public void Bob() => Restart(ref bobbing, Swimming.Bob(Transform, speed: .05f, reach: .07f, pause: .6f));

    /// <summary>Somebody has him: he neither swims nor bobs.</summary>
    public void Halt()
    {
        IsSwimmingBack = false;
        swimToken.Cancel();
        bobbing?.Stop();
    }

    public void BeginDrag(PointerEvent pointer, Plane plane)
    {
        // Something may have frightened him between the touch and the drag.
        Halt();
        dragRotation = Transform.Rotation;
        dragOffset = Transform.Position - pointer.PointOnPlane(plane);
        hand = new(Transform.Position);
        sampled = new(Transform.Position);
    }

    /// <summary>One frame of a drag.</summary>
    public void Follow(PointerEvent pointer, Plane plane)
    {
        var target = InWater(pointer.PointOnPlane(plane) + dragOffset);
        var offset = target - Transform.Position;
        hand.Update(target);
        bool isFast = MathF.Abs(hand.Velocity.X) > FastDragSpeed || MathF.Abs(hand.Velocity.Y) > FastDragSpeed;
        Animator.SetFloat("swimSpeed", isFast ? 1 : .5f);
        if (isFast && offset.Length() >= Numbers.Epsilon)
            dragRotation = Swimming.SideViewRotation(hand.Velocity.X >= 0 ? 1 : -1, Swimming.Pitch(offset) + dragAngleOffset);
        PlayBubbles(isFast ? swimClip : idleSwimClip, isFast ? fastBubbleTime : slowBubbleTime);
        Transform.Steer(dragRotation, ref snapRotVelocityDrag, .35f);
        Transform.Position = target;
        sampled.Follow(target);
    }

    /// <summary>The finger has let go.</summary>
    public void Release()
    {
        diver.TurnTo(Camera.For(this).Transform);
        if (!SwimBackIfAway() && Velocity != default) ReleaseDrift(Velocity);
    }

    /// <summary>False if he can be seen.</summary>
    public bool SwimBackIfAway()
    {
        if (Camera.For(this).IsInView(Transform.Position) && isCovered?.Invoke() != true) return false;
        if (!IsSwimmingBack) SwimOnScreen();
        return true;
    }

    public void ReleaseDrift(Vector3 velocity) => Run(Drift(velocity.Normalized() * MathF.Min(velocity.Length(), MaxDriftSpeed)));

    public void SwimOnScreen() => SwimToPosition(closePoint: true);

    public void SwimToPosition(bool closePoint) => Run(SwimTo(swimPositions.PickByDistance(Transform.Position, closePoint)));

    /// <summary>Half way between looking at a target and looking along the picture to its side.</summary>
    public Quaternion ThreeQuarterRotationTo(Transform target)
    {
        var offset = (target.Position - Transform.Position) with { Y = 0 };
        return Angle.LookRotation(new Vector3(offset.X >= 0 ? 1 : -1, 0, 0) + offset.Normalized());
    }

    public IEnumerator<Wait> TurnTo(Transform target, RunToken.RunOf run, Func<bool> looksAround)
    {
        Bob();
        var from = Transform.Rotation;
        var to = ThreeQuarterRotationTo(target);
        yield return Wait.Seconds(.25f);
        if (looksAround()) Animator.SetTrigger("LookAround");
        yield return Over(TurnSeconds, progress => Transform.Rotation = Blend.Lerp(from, to, progress), asLongAs: () => !diver.IsDragged
            && run.IsNewest);
        diver.ResetNeckRotations();
        if (!diver.IsDragged && run.IsNewest) Transform.Rotation = to;
    }

    protected override void OnCreated() => diver = this.Require<Human>();

    IEnumerator<Wait> Drift(Vector3 release)
    {
        for (float left = 1; left > 0; left -= .45f * Time.Delta)
        {
            Transform.Position = InWater(Transform.Position + release * (left * Time.Delta));
            yield return Wait.Frame;
        }
        if (!diver.IsDragged) SwimBackIfAway();
    }

    IEnumerator<Wait> SwimTo(Vector3 target)
    {
        var run = swimToken.Next();
        var start = Transform.Position;
        var lean = Angle.Euler(dragAngleOffset, 0, 0);
        var heading = Transform.Heading(target - start) * lean;
        IsSwimmingBack = true;
        yield return Over(SwimSeconds, progress =>
        {
            Animator.SetFloat("swimSpeed", 1);
            Transform.Steer(heading, ref snapRotVelocityDrag, 1.4f);
            Transform.Position = Vector3.Lerp(start, target, progress);
            PlayBubbles(swimClip, swimBubbleTime);
        }, asLongAs: () => run.IsNewest);
        if (run.IsNewest) IsSwimmingBack = false;
        Animator.SetFloat("swimSpeed", 0);
        diver.TurnTo(Camera.For(this).Transform);
    }

    Vector3 InWater(Vector3 position) => position with { Y = Math.Clamp(position.Y, diver.floorLevel, maxHeight) };

    void PlayBubbles(SoundClip bubbles, float every)
    {
        if (bubbleTime <= every)
        {
            bubbleTime += Time.Delta;
            return;
        }
        diver.aSource!.PlayOneShot(bubbles);
        bubbleTime = 0;
    }
}
