using static Mobbi.Farm.GM_Controller;

namespace Mobbi.Farm;

/// <summary>
/// Brings one food on each trip. It drives in from the left and unloads; then it backs out again, or drives through to the right and
/// comes round.
/// </summary>
public sealed class FarmTractor : Component, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    const float FloorLevel = -.045f;

    // Seconds from one side of the stage to the other.
    const float CrossingTime = 7;

    public List<BaseSnapPeg> bucketPegs = [];
    public BaseSnapPeg driverPeg = null!;

    /// <summary>Where the farmer stands to jump into the seat.</summary>
    public Transform jumpInMark = null!;
    public Transform unloadMark = null!, offStageLeftMark = null!, offStageRightMark = null!;
    public FarmTractorAnimEvents AnimEventHandler = null!;
    public Animator animator = null!;
    public ParticleSystem exhaust = null!;

    Coroutine? drive, engineSound;
    AbstractCharacter? lockedDriver;
    float lastX;
    bool isDraggable, isLeaving;

    public event Action? OnHandleTapEvent;

    public bool IsDragging { get; private set; }

    /// <summary>A child may put anybody there.</summary>
    public AbstractCharacter? Driver => driverPeg.AttachedItem as AbstractCharacter;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    /// <summary>It stands there. One who sends it off twice at once sends it the first way.</summary>
    public bool IsUnload() => !isLeaving && animator.IsInState("Unload") && !animator.IsInTransition();

    public void SetDraggable(bool value) => isDraggable = value;

    public void EnterScene()
    {
        SetOff("DoDriveIn", leaves: false);
        Drive(unloadMark, BarnyardMoves.DriveTime, Ease.OutSine);
    }

    public void Unload() => animator.SetTrigger("DoUnload");

    public void LeaveScene()
    {
        if (!IsUnload()) return;
        SetOff("DoDriveOut");
        Drive(offStageLeftMark, BarnyardMoves.DriveTime, Ease.InSine);
    }

    public void DriveThru()
    {
        if (!IsUnload()) return;
        SetOff("DoDriveThru");
        var end = offStageRightMark.Position;
        float share = Vector3.Distance(Transform.Position, end) / Vector3.Distance(offStageLeftMark.Position, end);
        Drive(offStageRightMark, share * CrossingTime, Ease.Linear, () =>
        {
            Transform.Position = offStageLeftMark.Position;
            ClearBucket();
            Barnyard.SendInTractor();
        });
    }

    public void TurnOnEngine()
    {
        exhaust.Play();
        animator.SetBool("IsEngineRunning", true);
        Barnyard.PlaySFX(AudioId.Tractor_EngineStart);
        Barnyard.StartSFXPitchChange(AudioId.Tractor_EngineStart, 1.5f, 1, 1);
        InASecond(() => Barnyard.sfxAudioAsset.PlayPitched(AudioId.Tractor_EngineRunning, 1));
    }

    public void TurnOffEngine()
    {
        exhaust.Stop();
        animator.SetBool("IsEngineRunning", false);
        Barnyard.StartSFXPitchChange(AudioId.Tractor_EngineRunning, 1, .5f, 1);
        InASecond(() => Barnyard.StopSFX(AudioId.Tractor_EngineRunning));
    }

    /// <summary>Nobody pulls the driver out on the way. Whoever was locked is freed, even if he has got off meanwhile.</summary>
    public void LockDriver(bool value)
    {
        LetDrag(lockedDriver, true);
        lockedDriver = value ? Driver : null;
        LetDrag(lockedDriver, false);

        static void LetDrag(AbstractCharacter? figure, bool may)
        {
            if (figure is GM_ComplexCharacter person) person.CanDrag = may;
            else if (figure is FarmCharacter animal) animal.Draggable.CanDrag = may;
        }
    }

    /// <returns>None if the bucket is full.</returns>
    public BaseSnapPeg? AddToBucket(Item item)
    {
        var peg = bucketPegs.Find(peg => peg.IsAvailableAndUnoccupied);
        if (peg is not null) item.AttachToPeg(peg);
        return peg;
    }

    public bool IsInBucket(Item item) => bucketPegs.Exists(peg => peg.AttachedItem == item);

    /// <summary>Whoever set out for it now would only come to where it passed by.</summary>
    public bool IsCarryingOff(Item item) => drive is { IsRunning: true } && IsInBucket(item);

    public bool IsCargoUnloaded() => bucketPegs.TrueForAll(peg => peg.AttachedItem is null);

    public void ClearBucket()
    {
        foreach (var peg in bucketPegs)
        {
            (peg.AttachedItem as Item)?.Object.Destroy();
            peg.Clear();
        }
    }

    void IPointerClick.OnPointerClick(PointerEvent finger) => OnHandleTapEvent?.Invoke();

    void IDragBegin.OnDragBegin(PointerEvent finger)
    {
        if (IsDragging || !isDraggable || !IsUnload() || Driver is null) return;
        IsDragging = true;
        isDraggable = false;
        drive = Run(DragCoroutine(finger));
    }

    void IDrag.OnDrag(PointerEvent finger) { }

    void IDragEnd.OnDragEnd(PointerEvent finger)
    {
        if (!IsDragging) return;
        IsDragging = false;
        Barnyard.TractorDriveThru();
    }

    protected override void OnStarted() => AnimEventHandler.OnSceneEntered += Unload;

    protected override void OnUpdate()
    {
        float x = Transform.Position.X, way = x - lastX;
        lastX = x;
        if (way != 0) ClearTheWay(MathF.Sign(way));
    }

    // Whoever stands free in its lane hops out of it: to the barn, or toward the viewer.
    void ClearTheWay(int direction)
    {
        // Half the lane, beside which people are carried; and how far ahead they set out, since a hop takes a while.
        const float HalfWide = 1.45f, Ahead = 4.5f, Behind = 2;
        foreach (var figure in Barnyard.Everybody)
        {
            var place = figure.Transform.Position;
            float ahead = (place.X - Transform.Position.X) * direction;
            if (figure is not { Seat: null, IsBusy: false, Motions.IsUnderWay: false } || !figure.CanWalk()
                || MathF.Abs(place.Z) > HalfWide || ahead is < -Behind or > Ahead) continue;
            var aside = new SceneObject($"Aside for {figure.Name}").Transform;
            aside.SetPose(place with { Z = place.Z > 0 ? 1.7f : -1.6f }, figure.Transform.Rotation);
            figure.Motions.HopTo(aside, doAlways: aside.Object.Destroy);
        }
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent finger)
    {
        var (eye, plane) = (Camera.Of(this), DragPlane.Through(Transform.Position));
        float xMinpoint = eye.LeftEdge(Transform.Position).X, xMaxpoint = eye.RightEdge(Transform.Position).X;
        while (IsDragging)
        {
            float x = Math.Clamp(plane.PointUnder(finger, eye)?.X ?? Transform.Position.X, xMinpoint, xMaxpoint);
            Transform.Position = Blend.Lerp(Transform.Position, new(x, FloorLevel, 0), Time.Delta * 3.5f);
            yield return Wait.Frame;
        }
    }

    void SetOff(string trigger, bool leaves = true)
    {
        IsDragging = isDraggable = false;
        isLeaving = leaves;
        TurnOnEngine();
        animator.SetTrigger(trigger);
    }

    void Drive(Transform to, float seconds, Ease ease, Action? done = null)
    {
        var from = Transform.Position;
        Over(ref drive, seconds, t => Transform.Position = Vector3.Lerp(from, to.Position, ease.At(t)), done);
    }

    // Whatever the engine was told last holds.
    void InASecond(Action sound) => After(ref engineSound, 1, sound);
}
