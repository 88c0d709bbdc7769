namespace Mobbi.WorldAnimals;

/// <summary>
/// Rabbit that comes out of its burrow in stages and then eats outside. A tap makes it hide. Afterwards, it comes out of another burrow,
/// sometimes in a different colour.
/// </summary>
public sealed class Rabbit : Animal
{
    const float HopTime = .3f;
    const float HopHeight = .5f;

    public SoundClip jumpClip = null!;
    public SoundClip munchClip = null!;
    public SoundClip sniffClip = null!;

    /// <summary>Paths out of the rabbit's burrows. Each path has four points: inside, peeking, half outside, and outside.</summary>
    public SquirrelPath[] paths = [];

    /// <summary>Possible fur colours of the rabbit.</summary>
    public Colour[] textures = [];

    Coroutine? behaviour;
    SquirrelPath activePath = null!;
    int pathIndex;
    int colourIndex;

    public State CurrentState { get; private set; }

    public enum State { Hidden, Peeking, HalfExposed, FullyExposed }

    protected override void OnStarted()
    {
        base.OnStarted();
        activePath = paths[0];
        Restart(ref behaviour, MoveToNextHole());
    }

    IEnumerator<Wait> MoveToNextHole()
    {
        pathIndex++;
        activePath = paths[pathIndex % paths.Length];
        var hole = activePath.wayPoints[0];
        Transform.SetPose(hole.Position, hole.Rotation);
        if (GameRandom.Happens(.5f)) SwitchTexture();
        yield return Wait.Seconds(.1f);
        ChangeState(State.Peeking);
    }

    public void ChangeState(State targetState)
    {
        if (targetState != CurrentState) Restart(ref behaviour, HopTo(targetState));
    }

    IEnumerator<Wait> HopTo(State target)
    {
        int previousIndex = GetPointIndex(CurrentState);
        CurrentState = target;
        bool isHiding = target == State.Hidden;
        // A rabbit that was already outside may hide in a different burrow.
        if (isHiding && previousIndex > GetPointIndex(State.Peeking)) activePath = GameRandom.Pick(paths);
        // A hiding rabbit hops back through all waypoints, because the direct way would lead through the ground.
        var route = isHiding ? Enumerable.Range(0, previousIndex).Reverse() : [GetPointIndex(target)];
        IsInAir = true;
        foreach (int point in route) yield return HopToPoint(point);
        IsInAir = false;
        Restart(ref behaviour, GetBehaviour(target));
    }

    IEnumerator<Wait> GetBehaviour(State state) => state switch
    {
        State.Hidden => MoveToNextHole(),
        State.Peeking => PeekOut(),
        State.HalfExposed => ShowHalfExposed(),
        _ => EatOutside(),
    };

    /// <summary>Returns the index of the path point for a state. Each path has one point for each state.</summary>
    static int GetPointIndex(State state) => (int)state;

    /// <summary>Makes the rabbit hop to a point of its current path.</summary>
    /// <param name="index">Index of the point on the path.</param>
    Wait HopToPoint(int index)
    {
        Vector3 start = Transform.Position;
        Vector3 end = activePath.wayPoints[index].Position;
        if (start.GroundDistanceTo(end) > .1f) Transform.Rotation = Angle.LookRotation((end - start) with { Y = 0 });
        ResetNeckRotations();
        animator.SetTrigger("Jump");
        PlayOnce(jumpClip);
        return Over(HopTime, progress => Transform.Position = Curves.GetThrowPosition(start, end, HopHeight, progress));
    }

    IEnumerator<Wait> PeekOut()
    {
        SniffAtViewer();
        yield return Wait.Seconds(GameRandom.Range(6, 10f));
        ChangeState(State.HalfExposed);
    }

    IEnumerator<Wait> ShowHalfExposed()
    {
        SniffAtViewer();
        yield return Wait.Seconds(GameRandom.Range(3, 6f));
        Eat();
        yield return Wait.Seconds(GameRandom.Range(3, 5f));
        ChangeState(State.FullyExposed);
    }

    IEnumerator<Wait> EatOutside()
    {
        SniffAtViewer();
        yield return Wait.Seconds(4);
        while (true)
        {
            Eat();
            yield return Wait.Seconds(GameRandom.Range(4, 8f));
        }
    }

    void SniffAtViewer()
    {
        if (Camera.Main is { } camera) SetTemporaryObjectOfInterest(camera.Transform, timeOut: 3, overrideCurrent: true);
        PlayOnce(sniffClip);
    }

    void Eat()
    {
        animator.SetTrigger("Eat");
        PlayOnce(munchClip);
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (isInAir) return;
        ChangeState(State.Hidden);
        ResetZoomCamera();
    }

    public override void OnBeginDrag(PointerEvent eventData) => OnTap(eventData);

    /// <summary>Changes the rabbit's fur to the next colour in <see cref="textures"/>.</summary>
    public void SwitchTexture()
    {
        colourIndex++;
        Object.Recolour(textures[colourIndex % textures.Length]);
    }

    public void ResetZoomCamera() => CameraEffects.Instance.AliveOrNull()?.ResetCamera();

    public override void EarFlick() { }

    protected override void SetInAirAnimationState() { }
}
