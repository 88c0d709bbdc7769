namespace Mobbi.TrainSetGo;

/// <summary>Go and Stop. They come up from below when the train can be driven.</summary>
public class DrivingControlsPanel_TSG : Component
{
    const float drivingInterfaceHiddenPosition = -300, drivingInterfaceShownPosition = 0;

    public GoButton_TSG goButton = null!;

    public StopButton_TSG stopButton = null!;

    UiRect rectTransform = null!;

    public void ShowDrivingInterface()
    {
        Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.tsg_train_on_01);
        SlideTo(drivingInterfaceShownPosition, 1, Ease.OutBounce).WhenDone(goButton.Highlight);
    }

    public void HideDrivingInterface()
    {
        goButton.ReleaseButton();
        SlideTo(drivingInterfaceHiddenPosition, .5f, Ease.Linear);
    }

    protected override void OnCreated() => rectTransform = this.The<UiRect>();

    Glide SlideTo(float height, float seconds, Ease ease)
    {
        Glides.Kill(rectTransform);
        return Glides.To(rectTransform, () => rectTransform.AnchoredPosition.Y, height, seconds,
            y => rectTransform.AnchoredPosition = rectTransform.AnchoredPosition with { Y = y }).Eased(ease);
    }
}
