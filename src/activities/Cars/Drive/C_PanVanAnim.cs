namespace Mobbi.Cars;

/// <summary>How the car moves and sounds. What its movements mark comes back as <see cref="EventReached"/>.</summary>
public sealed class C_PanVanAnim : Component
{
    PlayingSound? engine;

    public Animator animator = null!;

    /// <summary>Those of the top that it wears.⧉3</summary>
    public string engineRevSound = "car_engine_rev_01";
    public string engineLoopSound = "car_engine_loop_01";
    public string hornSound = "car_engine_horn_01";

    /// <summary>Only some tops have one.</summary>
    public string? sirenSound;

    public event Action<string>? EventReached;

    /// <summary>Marks of the car's movements.</summary>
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

    public void Drive(bool value)
    {
        animator.SetBool("IsDriving", value);
        if (value && !Sound.IsPlaying(engineLoopSound, Transform)) engine = Sound.Play(engineLoopSound, Transform);
    }

    public void DoStart()
    {
        PlayAudio(engineRevSound);
        Drive(true);
        Trigger("DoStart");
    }

    public void DoStop()
    {
        StopLoops();
        PlayAudio("car_tyre_skid");
        animator.SetBool("IsDriving", false);
        Trigger("DoStop");
    }

    public void StageLeft() => Trigger("DoStageLeft");

    public void EnterScene()
    {
        Drive(true);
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

    /// <summary>The engine climbs with the wheels, which turn by up to five degrees a frame.</summary>
    public void SetSpeed(float degrees) => engine?.Pitch = .8f + .06f * degrees;

    public void Fart() => PlayAudio("mobbi_farts");

    protected override void OnCreated() => animator.EventReached += mark =>
    {
        if (mark == EventName.Electrify) PlayAudio("ElectricChargeUp");
        else if (mark == EventName.Electriglow) PlayAudio("ElectricGlow");
        else if (mark == EventName.LosingJuice) PlayAudio("EnginePowerDown");
        else if (mark == EventName.Squeak) Sound.PlayIfIdle("SqueakyWheel", Transform);
        EventReached?.Invoke(mark);
    };

    void PlayAudio(string name) => Sound.Play(name, Transform);

    void StopLoops()
    {
        Sound.StopLoops(Transform);
        Sound.Stop("SqueakyWheel", Transform);
    }

    void Trigger(string trigger)
    {
        animator.SetTrigger(trigger);
        Run(Utils.ResetTrigger(animator, trigger, .05f));
    }
}
