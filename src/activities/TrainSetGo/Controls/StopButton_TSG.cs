namespace Mobbi.TrainSetGo;

/// <summary>What the Stop button looks and sounds like. The scene wires its click to the train's brake.</summary>
public class StopButton_TSG : Component
{
    const float PressedSeconds = 1;

    public Picture? defaultSprite, pressedSprite;

    /// <summary>Drawn over the button.</summary>
    public UiImage highlight = null!;

    public string highlightSfx = "sfx_rem_brick_movement";

    UiButton button = null!;

    public void OnButtonClick()
    {
        Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.tsg_drivingcontrols_red_in);
        Run(StayPressed());
    }

    public void Highlight()
    {
        Sound.PlayAgain(highlightSfx);
        Glides.Kill(highlight!);
        button.Glow(highlight!, 1);
    }

    // The train may ask for it to be seen before its first frame.
    protected override void OnCreated()
    {
        button = this.The<UiButton>();
        button.Clicked += OnButtonClick;
    }

    // Switched off while it was down, nobody would let it up again.
    protected override void OnDisabled() => Release();

    IEnumerator<Wait> StayPressed()
    {
        button.IsInteractable = false;
        button.The<UiImage>().Picture = pressedSprite;
        yield return Wait.UnscaledSeconds(PressedSeconds);
        Release();
    }

    void Release()
    {
        button.The<UiImage>().Picture = defaultSprite;
        button.IsInteractable = true;
    }
}
