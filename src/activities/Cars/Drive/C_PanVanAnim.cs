namespace Mobbi.Cars;

/// <summary>How the car moves and sounds. What its movements mark comes back as <see cref="FrameEvent"/>.</summary>
public sealed class C_PanVanAnim : Component
{
    PlayingSound? engine;

    public Animator animator = null!;

    /// <summary>Those of the top that it wears.</summary>
    public string engineRevSound = "car_engine_rev_01", engineLoopSound = "car_engine_loop_01", hornSound = "car_engine_horn_01";

    /// <summary>Only some tops have one.</summary>
    public string? sirenSound;

    public event Action<string>? FrameEvent;

    /// <summary>Marks of the car's movements.</summary>
    public static class Mark
    {
        public const string DriverGreet = "DriverGreet", SceneEntered = "SceneEntered", Stopped = "Stopped", Electrify = "Electrify",
            Electriglow = "Electriglow", LosingJuice = "LosingJuice", Squeak = "Squeak";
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
        HushLoops();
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
        HushLoops();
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
        if (mark == Mark.Electrify) PlayAudio("ElectricChargeUp");
        else if (mark == Mark.Electriglow) PlayAudio("ElectricGlow");
        else if (mark == Mark.LosingJuice) PlayAudio("EnginePowerDown");
        else if (mark == Mark.Squeak) Sound.PlayIfIdle("SqueakyWheel", Transform);
        FrameEvent?.Invoke(mark);
    };

    void PlayAudio(string name) => Sound.Play(name, Transform);

    void HushLoops()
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
