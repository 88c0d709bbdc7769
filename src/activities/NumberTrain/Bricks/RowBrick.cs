namespace Mobbi.NumberTrain;

/// <summary>
/// One of a row of bricks before the train. It is carried by a finger, hops home from anywhere, and on the spot to be noticed.
/// </summary>
public abstract class RowBrick : Component, IBrickForFitWoman, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Seconds for each unit that it flies.</summary>
    const float SecondsPerUnit = .1f;

    /// <summary>Seconds of a hop on the spot.</summary>
    const float HopOnSpotSeconds = 1;

    public BaseSnapPeg SnapPegForHuman { get; set; } = null!;

    public BrickRowStation station = null!;

    public SoundSource aSource = null!;

    public SoundClip clickClip = null!;
    public SoundClip unclickClip = null!;
    public SoundClip landClip = null!;
    public SoundClip promptClip = null!;

    /// <summary>How high it is over a hop on the spot, from 0 to 1, and the height in units.</summary>
    public KeyCurve skipCurve = new((0, 0), (.12f, -.08f), (.3f, 1), (.48f, 0), (.64f, .35f), (.8f, 0), (1, 0));

    public float skipHeight = .5f;

    /// <summary>The finger that has it.</summary>
    protected PointerEvent? touchEventData;

    Coroutine? flight;

    public Vector3 InitPos { get; set; }

    /// <summary>How it lies in the row.</summary>
    public Quaternion InitialRotation { get; set; } = Quaternion.Identity;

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

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (IsInteractedWith || !Interactable) return;
        touchEventData = pointer;
        StopSnapBackCoroutine();
        station.RecordTouch();
        HandleTaken(pointer);
    }

    public virtual void OnDragBegin(PointerEvent pointer) { }

    public virtual void OnDrag(PointerEvent pointer) { }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        HandleLetGo(pointer);
        touchEventData = null;
        station.RecordTouch();
    }

    /// <summary>Lets go as if the finger had been lifted.</summary>
    public void ForcePointerUp()
    {
        if (touchEventData is { } pointer) OnPointerUp(pointer);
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
        Over(ref flight, HopOnSpotSeconds, progress =>
        {
            Transform.LocalPosition = home.Add(y: skipHeight * skipCurve.Evaluate(progress));
            station.RecordTouch();
        });
    }

    public void DoPrompt()
    {
        Skip();
        aSource.PlayOneShot(promptClip);
    }

    protected abstract void HandleTaken(PointerEvent pointer);

    protected abstract void HandleLetGo(PointerEvent pointer);

    /// <summary>How high a bow it takes to a goal: none straight down, and the more the higher that is.</summary>
    protected float ArcHeightTo(Vector3 target, float max)
    {
        var offset = target - Transform.Position;
        float rise = MathF.CopySign(Angle.Between(Vector3.UnitZ, offset), offset.Y);
        return max * Math.Clamp((rise + 90) / 135, 0, 1);
    }

    /// <summary>Begins a flight of another kind, in place of any.</summary>
    protected void Fly(IEnumerator<Wait> steps) => Restart(ref flight, steps);

    // In a low bow if it was held high, in a high one along the ground, and with one bounce.
    IEnumerator<Wait> FlyHome()
    {
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        float way = Vector3.Distance(start, InitPos);
        var below = new Vector3((start.X + InitPos.X) / 2, 0, (start.Z + InitPos.Z) / 2);
        float height = way * Math.Clamp((Angle.Between(start - below, InitPos - below) - 90) / 90, 0, 1) * .5f;
        yield return Over((way + height) * SecondsPerUnit, progress =>
        {
            Transform.SetPose(Curves.Throw(start, InitPos, height, progress), Blend.Lerp(rotation, InitialRotation, progress));
            station.RecordTouch();
        });
        aSource.PlayOneShot(landClip);
        yield return Over((height + MathF.Max(start.Y, 0)) * SecondsPerUnit, progress =>
        {
            Transform.Position = InitPos.Add(y: height / 4 * Curves.Arc(progress));
            station.RecordTouch();
        });
    }
}
