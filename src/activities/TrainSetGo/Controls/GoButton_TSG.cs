using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Drives the train as long as it is held.</summary>
public class GoButton_TSG : DeskButton, ITimeOutHandler, IPointerDown, IPointerUp
{
    /// <summary>Seconds that it stays down at least.</summary>
    const float ButtonUpDelay = .5f;

    bool isButtonDown;

    static SceneController_TSG Play => SceneController_TSG.Instance;

    public void OnPointerDown(PointerEvent pointer)
    {
        // On its way down it can still be hit, and would drive the train out of the station.
        if (Button.IsInteractable && Play.IsDrivingInterfaceShown) Run(Drive());
    }

    public void OnPointerUp(PointerEvent pointer) => ReleaseButton();

    public void ReleaseButton() => isButtonDown = false;

    public void HandleTimeOut() => Highlight();

    public void Highlight()
    {
        if (isButtonDown || IsGlowing || !Play.IsDrivingInterfaceShown) return;
        PlaySound(SFX.rem_mobbi_prompt_01);
        Glow(3);
    }

    protected override void OnStarted() => Play.RegisterTimeOutHandler(this);

    IEnumerator<Wait> Drive()
    {
        double buttonDownTime = Time.Now;
        isButtonDown = true;
        Press();
        PlaySound(SFX.tsg_drivingcontrols_green_in);
        TrainController_TSG.Instance.Accelerate();
        while (isButtonDown || Time.Now - buttonDownTime < ButtonUpDelay)
        {
            if (isButtonDown) TrainController_TSG.Instance.ContinuousAcceleration();
            yield return Wait.Frame;
        }
        Release();
        PlaySound(SFX.tsg_drivingcontrols_green_out);
    }
}
