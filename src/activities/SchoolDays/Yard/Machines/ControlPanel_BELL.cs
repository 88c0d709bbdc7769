namespace Mobbi.SchoolDays;

/// <summary>
/// Component for a control panel beside the rocket. When tapped, it launches the rocket if children are inside, and shakes otherwise.
/// </summary>
public sealed class ControlPanel_BELL : AbstractTappable
{
    /// <summary>Time that the control panel shakes after a tap while the rocket is empty, in seconds.</summary>
    const float RefusalTime = 3;

    /// <summary>Time that the control panel shakes to prompt the player while children wait inside the rocket, in seconds.</summary>
    const float PromptTime = 2;

    const float HopHeight = 1;

    public Rocket_BELL rocket = null!;

    /// <summary>Visible part of the control panel, which hops and shakes.</summary>
    public Transform computer = null!;

    /// <summary>Whether the control panel shakes at intervals, to prompt the player to launch the rocket.</summary>
    public bool IsShaking { get; private set; }

    /// <summary>Makes the control panel shake at intervals, to prompt the player to launch the rocket.</summary>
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

    /// <summary>Makes the control panel touchable again after a flight of the rocket.</summary>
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
