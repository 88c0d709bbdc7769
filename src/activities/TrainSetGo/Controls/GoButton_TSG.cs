using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Go button, which accelerates the train while it is held down.</summary>
public class GoButton_TSG : DrivingButton, ITimeOutHandler, IPointerDown, IPointerUp
{
    /// <summary>Minimum time that the button stays down, in seconds.</summary>
    const float ButtonUpDelay = .5f;

    // Pointer that holds the button down, or null.
    PointerEvent? holdingPointer;

    bool IsButtonDown => holdingPointer is not null;

    static SceneController_TSG MainScene => SceneController_TSG.Instance;

    protected override void OnStarted() => MainScene.RegisterTimeOutHandler(this);

    public void OnPointerDown(PointerEvent pointer)
    {
        // While the panel slides out, the button can still be touched, but must not drive the train out of the station.
        if (Button.IsInteractable && MainScene.IsDrivingInterfaceShown) RunCoroutine(Drive(pointer));
    }

    IEnumerator<Wait> Drive(PointerEvent pointer)
    {
        double pressTime = Time.Now;
        holdingPointer = pointer;
        Press();
        PlaySound(SFX.tsg_drivingcontrols_green_in);
        TrainController_TSG.Instance.Accelerate();
        while (IsButtonDown || Time.Now - pressTime < ButtonUpDelay)
        {
            if (IsButtonDown) TrainController_TSG.Instance.ContinuousAcceleration();
            yield return Wait.NextFrame;
        }
        Release();
        PlaySound(SFX.tsg_drivingcontrols_green_out);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == holdingPointer) ReleaseButton();
    }

    public void ReleaseButton() => holdingPointer = null;

    public void HandleTimeOut() => Highlight();

    public void Highlight()
    {
        if (IsButtonDown || IsGlowing || !MainScene.IsDrivingInterfaceShown) return;
        PlaySound(SFX.rem_mobbi_prompt_01);
        Glow(3);
    }
}
