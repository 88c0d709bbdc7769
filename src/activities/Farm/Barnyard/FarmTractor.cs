namespace Mobbi.Farm;

/// <summary>
/// Tractor that delivers one item of food per trip. It drives in from the left and unloads. Then it reverses off-screen, or drives off to
/// the right and comes back from the left.
/// </summary>
public sealed class FarmTractor : Component, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    const float FloorLevel = -.045f;

    // Duration of the tractor's driving from one side of the screen to the other, in seconds.
    const float CrossingTime = 7;

    public List<BaseSnapPeg> bucketPegs = [];
    public BaseSnapPeg driverPeg = null!;

    /// <summary>Farmer's take-off spot for jumping into the driver's seat.</summary>
    public Transform jumpInMark = null!;

    public Transform unloadMark = null!;
    public Transform offStageLeftMark = null!;
    public Transform offStageRightMark = null!;
    public FarmTractorAnimEvents AnimEventHandler = null!;
    public Animator animator = null!;
    public ParticleSystem exhaust = null!;

    readonly TractorLane lane;
    readonly TractorEngine engine;
    Coroutine? driving;
    AbstractCharacter? lockedDriver;

    // Pointer that drags the tractor, or null.
    PointerEvent? touchEventData;

    bool isDraggable;
    bool isLeaving;

    public FarmTractor()
    {
        lane = new(this);
        engine = new(this);
    }

    public event Action? OnHandleTapEvent;

    public bool IsDragging => touchEventData is not null;

    /// <summary>Person or animal in the driver's seat, or null. The player can put any character there.</summary>
    public AbstractCharacter? Driver => driverPeg.AttachedItem as AbstractCharacter;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    protected override void OnStarted() => AnimEventHandler.OnSceneEntered += Unload;

    protected override void OnUpdate() => lane.MoveCharactersAside();

    public void EnterScene()
    {
        StartDriving("DoDriveIn", leaves: false);
        Drive(unloadMark, BarnyardAnimators.DriveTime, Ease.OutSine);
    }

    public void Unload() => animator.SetTrigger("DoUnload");

    /// <summary>Whether the tractor is unloading and has not yet been told to leave.</summary>
    public bool IsUnload() => !isLeaving && animator.IsInState("Unload") && !animator.IsInTransition();

    public void SetDraggable(bool value) => isDraggable = value;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => OnHandleTapEvent?.Invoke();

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (IsDragging || !isDraggable || !IsUnload() || Driver is null) return;
        touchEventData = pointer;
        isDraggable = false;
        driving = RunCoroutine(DragCoroutine(pointer));
    }

    void IDrag.OnDrag(PointerEvent pointer) { }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var camera = Camera.GetCameraOf(this);
        var plane = DragPlane.CreateThrough(Transform.Position);
        float xMinpoint = camera.GetLeftEdge(Transform.Position).X;
        float xMaxpoint = camera.GetRightEdge(Transform.Position).X;
        while (IsDragging)
        {
            float pointerX = plane.GetPointUnder(pointer, camera)?.X ?? Transform.Position.X;
            Vector3 target = new(Math.Clamp(pointerX, xMinpoint, xMaxpoint), FloorLevel, 0);
            Transform.Position = Blend.Lerp(Transform.Position, target, Time.Delta * 3.5f);
            yield return Wait.NextFrame;
        }
    }

    void IDragEnd.OnDragEnd(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        touchEventData = null;
        Barnyard.TractorDriveThru();
    }

    public void DriveThru()
    {
        if (!IsUnload()) return;
        StartDriving("DoDriveThru");
        var end = offStageRightMark.Position;
        float progress = Vector3.Distance(Transform.Position, end) / Vector3.Distance(offStageLeftMark.Position, end);
        Drive(offStageRightMark, progress * CrossingTime, Ease.Linear, () =>
        {
            Transform.Position = offStageLeftMark.Position;
            ClearBucket();
            Barnyard.SendInTractor();
        });
    }

    public void LeaveScene()
    {
        if (!IsUnload()) return;
        StartDriving("DoDriveOut");
        Drive(offStageLeftMark, BarnyardAnimators.DriveTime, Ease.InSine);
    }

    void StartDriving(string trigger, bool leaves = true)
    {
        isDraggable = false;
        touchEventData = null;
        isLeaving = leaves;
        TurnOnEngine();
        animator.SetTrigger(trigger);
    }

    void Drive(Transform to, float seconds, Ease ease, Action? onComplete = null)
    {
        var from = Transform.Position;
        Over(ref driving, seconds, t => Transform.Position = Vector3.Lerp(from, to.Position, ease.Evaluate(t)), onComplete);
    }

    public void TurnOnEngine() => engine.TurnOn();

    public void TurnOffEngine() => engine.TurnOff();

    /// <summary>Sets whether the driver is locked in the seat, so that the player cannot drag them out.</summary>
    public void LockDriver(bool value)
    {
        LetDrag(lockedDriver, canDrag: true);
        lockedDriver = value ? Driver : null;
        LetDrag(lockedDriver, canDrag: false);

        static void LetDrag(AbstractCharacter? character, bool canDrag)
        {
            if (character is GM_ComplexCharacter human) human.CanDrag = canDrag;
            else if (character is FarmCharacter animal) animal.Draggable.CanDrag = canDrag;
        }
    }

    /// <summary>Attaches an item to a free peg in the tractor's scoop.</summary>
    /// <returns>The item's peg, or null if the scoop is full.</returns>
    public BaseSnapPeg? AddToBucket(Item item)
    {
        var peg = bucketPegs.Find(peg => peg.IsAvailableAndUnoccupied);
        if (peg is not null) item.AttachToPeg(peg);
        return peg;
    }

    public bool IsInBucket(Item item) => bucketPegs.Exists(peg => peg.AttachedItem == item);

    /// <summary>Whether the tractor is driving with an item in its scoop. Kids do not try to fetch such an item.</summary>
    public bool IsCarryingAway(Item item) => driving is { IsRunning: true } && IsInBucket(item);

    public bool IsCargoUnloaded() => bucketPegs.TrueForAll(peg => peg.AttachedItem is null);

    public void ClearBucket()
    {
        foreach (var peg in bucketPegs)
        {
            (peg.AttachedItem as Item)?.Object.Destroy();
            peg.Clear();
        }
    }
}
