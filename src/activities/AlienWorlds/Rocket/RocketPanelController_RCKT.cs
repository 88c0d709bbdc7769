using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Launch panel of the rocket, with a countdown and a launch button.</summary>
public sealed class RocketPanelController_RCKT : LaunchPanel
{
    /// <summary>Raised when the player presses the launch button.</summary>
    public event Action? OnBlastOff;

    public bool IsOpen { get; private set; }

    public void Open()
    {
        IsOpen = true;
        Sound.PlayIfIdle(SFX.spsh_ui_appear);
        Sound.PlayIfIdle(SFX.spsh_rocket_shuttleengine_loop);
        SetupPanel();
        OpenPanel();
    }

    /// <summary>Closes the launch panel and stops the engine sound.</summary>
    /// <param name="immediately">Whether to skip the closing animation, for instance because the player is leaving.</param>
    public void Close(bool immediately = false)
    {
        IsOpen = false;
        Sound.Stop(SFX.spsh_rocket_shuttleengine_loop);
        if (immediately) ClosePanelImmediately();
        else ClosePanel();
    }

    protected override void HandleCountdownNumber(int number) => Sound.PlayIfIdle($"sfx_spsh_rocket_countdown_0{number}");

    protected override void HandleLaunch()
    {
        IsOpen = false;
        Sound.Stop(SFX.spsh_rocket_shuttleengine_loop);
        Sound.PlayIfIdle(SFX.spsh_ui_button_press);
        OnBlastOff?.Invoke();
    }
}
