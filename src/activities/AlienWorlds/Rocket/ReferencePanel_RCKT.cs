using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Shows what the rocket looked like, for those who want the same one again.</summary>
public sealed class ReferencePanel_RCKT : PicturePanel
{
    public ReferencePanel_RCKT() => enlargedScale = new(5.3f);

    public void ShakeForAttention()
    {
        if (IsEnlarged || IsChangingSize) return;
        Transform.PunchRotation(new(0, 0, 20), 1);
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        enlargeSound = SFX.spsh_ui_button_press;
    }
}
