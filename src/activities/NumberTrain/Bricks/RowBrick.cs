namespace Mobbi.NumberTrain;

/// <summary>
/// One of a row of bricks before the train. It is carried by a finger, hops home from anywhere, and on the spot to be noticed.
/// </summary>
public abstract class RowBrick : Component, IBrickForFitWoman, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Seconds for each unit that it flies.</summary>
    const float Each = .1f;

    /// <summary>Seconds of a hop on the spot.</summary>
    const float SkipTime = 1;

    public BaseSnapPeg SnapPegForHuman { get; set; } = null!;

    public BrickRowStation station = null!;

    public SoundSource aSource = null!;

    public SoundClip clickClip = null!, unclickClip = null!, landClip = null!, promptClip = null!;

    /// <summary>How high it is over a hop on the spot, from 0 to 1, and the height in units.</summary>
    public KeyCurve skipCurve = new((0, 0), (.12f, -.08f), (.3f, 1), (.48f, 0), (.64f, .35f), (.8f, 0), (1, 0));

    public float skipHeight = .5f;

    /// <summary>The finger that has it.</summary>
    protected PointerEvent? touchEventData;

    Coroutine? flight;

    public Vector3 InitPos { get; set; }

    /// <summary>How it lies in the row.</summary>
    public Quaternion InitRotation { get; set; } = Quaternion.Identity;

    public bool IsInteractedWith => touchEventData is { IsDown: true };

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            touchEventData = null;
        }
    } = true;

    bool IDragListener.CanBeDragged => Interactable;

    protected static Train Train => Train.Instance;

    public virtual void OnPointerDown(PointerEvent finger)
    {
        if (IsInteractedWith || !Interactable) return;
        touchEventData = finger;
        StopSnapBackCoroutine();
        station.NoteTouch();
        HandleTaken(finger);
    }

    public virtual void OnDragBegin(PointerEvent finger) { }

    public virtual void OnDrag(PointerEvent finger) { }

    public void OnPointerUp(PointerEvent finger)
    {
        if (finger != touchEventData) return;
        HandleLetGo(finger);
        touchEventData = null;
        station.NoteTouch();
    }

    /// <summary>Lets go as if the finger had been lifted.</summary>
    public void ForcePointerUp()
    {
        if (touchEventData is { } finger) OnPointerUp(finger);
    }

    public virtual void SnapBack()
    {
        Interactable = true;
        Transform.Parent = null;
        Transform.LocalScale = Vector3.One;
        Restart(ref flight, FlyHome());
    }

    public void StopSnapBackCoroutine() => flight?.Stop();

    public void Skip()
    {
        var home = Transform.LocalPosition with { Y = 0 };
        if (Transform.Parent is null) home.Y = InitPos.Y;
        Over(ref flight, SkipTime, share =>
        {
            Transform.LocalPosition = home.Add(y: skipHeight * skipCurve.At(share));
            station.NoteTouch();
        });
    }

    public void DoPrompt()
    {
        Skip();
        aSource.PlayOneShot(promptClip);
    }

    protected abstract void HandleTaken(PointerEvent finger);

    protected abstract void HandleLetGo(PointerEvent finger);

    /// <summary>How high a bow it takes to a goal: none straight down, and the more the higher that is.</summary>
    protected float BowTo(Vector3 goal, float highest)
    {
        var way = goal - Transform.Position;
        float rise = MathF.CopySign(Angle.Between(Vector3.UnitZ, way), way.Y);
        return highest * Math.Clamp((rise + 90) / 135, 0, 1);
    }

    /// <summary>Begins a flight of another kind, in place of any.</summary>
    protected void Fly(IEnumerator<Wait> steps) => Restart(ref flight, steps);

    // In a low bow if it was held high, in a high one along the ground, and with one bounce.
    IEnumerator<Wait> FlyHome()
    {
        var (start, turned) = (Transform.Position, Transform.Rotation);
        float way = Vector3.Distance(start, InitPos);
        var below = new Vector3((start.X + InitPos.X) / 2, 0, (start.Z + InitPos.Z) / 2);
        float height = way * Math.Clamp((Angle.Between(start - below, InitPos - below) - 90) / 90, 0, 1) * .5f;
        yield return Over((way + height) * Each, share =>
        {
            Transform.SetPose(Curves.Throw(start, InitPos, height, share), Blend.Lerp(turned, InitRotation, share));
            station.NoteTouch();
        });
        aSource.PlayOneShot(landClip);
        yield return Over((height + MathF.Max(start.Y, 0)) * Each, share =>
        {
            Transform.Position = InitPos.Add(y: height / 4 * Curves.Arc(share));
            station.NoteTouch();
        });
    }
}
