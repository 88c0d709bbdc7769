using static Mobbi.Farm.GM_Controller;

namespace Mobbi.Farm;

/// <summary>
/// The tractor, which delivers one food per trip. It drives in from the left and unloads. Then it backs out, or drives off to the right and
/// comes in from the left again.
/// </summary>
public sealed class FarmTractor : Component, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    const float FloorLevel = -.045f;

    // Seconds to drive from one side of the screen to the other.
    const float CrossingTime = 7;

    public List<BaseSnapPeg> bucketPegs = [];
    public BaseSnapPeg driverPeg = null!;

    /// <summary>Where the farmer stands before he jumps into the seat.</summary>
    public Transform jumpInMark = null!;
    public Transform unloadMark = null!;
    public Transform offStageLeftMark = null!;
    public Transform offStageRightMark = null!;
    public FarmTractorAnimEvents AnimEventHandler = null!;
    public Animator animator = null!;
    public ParticleSystem exhaust = null!;

    Coroutine? drive;
    Coroutine? engineSound;
    AbstractCharacter? lockedDriver;
    float lastX;
    bool isDraggable;
    bool isLeaving;

    public event Action? OnHandleTapEvent;

    public bool IsDragging { get; private set; }

    /// <summary>The person or animal in the driver's seat, or null. The player can put anybody there.</summary>
    public AbstractCharacter? Driver => driverPeg.AttachedItem as AbstractCharacter;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    /// <summary>Whether the tractor stands at the unloading mark. False once it is told to leave: a second order has no effect.</summary>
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
        float progress = Vector3.Distance(Transform.Position, end) / Vector3.Distance(offStageLeftMark.Position, end);
        Drive(offStageRightMark, progress * CrossingTime, Ease.Linear, () =>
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
        AfterOneSecond(() => Barnyard.sfxAudioAsset.PlayPitched(AudioId.Tractor_EngineRunning, 1));
    }

    public void TurnOffEngine()
    {
        exhaust.Stop();
        animator.SetBool("IsEngineRunning", false);
        Barnyard.StartSFXPitchChange(AudioId.Tractor_EngineRunning, 1, .5f, 1);
        AfterOneSecond(() => Barnyard.StopSFX(AudioId.Tractor_EngineRunning));
    }

    /// <summary>Prevents the player from dragging the driver away, or allows it again, also if the driver has left the seat.</summary>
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

    /// <summary>Attaches an item to a free peg in the scoop.</summary>
    /// <returns>That peg, or null if the scoop is full.</returns>
    public BaseSnapPeg? AddToBucket(Item item)
    {
        var peg = bucketPegs.Find(peg => peg.IsAvailableAndUnoccupied);
        if (peg is not null) item.AttachToPeg(peg);
        return peg;
    }

    public bool IsInBucket(Item item) => bucketPegs.Exists(peg => peg.AttachedItem == item);

    /// <summary>Whether the item is in the scoop of the moving tractor. A kid who set out for it now would arrive too late.</summary>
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

    void IPointerClick.OnPointerClick(PointerEvent pointer) => OnHandleTapEvent?.Invoke();

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (IsDragging || !isDraggable || !IsUnload() || Driver is null) return;
        IsDragging = true;
        isDraggable = false;
        drive = Run(DragCoroutine(pointer));
    }

    void IDrag.OnDrag(PointerEvent pointer) { }

    void IDragEnd.OnDragEnd(PointerEvent pointer)
    {
        if (!IsDragging) return;
        IsDragging = false;
        Barnyard.TractorDriveThru();
    }

    protected override void OnStarted() => AnimEventHandler.OnSceneEntered += Unload;

    protected override void OnUpdate()
    {
        float x = Transform.Position.X;
        float way = x - lastX;
        lastX = x;
        if (way != 0) ClearTheWay(MathF.Sign(way));
    }

    // Makes figures that stand in the lane hop out of it, toward the barn or toward the camera.
    void ClearTheWay(int direction)
    {
        // Half the width of the lane, which ends just before the plane where people are dragged. Figures ahead hop early, because a hop
        // takes a while.
        const float HalfWide = 1.45f;
        const float Ahead = 4.5f;
        const float Behind = 2;
        foreach (var figure in Barnyard.Everybody)
        {
            var position = figure.Transform.Position;
            float ahead = (position.X - Transform.Position.X) * direction;
            if (figure is not { Seat: null, IsBusy: false, Motions.IsUnderWay: false } || !figure.CanWalk()
                || MathF.Abs(position.Z) > HalfWide || ahead is < -Behind or > Ahead) continue;
            var aside = new SceneObject($"Aside for {figure.Name}").Transform;
            aside.SetPose(position with { Z = position.Z > 0 ? 1.7f : -1.6f }, figure.Transform.Rotation);
            figure.Motions.HopTo(aside, doAlways: aside.Object.Destroy);
        }
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var camera = Camera.For(this);
        var plane = DragPlane.Through(Transform.Position);
        float xMinpoint = camera.LeftEdge(Transform.Position).X;
        float xMaxpoint = camera.RightEdge(Transform.Position).X;
        while (IsDragging)
        {
            float x = Math.Clamp(plane.PointUnder(pointer, camera)?.X ?? Transform.Position.X, xMinpoint, xMaxpoint);
            Transform.Position = Blend.Lerp(Transform.Position, new(x, FloorLevel, 0), Time.Delta * 3.5f);
            yield return Wait.Frame;
        }
    }

    void SetOff(string trigger, bool leaves = true)
    {
        isDraggable = false;
        IsDragging = false;
        isLeaving = leaves;
        TurnOnEngine();
        animator.SetTrigger(trigger);
    }

    void Drive(Transform to, float seconds, Ease ease, Action? onComplete = null)
    {
        var from = Transform.Position;
        Over(ref drive, seconds, t => Transform.Position = Vector3.Lerp(from, to.Position, ease.Evaluate(t)), onComplete);
    }

    // Cancels the change that is still pending.
    void AfterOneSecond(Action sound) => After(ref engineSound, 1, sound);
}
