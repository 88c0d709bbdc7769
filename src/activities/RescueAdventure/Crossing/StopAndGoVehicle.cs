namespace Mobbi.RescueAdventure;

/// <summary>
/// Vehicle in the queue at the pedestrian crossing. When tapped, the driver waves and honks. Dragging the vehicle moves the whole queue.
/// Drivers who wait too long complain.
/// </summary>
public sealed class StopAndGoVehicle : Component, IPointerDown, IPointerUp, IPointerClick, IDrag
{
    /// <summary>Minimum duration of a press after which the player can drag the vehicle, in seconds.</summary>
    const float HoldTime = .08f;

    /// <summary>Interval at which a waiting driver complains, in seconds.</summary>
    const float ComplainTime = 5.5f;

    /// <summary>Minimum duration of a press that makes the driver comment, in seconds. A tap is shorter.</summary>
    const float SpeakTime = .3f;

    /// <summary>Cooldown after a tap during which the driver ignores further taps, in seconds.</summary>
    const float TapCooldown = 1.5f;

    public SoundSource audioSource = null!;
    public SoundSource engineLoop = null!;

    public SoundClip[] frustratedAudio = [];

    public SoundClip negativeAudio = null!;
    public SoundClip beepAudio = null!;
    public SoundClip helloAudio = null!;
    public SoundClip touchAudio = null!;
    public SoundClip funDragAudio = null!;

    /// <summary>Special sound that sometimes replaces the vehicle's horn after a tap, or null.</summary>
    public SoundClip? uniqueAudio;

    public Animator driverAnimator = null!;

    public ParticleSystem exhaust = null!;

    /// <summary>Whether the vehicle's horn startles pedestrians on the road.</summary>
    public bool vehicleCanStartle;

    readonly PatienceTimer patience = new(ComplainTime);
    readonly DriverComplaints complaints;
    EngineSound engine = null!;

    /// <summary>Pointer that is pressing the vehicle, or null.</summary>
    PointerEvent? pointerData;

    Plane draggingPlane;

    /// <summary>X coordinate of the vehicle when it was pressed.</summary>
    float initDragPosition;

    /// <summary>X coordinate of the point under the pointer when the vehicle was pressed.</summary>
    float initDragPointerPosition;

    float previousPosition;

    /// <summary>Duration of the current press on the vehicle, in seconds.</summary>
    float heldDown;

    double nextTapTime;
    DragState dragState;

    public StopAndGoVehicle() => complaints = new(this);

    /// <summary>Result of the vehicle's request to be dragged, which it makes when it has been pressed for a moment.</summary>
    enum DragState { NotRequested, Refused, Allowed, Dragging }

    /// <summary>Distance by which the vehicle has moved in the last frame, in units. This is not a speed per second.</summary>
    public float CurrentSpeed { get; private set; }

    public Vector3 Position => Transform.Position;

    /// <summary>X coordinate of the vehicle along the road.</summary>
    public float X
    {
        get => Transform.Position.X;
        set => Transform.Position = Transform.Position with { X = value };
    }

    bool canDrag => dragState is DragState.Allowed or DragState.Dragging;

    bool IsDragging => dragState == DragState.Dragging;

    /// <summary>Whether the vehicle is the first one at the stop line.</summary>
    bool IsAtFront => Game.FrontVehicle == this;

    static StopAndGoController Game => StopAndGoController.Instance;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (pointerData is { IsDown: true }) return;
        pointerData = pointer;
        heldDown = 0;
        dragState = DragState.NotRequested;
        draggingPlane = DragPlane.CreateThrough(Position);
        initDragPosition = X;
        initDragPointerPosition = GetXUnder(pointer);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != pointerData) return;
        pointerData = null;
        Game.HandleVehicleReleased(this);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsDragging || Time.Now < nextTapTime) return;
        audioSource.PlayOneShot(helloAudio);
        driverAnimator.SetTrigger("Wave");
        var horn = PickHorn();
        audioSource.PlayOneShot(horn);
        if (CurrentSpeed == 0 && vehicleCanStartle && IsAtFront) Game.StartledPedestrian();
        double extraTime = horn == beepAudio ? 0 : horn.Seconds;
        nextTapTime = Time.Now + TapCooldown + extraTime;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer != pointerData || !canDrag) return;
        if (!IsDragging)
        {
            dragState = DragState.Dragging;
            audioSource.PlayOneShot(funDragAudio);
            driverAnimator.SetTrigger("Angry");
        }
        X = initDragPosition + GetXUnder(pointer) - initDragPointerPosition;
    }

    protected override void OnCreated() => engine = new(engineLoop);

    protected override void OnEnabled()
    {
        previousPosition = X;
        engine.Start();
    }

    protected override void OnDisabled()
    {
        if (pointerData is { } pointer) OnPointerUp(pointer);
        engine.Stop();
    }

    protected override void OnUpdate()
    {
        CurrentSpeed = X - previousPosition;
        previousPosition = X;
        bool isOnScreen = Game.IsVehicleInScreenBounds(this);
        exhaust.Rate = isOnScreen ? 9 : 0;
        engine.Update(isOnScreen);
        UpdateHold();
        patience.Update(isWaiting: CurrentSpeed == 0 && Game.ArePedestriansClear);
        if (patience.IsTimeToComplain && isOnScreen) Complain();
    }

    SoundClip PickHorn()
    {
        bool wantsSpecialHorn = GameRandom.Happens(.5f);
        return wantsSpecialHorn && !IsAtFront && uniqueAudio is not null ? uniqueAudio : beepAudio;
    }

    void Complain()
    {
        complaints.Complain(patience.Level, IsAtFront);
        patience.RaiseLevel();
    }

    /// <summary>Asks for permission to drag the vehicle when it has been pressed for long enough.</summary>
    void UpdateHold()
    {
        if (pointerData is null || dragState != DragState.NotRequested) return;
        heldDown += Time.Delta;
        if (heldDown > HoldTime) RequestDrag();
    }

    void RequestDrag()
    {
        dragState = Game.TryStartDrag(this) ? DragState.Allowed : DragState.Refused;
        var pointer = pointerData;
        After(SpeakTime - HoldTime, () =>
        {
            if (pointerData == pointer && !IsDragging) audioSource.PlayOneShot(canDrag ? touchAudio : negativeAudio);
        });
    }

    /// <summary>Returns the X coordinate of the point on the vehicle's drag plane below the pointer.</summary>
    float GetXUnder(PointerEvent pointer) => (draggingPlane.GetPointUnder(pointer, Camera.Main) ?? Position).X;
}
