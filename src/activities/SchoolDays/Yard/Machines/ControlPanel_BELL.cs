namespace Mobbi.SchoolDays;

/// <summary>The panel beside the rocket. It asks for a tap as soon as somebody sits inside, and refuses one before.</summary>
public sealed class ControlPanel_BELL : AbstractTappable
{
    const float RefusalTime = 3;
    const float InvitationTime = 2;
    const float Hop = 1;

    public Rocket_BELL rocket = null!;

    /// <summary>What hops and shakes.</summary>
    public Transform computer = null!;

    public bool IsShaking { get; private set; }

    public void Shake()
    {
        if (IsShaking) return;
        IsShaking = true;
        Run(Invite());
    }

    public void StopShaking()
    {
        IsShaking = false;
        Sound.Stop(SFX.default_prompt_01, Transform);
    }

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
        computer.ShakeRotation(new(0, 0, 6), RefusalTime).WhenKilled(() => IsTouchable = true);
    }

    IEnumerator<Wait> Invite()
    {
        while (IsShaking)
        {
            Sound.PlayIfIdle(SFX.default_prompt_01, Transform);
            computer.JumpLocalTo(computer.LocalPosition, Hop, 1);
            yield return Wait.For(computer.ShakeRotation(new(0, 0, 6), InvitationTime));
        }
    }
}
