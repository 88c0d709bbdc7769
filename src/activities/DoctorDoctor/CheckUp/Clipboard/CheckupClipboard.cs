using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Component for the clipboard with three medical checks. When all are complete, a signature appears on it.</summary>
sealed class CheckupClipboard : SwayingPanel
{
    public UiImage signature = null!;

    /// <summary>
    /// Paper-coloured image that covers the doctor's signature. It is wiped away from left to right, as if someone were writing.
    /// </summary>
    public UiImage signatureCover = null!;

    Coroutine? signing;

    public void RevealClipboard()
    {
        if (IsActive || !Room.IsActiveScene) return;
        IsActive = true;
        Room.PlayAudio(AudioID.ClipboardAppear);
        SwayIn();
    }

    /// <summary>Moves the clipboard off the screen.</summary>
    /// <param name="transitionMultiplier">Horizontal offset of the clipboard halfway through its transition, in canvas units.</param>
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
        Over(ref signing, seconds: .6f, t =>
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
