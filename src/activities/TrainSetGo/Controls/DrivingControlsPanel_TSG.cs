namespace Mobbi.TrainSetGo;

/// <summary>Panel with the train's driving buttons. Slides in from the bottom of the screen while the player can drive.</summary>
public class DrivingControlsPanel_TSG : Component
{
    const float drivingInterfaceHiddenPosition = -300;
    const float drivingInterfaceShownPosition = 0;

    public GoButton_TSG goButton = null!;

    public StopButton_TSG stopButton = null!;

    public void ShowDrivingInterface()
    {
        Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.tsg_train_on_01);
        this.Require<UiRect>().SlideTo(drivingInterfaceShownPosition, seconds: 1).WithEase(Ease.OutBounce).WhenDone(goButton.Highlight);
    }

    public void HideDrivingInterface()
    {
        goButton.ReleaseButton();
        this.Require<UiRect>().SlideTo(drivingInterfaceHiddenPosition, seconds: .5f).WithEase(Ease.Linear);
    }
}
