using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>The clipboard with three checks, which the doctor signs at the end.</summary>
sealed class CheckupClipboard : SwayingPanel
{
    public UiImage signature = null!;
    public UiImage signatureCover = null!;

    Coroutine? signing;

    public void RevealClipboard()
    {
        if (IsActive || !Room.IsActiveScene) return;
        IsActive = true;
        Room.PlayAudio(AudioID.ClipboardAppear);
        SwayIn();
    }

    public void HideClipboard(float duration, float transitionMultiplier)
    {
        if (!IsActive) return;
        IsActive = false;
        SwayOut(duration, transitionMultiplier);
    }

    public void RevealSignature()
    {
        signature.SetShown(true);
        signatureCover.SetShown(true);
        Room.PlayAudio(AudioID.ScribblingStart);
        Over(ref signing, .6f, t =>
        {
            signature.Alpha = MathF.Min(4 * t, 1);
            signatureCover.FillAmount = 1 - t;
        }, static () => Room.PlayAudio(AudioID.ScribblingStop));
    }

    public void HandleReset()
    {
        signing?.Stop();
        CanvasPictures.Hide([signature, signatureCover]);
    }
}
