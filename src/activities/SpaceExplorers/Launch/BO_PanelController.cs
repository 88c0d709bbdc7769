namespace Mobbi.SpaceExplorers;

/// <summary>Control panel of the launch pad. Counts down aloud and starts the launch sequence (<see cref="BlastOff"/>).</summary>
public sealed class BO_PanelController : LaunchPanel
{
    public BlastOff blastOff = null!;
    public SoundSource countDownAudioSource = null!;

    NumberReader countdownAudio = null!;

    protected override void OnCreated()
    {
        countdownAudio = new(countDownAudioSource);
        base.OnCreated();
    }

    protected override void HandleCountdownStarted() => blastOff.AnimateEngineParticles();

    protected override void HandleCountdownNumber(int number) => countdownAudio.Read(number);

    protected override void HandleFlash() => Sound.RaiseEvent("UI_Panel_Button_Flash");

    protected override void HandlePressedEarly() => Sound.RaiseEvent("UI_Panel_Error");

    protected override void HandleTouched() => blastOff.game.ResetTimeout();

    protected override void HandleLaunch()
    {
        Sound.RaiseEvent("UI_Panel_Button_Press");
        blastOff.InitBlastOffSequence();
    }
}
