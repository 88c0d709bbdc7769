namespace Mobbi.SchoolDays;

/// <summary>
/// Toy rocket in the schoolyard. With kids inside, closing the door or tapping the control panel starts the countdown. The rocket hops into
/// the air, lands, and lets the kids out.
/// </summary>
public sealed class Rocket_BELL : Component
{
    /// <summary>Time from the start of the countdown to lift-off, in seconds.</summary>
    const float TakeOffDelay = 6;

    const float FlightSeconds = 5;
    const float FlightHeight = 1.3f;

    /// <summary>Duration of the glitter effect before a kid appears or disappears, in seconds.</summary>
    const float GlitterSeconds = .4f;

    /// <summary>Interval between kids getting out of the rocket, in seconds.</summary>
    const float KidInterval = 2;

    public TappableWindowOrDoor_BELL door = null!;
    public AttachPoint attachpoint = null!;

    /// <summary>Glitter particle systems that hide a kid while it disappears into the rocket or reappears.</summary>
    public List<ParticleSystem> magicParticlesVFX = [];

    /// <summary>Transform of the rocket itself, which lifts off from the launch pad.</summary>
    public Transform deatachableRocket = null!;

    public CountDownCanvas_BELL countDownCanvas = null!;
    public List<ParticleSystem> smokeParticles = [];

    /// <summary>Landing position for kids jumping out of the rocket.</summary>
    public Transform jumpOutTransform = null!;

    public ControlPanel_BELL controlPanel = null!;

    readonly List<Tottle_BELL> figsInside = [];
    Coroutine? launch;

    public bool HasKidsInside => figsInside.Count > 0;

    /// <summary>Whether a launch is in progress, from the start of the countdown until the last kid has got out.</summary>
    public bool HasLaunched => launch is { IsRunning: true };

    /// <summary>Whether kids can get into the rocket. False from the countdown until the landing.</summary>
    public bool CanTakeKids => !HasLaunched || door.isOpen;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    protected override void OnCreated()
    {
        door.OnOpen += HandleOpened;
        door.OnClose += () => Sound.PlayIfIdle(SFX.default_door_close, Transform);
        door.OnFullyClose += LaunchSequence;
        attachpoint.OnItemAttached += HandleAttached;
    }

    public void LaunchSequence()
    {
        if (HasKidsInside && !HasLaunched) launch = RunCoroutine(Launch());
    }

    IEnumerator<Wait> Launch()
    {
        StartCountDown();
        yield return Wait.Seconds(TakeOffDelay);
        yield return Fly();
        OpenAfterLanding();
        yield return Wait.Seconds(GlitterSeconds);
        while (HasKidsInside)
        {
            var kid = figsInside[0];
            PlayGlitter();
            yield return Wait.Seconds(GlitterSeconds);
            // A child who has just got in is not hidden yet.
            if (kid.Object.IsActive) yield return Wait.Seconds(GlitterSeconds);
            LetOut(kid);
            yield return Wait.Seconds(KidInterval);
        }
        AllowNextLaunch();
    }

    void StartCountDown()
    {
        Yard.RemoveKidAttachPoint(attachpoint);
        door.IsTouchable = false;
        door.CloseDoor();
        controlPanel.StopShaking();
        countDownCanvas.StartCountDown();
    }

    /// <summary>Makes the rocket hop into the air and land in the same place.</summary>
    Wait Fly()
    {
        Sound.Stop(SFX.sd_playground_shuttleengine_loop, Transform);
        Sound.PlayIfIdle(SFX.sd_playground_shuttle_takeoff_landing, Transform);
        deatachableRocket.ShakeRotation(new(2), FlightSeconds, vibrato: 4);
        return Wait.For(deatachableRocket.JumpTo(deatachableRocket.Position, FlightHeight, FlightSeconds));
    }

    void OpenAfterLanding()
    {
        foreach (var smoke in smokeParticles) smoke.Stop();
        // Prevents the door from closing automatically while children are still inside.
        door.doAudioClose = false;
        door.OpenDoor();
        Yard.Celebrate();
    }

    void PlayGlitter()
    {
        Sound.Restart(SFX.sd_shuttle_load_unload, Transform);
        foreach (var glitter in magicParticlesVFX) glitter.Play();
    }

    void LetOut(Tottle_BELL kid)
    {
        figsInside.Remove(kid);
        kid.Object.IsActive = true;
        kid.JumpOutRocket(jumpOutTransform);
    }

    void AllowNextLaunch()
    {
        door.IsTouchable = true;
        door.doAudioClose = true;
        door.RestartAutoClose();
        controlPanel.ResetComputerStation();
    }

    void HandleOpened()
    {
        Sound.PlayIfIdle(SFX.default_door_open, Transform);
        if (CanTakeKids) Yard.AddKidAttachPoint(attachpoint);
    }

    void HandleAttached(IAttachable item, AttachPoint seat)
    {
        if (item is not Tottle_BELL kid) return;
        Yard.ResetTimeout();
        kid.JumpedInTheRocket();
        figsInside.Add(kid);
        PlayGlitter();
        After(GlitterSeconds, () => BoardKid(kid));
    }

    void BoardKid(Tottle_BELL kid)
    {
        kid.Detach();
        kid.Object.IsActive = false;
        if (!HasLaunched) StartEngine();
    }

    /// <summary>Starts the rocket's engine sound and smoke, and prompts the player to launch it.</summary>
    void StartEngine()
    {
        Sound.PlayIfIdle(SFX.sd_playground_shuttleengine_loop, Transform);
        controlPanel.Shake();
        foreach (var smoke in smokeParticles) smoke.Play();
    }
}
