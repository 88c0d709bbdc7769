namespace Mobbi.SchoolDays;

/// <summary>
/// Control panel beside the toy rocket. When tapped, it launches the rocket if there are kids inside, or shakes if there are none.
/// </summary>
public sealed class ControlPanel_BELL : AbstractTappable
{
    /// <summary>Duration of the shake after a tap while the rocket is empty, in seconds.</summary>
    const float RefusalTime = 3;

    /// <summary>Duration of each shake that prompts the player to launch the rocket, in seconds.</summary>
    const float PromptTime = 2;

    const float HopHeight = 1;

    public Rocket_BELL rocket = null!;

    /// <summary>Visual part of the control panel, which hops and shakes.</summary>
    public Transform computer = null!;

    /// <summary>Whether the control panel is shaking at intervals to prompt the player to launch the rocket.</summary>
    public bool IsShaking { get; private set; }

    /// <summary>Starts shaking the control panel at intervals to prompt the player to launch the rocket.</summary>
    public void Shake()
    {
        if (IsShaking) return;
        IsShaking = true;
        RunCoroutine(PromptUntilLaunch());
    }

    IEnumerator<Wait> PromptUntilLaunch()
    {
        while (IsShaking)
        {
            Sound.PlayIfIdle(SFX.default_prompt_01, Transform);
            computer.JumpLocalTo(computer.LocalPosition, HopHeight, seconds: 1);
            yield return Wait.For(computer.ShakeRotation(new(0, 0, 6), PromptTime));
        }
    }

    public void StopShaking()
    {
        IsShaking = false;
        Sound.Stop(SFX.default_prompt_01, Transform);
    }

    /// <summary>Makes the control panel touchable again after a rocket flight.</summary>
    public void ResetComputerStation() => IsTouchable = true;

    protected override void HandleTap()
    {
        SceneController_BELL.Instance.ResetTimeout();
        IsTouchable = false;
        if (rocket.HasKidsInside && !rocket.HasLaunched)
        {
            Sound.PlayIfIdle(SFX.sd_ui_button_press, Transform);
            rocket.LaunchSequence();
            return;
        }
        Sound.Restart(SFX.default_starAppear, Transform);
        computer.ShakeRotation(new(0, 0, 6), RefusalTime).WhenEnded(() => IsTouchable = true);
    }
}
