namespace Mobbi.WorldAnimals;

/// <summary>
/// Looks out of its hole, comes half out, and then all the way to eat. A tap sends it back; it comes again from the next hole, and
/// sometimes it is another one.
/// </summary>
public sealed class Rabbit : Animal
{
    const float HopTime = .3f;
    const float HopHeight = .5f;

    Coroutine? behaviour;
    SquirrelPath activePath = null!;
    int pathPointer;
    int switchTextureCounter;

    public SoundClip jumpClip = null!;
    public SoundClip munchClip = null!;
    public SoundClip sniffClip = null!;

    /// <summary>One for each hole, of four points: in it, looking out, half out, and outside.</summary>
    public SquirrelPath[] paths = [];

    /// <summary>Its coats.</summary>
    public Colour[] textures = [];

    public State CurrentState { get; private set; }

    public enum State { Hidden, Peeking, HalfExposed, FullyExposed }

    public void ChangeState(State targetState)
    {
        if (targetState != CurrentState) Restart(ref behaviour, HopTo(targetState));
    }

    public void SwitchTexture() => Object.Recolour(textures[++switchTextureCounter % textures.Length]);

    public void ResetZoomCamera() => CameraEffects.Instance.OrNull()?.ResetCamera();

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (isInAir) return;
        ChangeState(State.Hidden);
        ResetZoomCamera();
    }

    public override void OnBeginDrag(PointerEvent eventData) => OnTap(eventData);

    public override void EarFlick() { }

    protected override void SetInAirAnimationState() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        activePath = paths[0];
        Restart(ref behaviour, Hide());
    }

    IEnumerator<Wait> Hide()
    {
        activePath = paths[++pathPointer % paths.Length];
        var hole = activePath.wayPoints[0];
        Transform.SetPose(hole.Position, hole.Rotation);
        if (Chance.Happens(.5f)) SwitchTexture();
        yield return Wait.Seconds(.1f);
        ChangeState(State.Peeking);
    }

    IEnumerator<Wait> Peek()
    {
        Sniff();
        yield return Wait.Seconds(Chance.Range(6, 10f));
        ChangeState(State.HalfExposed);
    }

    IEnumerator<Wait> ComeHalfOut()
    {
        Sniff();
        yield return Wait.Seconds(Chance.Range(3, 6f));
        Eat();
        yield return Wait.Seconds(Chance.Range(3, 5f));
        ChangeState(State.FullyExposed);
    }

    IEnumerator<Wait> EatOutside()
    {
        Sniff();
        yield return Wait.Seconds(4);
        while (true)
        {
            Eat();
            yield return Wait.Seconds(Chance.Range(4, 8f));
        }
    }

    IEnumerator<Wait> HopTo(State target)
    {
        int from = (int)CurrentState;
        CurrentState = target;
        // It does not always find its own hole.
        if (target == State.Hidden && from > (int)State.Peeking) activePath = Chance.Pick(paths);
        IsInAir = true;
        for (int next = target == State.Hidden ? from - 1 : (int)target; ; next--)
        {
            Vector3 start = Transform.Position;
            Vector3 end = activePath.wayPoints[next].Position;
            if (start.GroundDistanceTo(end) > .1f) Transform.Rotation = Angle.LookRotation((end - start) with { Y = 0 });
            ResetNeckRotations();
            animator.SetTrigger("Jump");
            PlayOnce(jumpClip);
            yield return Over(HopTime, progress => Transform.Position = Curves.Throw(start, end, HopHeight, progress));
            if (next == 0 || target != State.Hidden) break;
        }
        IsInAir = false;
        Restart(ref behaviour, target switch
        {
            State.Hidden => Hide(),
            State.Peeking => Peek(),
            State.HalfExposed => ComeHalfOut(),
            _ => EatOutside(),
        });
    }

    void Sniff()
    {
        if (Camera.Main is { } child) SetTemporaryObjectOfInterest(child.Transform, 3, true);
        PlayOnce(sniffClip);
    }

    void Eat()
    {
        animator.SetTrigger("Eat");
        PlayOnce(munchClip);
    }
}
