namespace Mobbi.TrainSetGo;

/// <summary>Appearance and sounds of the Stop button. The scene adds the click handler that brakes the train.</summary>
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
