namespace Mobbi.SchoolDays;

/// <summary>
/// The rocket. Children get in one after the other; when its door shuts or the panel is tapped, it counts down, hops into the air and lets
/// them out again.
/// </summary>
public sealed class Rocket_BELL : Component
{
    const float TakeOffDelay = 6;
    const float FlightSeconds = 5;
    const float FlightHeight = 1.3f;
    const float ShortDelay = .4f;
    const float KidInterval = 2;

    public TappableWindowOrDoor_BELL door = null!;
    public AttachPoint attachpoint = null!;

    /// <summary>Sparkles when somebody gets in or out.</summary>
    public List<ParticleSystem> magicParticlesVFX = [];

    /// <summary>What flies.</summary>
    public Transform deatachableRocket = null!;

    public CountDownCanvas_BELL countDownCanvas = null!;
    public List<ParticleSystem> smokeParticles = [];

    /// <summary>Where they land who get out.</summary>
    public Transform jumpOutTransform = null!;

    public ControlPanel_BELL controlPanel = null!;

    readonly List<Tottle_BELL> figsInside = [];
    Coroutine? launch;

    public bool HasKidsInside => figsInside.Count > 0;

    /// <summary>From the start of the count-down until the last one is out again.</summary>
    public bool HasLaunched => launch is { IsRunning: true };

    /// <summary>As soon as it has landed, while others still get out.</summary>
    public bool TakesKids => !HasLaunched || door.isOpen;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    public void LaunchSequence()
    {
        if (HasKidsInside && !HasLaunched) launch = Run(Launch());
    }

    protected override void OnCreated()
    {
        door.OnOpen += HandleOpened;
        door.OnClose += () => Sound.PlayIfIdle(SFX.default_door_close, Transform);
        door.OnFullyClose += LaunchSequence;
        attachpoint.OnItemAttached += HandleAttached;
    }

    void HandleOpened()
    {
        Sound.PlayIfIdle(SFX.default_door_open, Transform);
        if (TakesKids) Yard.AddKidAttachPoint(attachpoint);
    }

    void HandleAttached(IAttachable item, AttachPoint seat)
    {
        if (item is not Tottle_BELL kid) return;
        Yard.ResetTimeout();
        kid.JumpedInTheRocket();
        figsInside.Add(kid);
        Sparkle();
        After(ShortDelay, () =>
        {
            kid.Detach();
            kid.Object.IsActive = false;
            if (HasLaunched) return;
            Sound.PlayIfIdle(SFX.sd_playground_shuttleengine_loop, Transform);
            controlPanel.Shake();
            foreach (var smoke in smokeParticles) smoke.Play();
        });
    }

    void Sparkle()
    {
        Sound.Restart(SFX.sd_shuttle_load_unload, Transform);
        foreach (var sparkles in magicParticlesVFX) sparkles.Play();
    }

    IEnumerator<Wait> Launch()
    {
        Yard.RemoveKidAttachPoint(attachpoint);
        door.IsTouchable = false;
        door.CloseDoor();
        controlPanel.StopShaking();
        countDownCanvas.StartCountDown();
        yield return Wait.Seconds(TakeOffDelay);
        Sound.Stop(SFX.sd_playground_shuttleengine_loop, Transform);
        Sound.PlayIfIdle(SFX.sd_playground_shuttle_takeoff_landing, Transform);
        deatachableRocket.ShakeRotation(new(2), FlightSeconds, vibrato: 4);
        yield return Wait.For(deatachableRocket.JumpTo(deatachableRocket.Position, FlightHeight, FlightSeconds));
        foreach (var smoke in smokeParticles) smoke.Stop();

        // It would shut on those who are still inside.
        door.doAudioClose = false;
        door.OpenDoor();
        Yard.Celebrate();
        yield return Wait.Seconds(ShortDelay);
        while (figsInside is [var kid, ..])
        {
            Sparkle();
            yield return Wait.Seconds(ShortDelay);
            // Somebody may just have got in.
            if (kid.Object.IsActive) yield return Wait.Seconds(ShortDelay);
            figsInside.Remove(kid);
            kid.Object.IsActive = true;
            kid.JumpOutRocket(jumpOutTransform);
            yield return Wait.Seconds(KidInterval);
        }
        door.IsTouchable = true;
        door.doAudioClose = true;
        door.StayOpen();
        controlPanel.ResetComputerStation();
    }
}
