namespace Mobbi.RescueAdventure;

/// <summary>
/// A car in the line. A tap is answered with a wave and a horn, a finger that holds it pulls the whole line, and a driver who stands too
/// long says so.
/// </summary>
public sealed class StopAndGoVehicle : Component, IPointerDown, IPointerUp, IPointerClick, IDrag
{
    /// <summary>Seconds that a finger must hold it, and until a driver complains.⧉2</summary>
    const float HoldTime = .08f;
    const float ComplainTime = 5.5f;

    /// <summary>Seconds until its driver speaks of being held: a tap is over by then, and he greets.</summary>
    const float SpeakTime = .3f;

    /// <summary>Seconds after a tap in which it is deaf.</summary>
    const float TapTime = 1.5f;

    const float EngineVolume = .16f;
    const float EngineFade = 1.25f;

    public SoundSource audioSource = null!;
    public SoundSource engineLoop = null!;

    public SoundClip[] frustratedAudio = [];

    public SoundClip negativeAudio = null!;
    public SoundClip beepAudio = null!;
    public SoundClip helloAudio = null!;
    public SoundClip touchAudio = null!;
    public SoundClip funDragAudio = null!;

    /// <summary>What only this one sounds like.</summary>
    public SoundClip? uniqueAudio;

    public Animator driverAnimator = null!;

    public ParticleSystem exhaust = null!;

    /// <summary>Its horn frightens those who cross before it.</summary>
    public bool vehicleCanStartle;

    readonly PatienceTimer patience = new(ComplainTime);
    PointerEvent? pointerData;
    Plane draggingPlane;
    float initDragPosition;
    float initDragPointerPosition;
    float previousPosition;
    float heldDown;
    double nextTapTime;
    bool hasAsked;
    bool canDrag;
    bool isDragging;
    bool isEngineHeard;
    Coroutine? engineFade;

    /// <summary>Units that it has moved in the last frame.</summary>
    public float CurrentSpeed { get; private set; }

    public Vector3 Position => Transform.Position;

    /// <summary>Along the road.</summary>
    public float X
    {
        get => Transform.Position.X;
        set => Transform.Position = Transform.Position with { X = value };
    }

    static StopAndGoController Game => StopAndGoController.Instance;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (pointerData is { IsDown: true }) return;
        pointerData = pointer;
        heldDown = 0;
        hasAsked = false;
        canDrag = false;
        isDragging = false;
        draggingPlane = DragPlane.Through(Position);
        initDragPosition = X;
        initDragPointerPosition = PointUnder(pointer);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != pointerData) return;
        pointerData = null;
        Game.VehicleDeselected(this);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (isDragging || Time.Now < nextTapTime) return;
        audioSource.PlayOneShot(helloAudio);
        driverAnimator.SetTrigger("Wave");
        bool isFirst = Game.FrontVehicle == this;
        var horn = Chance.Happens(.5f) && !isFirst && uniqueAudio is not null ? uniqueAudio : beepAudio;
        audioSource.PlayOneShot(horn);
        if (CurrentSpeed == 0 && vehicleCanStartle && isFirst) Game.StartledPedestrian();
        nextTapTime = Time.Now + TapTime + (horn == beepAudio ? 0 : horn.Seconds);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer != pointerData || !canDrag) return;
        if (!isDragging)
        {
            audioSource.PlayOneShot(funDragAudio);
            driverAnimator.SetTrigger("Angry");
        }
        isDragging = true;
        X = initDragPosition + PointUnder(pointer) - initDragPointerPosition;
    }

    protected override void OnEnabled()
    {
        previousPosition = X;
        isEngineHeard = false;
        engineLoop.Volume = 0;
        engineLoop.Play();
    }

    protected override void OnDisabled()
    {
        if (pointerData is { } pointer) OnPointerUp(pointer);
        engineLoop.Stop();
    }

    protected override void OnUpdate()
    {
        CurrentSpeed = X - previousPosition;
        previousPosition = X;
        bool isSeen = Game.IsVehicleInScreenBounds(this);
        exhaust.Rate = isSeen ? 9 : 0;
        if (isSeen != isEngineHeard) FadeEngine(isSeen);
        if (pointerData is not null && !hasAsked)
        {
            heldDown += Time.Delta;
            if (heldDown > HoldTime) AskToDrag();
        }
        if (patience.UpdateWait(CurrentSpeed == 0 && Game.ArePedestriansClear) && isSeen) Complain();
    }

    void AskToDrag()
    {
        hasAsked = true;
        canDrag = Game.VehicleSelected(this);
        var pointer = pointerData;
        After(SpeakTime - HoldTime, () =>
        {
            if (pointerData == pointer && !isDragging) audioSource.PlayOneShot(canDrag ? touchAudio : negativeAudio);
        });
    }

    void Complain()
    {
        switch (patience.Level)
        {
            case AgitationLevel.Low:
                audioSource.PlayOneShot(helloAudio);
                driverAnimator.SetTrigger("Wave");
                break;
            case AgitationLevel.Medium:
                audioSource.PlayOneShot(Chance.Pick(frustratedAudio));
                driverAnimator.SetTrigger("Wave");
                break;
            default:
                if (!Chance.Happens(.75f)) audioSource.PlayOneShot(Chance.Pick(frustratedAudio));
                else if (Game.FrontVehicle == this) audioSource.PlayOneShot(beepAudio);
                driverAnimator.SetTrigger(Chance.Happens(.5f) ? "Angry" : "Wave");
                break;
        }
        patience.Escalate();
    }

    void FadeEngine(bool isHeard)
    {
        isEngineHeard = isHeard;
        float from = engineLoop.Volume;
        float to = isHeard ? EngineVolume : 0;
        Over(ref engineFade, EngineFade, progress => engineLoop.Volume = float.Lerp(from, to, progress));
    }

    float PointUnder(PointerEvent pointer) => (draggingPlane.PointUnder(pointer, Camera.Main) ?? Position).X;
}
