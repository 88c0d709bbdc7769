using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Clipboard with the patient's three medical checks. When all are complete, the doctor's signature appears on it.</summary>
sealed class CheckupClipboard : SwayingPanel
{
    public UiImage signature = null!;

    /// <summary>Paper-coloured image over the doctor's signature. Wiped away from left to right, as if someone were signing.</summary>
    public UiImage signatureCover = null!;

    Coroutine? signing;

    public void RevealClipboard()
    {
        if (IsActive || !Room.IsActiveScene) return;
        IsActive = true;
        Room.PlayAudio(AudioID.ClipboardAppear);
        SwayIn();
    }

    /// <summary>Slides the clipboard off-screen along an arc.</summary>
    /// <param name="transitionMultiplier">Horizontal offset of the arc from a straight path, at its midpoint, in canvas units.</param>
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
