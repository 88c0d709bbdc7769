namespace Mobbi.TrainSetGo;

/// <summary>Button that switches the train's lights to the next colour. Its icon and sound change with the colour.</summary>
public class LightActionButton_TSG : DrivingButton, IPointerDown
{
    const float LockedSeconds = 3;

    public LightButtonSettings[] buttonSettings = [];

    int currentButtonIndex;

    /// <summary>Textures and sound of the button for one light colour.</summary>
    public sealed record LightButtonSettings(Texture DefaultButtonSprite, Texture PressedButtonSprite, string SoundName);

    protected override void OnStarted() => Show(0);

    void Show(int index)
    {
        currentButtonIndex = index;
        defaultSprite = buttonSettings[index].DefaultButtonSprite;
        pressedSprite = buttonSettings[index].PressedButtonSprite;
        Release();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!Button.IsInteractable) return;
        TrainLightsController_TSG.Instance.NextColor();
        Sound.Play(buttonSettings[currentButtonIndex].SoundName);
        RunCoroutine(ChangeColour());
    }

    IEnumerator<Wait> ChangeColour()
    {
        Press();
        yield return Wait.UnscaledSeconds(LockedSeconds);
        Show((currentButtonIndex + 1) % buttonSettings.Length);
    }
}
