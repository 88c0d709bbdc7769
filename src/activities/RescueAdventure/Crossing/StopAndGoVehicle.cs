namespace Mobbi.RescueAdventure;

/// <summary>
/// Vehicle in the queue at the pedestrian crossing. Tapping it makes the driver wave and honk, and dragging it moves the whole queue.
/// Drivers complain when they have to wait too long.
/// </summary>
public sealed class StopAndGoVehicle : Component, IPointerDown, IPointerUp, IPointerClick, IDrag
{
    /// <summary>Interval between complaints of a waiting driver, in seconds.</summary>
    const float ComplainTime = 5.5f;

    /// <summary>Tap cooldown, in seconds. Further taps are ignored during this time.</summary>
    const float TapCooldown = 1.5f;

    /// <summary>Emission rate of the exhaust smoke, in particles per second.</summary>
    const float ExhaustRate = 9;

    public SoundSource audioSource = null!;
    public SoundSource engineLoop = null!;

    public SoundClip[] frustratedAudio = [];

    public SoundClip negativeAudio = null!;
    public SoundClip beepAudio = null!;
    public SoundClip helloAudio = null!;
    public SoundClip touchAudio = null!;
    public SoundClip funDragAudio = null!;

    /// <summary>Special sound that sometimes replaces the horn after a tap, or null.</summary>
    public SoundClip? uniqueAudio;

    public Animator driverAnimator = null!;

    public ParticleSystem exhaust = null!;

    /// <summary>Whether the vehicle's horn startles pedestrians on the road.</summary>
    public bool vehicleCanStartle;

    readonly PatienceTimer patience = new(ComplainTime);
    readonly DriverComplaints complaints;
    readonly VehicleDrag drag;
    EngineSound engine = null!;

    float previousPosition;
    double nextTapTime;

    public StopAndGoVehicle()
    {
        complaints = new(this);
        drag = new(this);
    }

    /// <summary>Distance moved in the last frame, in units. Not a speed per second.</summary>
    public float CurrentSpeed { get; private set; }

    public Vector3 Position => Transform.Position;

    /// <summary>World X coordinate of the vehicle, which is its position along the road.</summary>
    public float X
    {
        get => Transform.Position.X;
        set => Transform.Position = Transform.Position with { X = value };
    }

    /// <summary>Whether the vehicle is first at the stop line.</summary>
    bool IsAtFront => Game.FrontVehicle == this;

    static StopAndGoController Game => StopAndGoController.Instance;

    public void OnPointerDown(PointerEvent pointer) => drag.Press(pointer);

    public void OnPointerUp(PointerEvent pointer) => drag.Release(pointer);

    public void OnDrag(PointerEvent pointer) => drag.Continue(pointer);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (drag.IsDragging || Time.Now < nextTapTime) return;
        audioSource.PlayOneShot(helloAudio);
        driverAnimator.SetTrigger("Wave");
        var horn = PickHorn();
        audioSource.PlayOneShot(horn);
        if (CurrentSpeed == 0 && vehicleCanStartle && IsAtFront) Game.StartledPedestrian();
        double extraTime = horn == beepAudio ? 0 : horn.Seconds;
        nextTapTime = Time.Now + TapCooldown + extraTime;
    }

    protected override void OnCreated() => engine = new(engineLoop);

    protected override void OnEnabled()
    {
        previousPosition = X;
        engine.Start();
    }

    protected override void OnDisabled()
    {
        drag.Cancel();
        engine.Stop();
    }

    protected override void OnUpdate()
    {
        CurrentSpeed = X - previousPosition;
        previousPosition = X;
        bool isOnScreen = Game.IsVehicleInScreenBounds(this);
        exhaust.Rate = isOnScreen ? ExhaustRate : 0;
        engine.Update(isOnScreen);
        drag.Update();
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
}
