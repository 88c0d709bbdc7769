using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Leaves a check before it is done.</summary>
sealed class CloseButton : Component
{
    public UiRect closeGroup = null!;

    Coroutine? clipboardReveal;
    Coroutine? spawn;

    public void RevealButton()
    {
        closeGroup.SetShown(true);
        Restart(ref spawn, closeGroup.Grow(0, 1, 0, .6f, ease: Easing.Back.Out));
    }

    public void HideButton() => closeGroup.SetShown(false);

    public void CloseClick()
    {
        if (Room.ActiveCheckupOption is not { IsComplete: false } option) return;
        option.HideOption(SwaySeconds, SwayArc);
        After(ref clipboardReveal, .4f, Room.BringBackClipboard);
    }
}
