using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Button that closes an unfinished medical check and returns to the clipboard.</summary>
sealed class CloseButton : Component
{
    public UiRect closeGroup = null!;

    Coroutine? clipboardReveal;
    Coroutine? growing;

    public void RevealButton()
    {
        closeGroup.SetShown(true);
        Restart(ref growing, closeGroup.Grow(from: 0, to: 1, arc: 0, seconds: .6f, ease: Easing.Back.Out));
    }

    public void HideButton() => closeGroup.SetShown(false);

    public void CloseClick()
    {
        if (Room.ActiveCheckupOption is not { IsComplete: false } option) return;
        option.HideOption(SwaySeconds, SwayArc);
        After(ref clipboardReveal, seconds: .4f, Room.BringBackClipboard);
    }
}
