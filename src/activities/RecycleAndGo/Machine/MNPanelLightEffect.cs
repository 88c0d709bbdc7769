namespace Mobbi.RecycleAndGo;

/// <summary>Lamp on the recycling machine that blinks while the machine is working.</summary>
public sealed class MNPanelLightEffect : Component
{
    const int FlashCount = 4;
    const float FlashSeconds = .15f;

    /// <summary>Glow around the lamp, visible while the lamp is on.</summary>
    public SceneObject lightEffect = null!;

    public UiImage lightImage = null!;

    public Texture lightOn = null!;
    public Texture lightOff = null!;

    Coroutine? blinking;

    public void AnimateBlinkingLight()
    {
        if (IsActiveAndEnabled) Restart(ref blinking, Blink());
    }

    public void ToggleLight(bool isOn)
    {
        lightEffect.IsActive = isOn;
        lightImage.Texture = isOn ? lightOn : lightOff;
    }

    protected override void OnStarted() => ToggleLight(false);

    IEnumerator<Wait> Blink()
    {
        try
        {
            for (int i = 0; i < FlashCount; i++)
            {
                ToggleLight(true);
                yield return Wait.Seconds(FlashSeconds);
                ToggleLight(false);
                yield return Wait.Seconds(FlashSeconds);
            }
        }
        finally { ToggleLight(false); }
    }
}
