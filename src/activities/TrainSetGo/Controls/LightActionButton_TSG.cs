namespace Mobbi.TrainSetGo;

/// <summary>Changes the colour of the train's lights, with another sound each time.</summary>
public class LightActionButton_TSG : Component, IPointerDown
{
    const float LockedSeconds = 3;

    public LightButtonSettings[] buttonSettings = [];

    int currentButtonIndex;
    bool isPlaying;

    public sealed record LightButtonSettings(Picture DefaultButtonSprite, Picture PressedButtonSprite, string SoundName);

    public void OnPointerDown(PointerEvent finger)
    {
        if (!isPlaying) Run(Light());
    }

    protected override void OnDisabled() => isPlaying = false;

    IEnumerator<Wait> Light()
    {
        isPlaying = true;
        var image = this.The<UiImage>();
        TrainLightsController_TSG.Instance.OrNone()?.NextColor();
        image.Picture = buttonSettings[currentButtonIndex].PressedButtonSprite;
        Sound.Play(buttonSettings[currentButtonIndex].SoundName);
        yield return Wait.UnscaledSeconds(LockedSeconds);
        currentButtonIndex = (currentButtonIndex + 1) % buttonSettings.Length;
        image.Picture = buttonSettings[currentButtonIndex].DefaultButtonSprite;
        isPlaying = false;
    }
}
