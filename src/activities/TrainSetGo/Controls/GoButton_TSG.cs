using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Drives the train as long as it is held.</summary>
public class GoButton_TSG : Component, ITimeOutHandler, IPointerDown, IPointerUp
{
    /// <summary>Seconds that it stays down at least.</summary>
    const float ButtonUpDelay = .5f;

    public Picture? defaultSprite, pressedSprite;

    /// <summary>Drawn over the button.</summary>
    public UiImage highlight = null!;

    UiButton button = null!;
    double buttonDownTime = double.MinValue;
    bool isButtonDown;
    GlideRow? highlightSequence;

    static SceneController_TSG Play => SceneController_TSG.Instance!;

    public void OnPointerDown(PointerEvent finger)
    {
        // On its way down it can still be hit, and would drive the train out of the station.
        if (!button.IsInteractable || !Play.IsDrivingInterfaceShown) return;
        highlightSequence?.Kill();
        PlaySound(SFX.tsg_drivingcontrols_green_in);
        (buttonDownTime, isButtonDown, button.IsInteractable) = (Time.Now, true, false);
        button.The<UiImage>().Picture = pressedSprite;
        TrainController_TSG.Instance.Accelerate();
    }

    public void OnPointerUp(PointerEvent finger) => ReleaseButton();

    public void ReleaseButton() => isButtonDown = false;

    public void ResetButton()
    {
        PlaySound(SFX.tsg_drivingcontrols_green_out);
        button.The<UiImage>().Picture = defaultSprite;
        button.IsInteractable = true;
    }

    public void HandleTimeOut()
    {
        if (Play.IsDrivingInterfaceShown) Highlight();
    }

    public void Highlight()
    {
        if (isButtonDown || highlightSequence is { IsAlive: true }) return;
        PlaySound(SFX.rem_mobbi_prompt_01);
        highlightSequence = button.Glow(highlight!, 3);
    }

    protected override void OnStarted()
    {
        button = this.The<UiButton>();
        Play.RegisterTimeOutHandler(this);
    }

    protected override void OnUpdate()
    {
        if (isButtonDown) TrainController_TSG.Instance.ContinuousAcceleration();
        else if (!button.IsInteractable && Time.Now - buttonDownTime > ButtonUpDelay) ResetButton();
    }
}
