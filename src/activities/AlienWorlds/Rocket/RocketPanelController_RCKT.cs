using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Three, two, one: whoever presses its button, launches the rocket.</summary>
public sealed class RocketPanelController_RCKT : LaunchPanel
{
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

    /// <param name="atOnce">The child leaves: it is not seen to go.</param>
    public void Close(bool atOnce = false)
    {
        IsOpen = false;
        Sound.Stop(SFX.spsh_rocket_shuttleengine_loop);
        if (atOnce) InstaClosePanel();
        else ClosePanel();
    }

    protected override void HandleNumber(int number) => Sound.PlayIfIdle($"sfx_spsh_rocket_countdown_0{number}");

    protected override void HandleLaunch()
    {
        IsOpen = false;
        Sound.Stop(SFX.spsh_rocket_shuttleengine_loop);
        Sound.PlayIfIdle(SFX.spsh_ui_button_press);
        OnBlastOff?.Invoke();
    }
}
