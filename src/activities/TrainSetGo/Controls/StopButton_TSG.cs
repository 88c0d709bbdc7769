namespace Mobbi.TrainSetGo;

/// <summary>
/// Component that controls the appearance and the sounds of the Stop button. The click handler, which brakes the train, is added by the
/// scene.
/// </summary>
public class StopButton_TSG : DrivingButton
{
    const float PressedSeconds = 1;

    public string highlightSfx = Audio_TrainSetGo.SFX.rem_brick_movement;

    protected override void OnCreated() => Button.Clicked += OnButtonClick;

    public void OnButtonClick()
    {
        Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.tsg_drivingcontrols_red_in);
        RunCoroutine(StayPressed());
    }

    IEnumerator<Wait> StayPressed()
    {
        Press();
        yield return Wait.UnscaledSeconds(PressedSeconds);
        Release();
    }

    public void Highlight()
    {
        Sound.Restart(highlightSfx);
        Glow(1);
    }
}
