namespace Mobbi.Cars;

/// <summary>Plays the animations and sounds of the player's car, and raises <see cref="EventReached"/> for animation events.</summary>
public sealed class C_PanVanAnim : Component
{
    /// <summary>
    /// Pitch increase of the engine sound per degree that the wheels rotate in a frame. At the maximum speed of 5 degrees per frame, the
    /// pitch is 1.1.
    /// </summary>
    const float PitchPerDegree = .06f;

    const float IdlePitch = .8f;

    /// <summary>Looping sound of the car's engine, or null while it is off.</summary>
    PlayingSound? engine;

    public Animator animator = null!;

    /// <summary>Name of the engine start sound. Each car body has its own set of sounds.</summary>
    public string engineRevSound = "car_engine_rev_01";

    public string engineLoopSound = "car_engine_loop_01";
    public string hornSound = "car_engine_horn_01";

    /// <summary>Name of the siren sound, or null if the car has no siren.</summary>
    public string? sirenSound;

    /// <summary>Raised when the car's animation reaches an event. The argument is one of the names in <see cref="EventName"/>.</summary>
    public event Action<string>? EventReached;

    /// <summary>Names of the events in the car's animations.</summary>
    public static class EventName
    {
        public const string DriverGreet = "DriverGreet";
        public const string SceneEntered = "SceneEntered";
        public const string Stopped = "Stopped";
        public const string Electrify = "Electrify";
        public const string Electriglow = "Electriglow";
        public const string LosingJuice = "LosingJuice";
        public const string Squeak = "Squeak";
    }

    public void Drive(bool isDriving)
    {
        animator.SetBool("IsDriving", isDriving);
        if (isDriving && !Sound.IsPlaying(engineLoopSound, Transform)) engine = Sound.Play(engineLoopSound, Transform);
    }

    public void DoStart()
    {
        PlayAudio(engineRevSound);
        Drive(isDriving: true);
        Trigger("DoStart");
    }

    public void DoStop()
    {
        StopLoops();
        PlayAudio("car_tyre_skid");
        Drive(isDriving: false);
        Trigger("DoStop");
    }

    public void StageLeft() => Trigger("DoStageLeft");

    public void EnterScene()
    {
        Drive(isDriving: true);
        Trigger("DoEnterScene");
    }

    public void LeaveScene()
    {
        StopLoops();
        Trigger("DoLeaveScene");
    }

    public void StartStop()
    {
        PlayAudio("car_engine_rev_01");
        Trigger("DoStartStop");
    }

    public void NeedMechanic() => Trigger("DoNeedMechanic");

    public void NeedJuice() => Trigger("DoNeedJuice");

    public void NeedFood() => Trigger("DoNeedFood");

    public void NeedToStop() => Trigger("DoNeedToStop");

    public void AddFuel() => Trigger("DoAddJuice");

    public void Honk() => PlayAudio(hornSound);

    public void Siren()
    {
        if (sirenSound is not null) PlayAudio(sirenSound);
    }

    public void Accelerate()
    {
        PlayAudio(engineRevSound);
        Honk();
    }

    /// <summary>Adjusts the pitch of the engine sound to the speed of the wheels.</summary>
    /// <param name="degrees">Speed of the wheels, in degrees per frame.</param>
    public void SetSpeed(float degrees) => engine?.Pitch = IdlePitch + PitchPerDegree * degrees;

    public void Fart() => PlayAudio("mobbi_farts");

    protected override void OnCreated() => animator.EventReached += eventName =>
    {
        PlayEventSound(eventName);
        EventReached?.Invoke(eventName);
    };

    void PlayEventSound(string eventName)
    {
        switch (eventName)
        {
            case EventName.Electrify:
                PlayAudio("ElectricChargeUp");
                break;
            case EventName.Electriglow:
                PlayAudio("ElectricGlow");
                break;
            case EventName.LosingJuice:
                PlayAudio("EnginePowerDown");
                break;
            case EventName.Squeak:
                Sound.PlayIfIdle("SqueakyWheel", Transform);
                break;
        }
    }

    void PlayAudio(string name) => Sound.Play(name, Transform);

    void StopLoops()
    {
        Sound.StopLoops(Transform);
        Sound.Stop("SqueakyWheel", Transform);
    }

    void Trigger(string trigger)
    {
        animator.SetTrigger(trigger);
        RunCoroutine(Utils.ResetTrigger(animator, trigger, delay: .05f));
    }
}
