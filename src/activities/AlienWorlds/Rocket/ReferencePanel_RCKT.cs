using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Panel with a picture of the first rocket, for players who want to rebuild it.</summary>
public sealed class ReferencePanel_RCKT : PicturePanel
{
    public ReferencePanel_RCKT() => enlargedScale = new(5.3f);

    protected override void OnStarted()
    {
        base.OnStarted();
        enlargeSound = SFX.spsh_ui_button_press;
    }

    /// <summary>Shakes the picture of the rocket as an idle prompt.</summary>
    public void ShakeAsPrompt()
    {
        if (IsEnlarged || IsChangingSize) return;
        Transform.PunchRotation(new(0, 0, 20), seconds: 1);
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01);
    }
}
