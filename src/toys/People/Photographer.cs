using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Toybox.Toys.People;

/// <summary>Photographer with a camera. When tapped, takes a photo that flies out of the camera.</summary>
/// <example section="Characters" seen="AmusementPark/Teacups">
/// `AddFigure&lt;Photographer&gt;(…).WithCamera(photos)`, and `canvas.AddPhotos(lenses)` for the photos
/// </example>
public class Photographer : GreetingCameoTottle
{
    public RenderTexturePhotoEffect photoEffect = null!;

    /// <summary>Camera in the photographer's hands, from which the photos fly out.</summary>
    public Transform cameraTransform = null!;

    /// <summary>Height of the photographer's left hand, from 0 (arm hanging down) to 1 (arm raised).</summary>
    public float leftArmLift = .6f;

    /// <summary>Height of the photographer's right hand, from 0 (arm hanging down) to 1 (arm raised).</summary>
    public float rightArmLift = .6f;

    /// <summary>Minimum time between two photos, in seconds.</summary>
    public float windingSeconds;

    bool isWinding;

    /// <summary>Raised when the photographer takes a photo.</summary>
    public event Action? OnPhoto;

    public override bool TurnTo(Transform target, Action? doOnComplete = null) =>
        IsIdle && TrySetState(new TurnToObjectWhileHoldingState(target, doOnComplete));

    protected override void OnEnabled()
    {
        animator.SetLeftArmLiftAmount(leftArmLift);
        animator.SetRightArmLiftAmount(rightArmLift);
    }

    // Disabling the component cancels the timer that would reset isWinding.
    protected override void OnDisabled() => isWinding = false;

    protected override void HandleTap()
    {
        if (isWinding)
        {
            HandleHurriedTap();
            return;
        }
        ResetTimeout();
        photoEffect.TakePhoto(cameraTransform.Position);
        OnPhoto?.Invoke();
        if (windingSeconds <= 0) return;
        isWinding = true;
        After(windingSeconds, () => isWinding = false);
    }

    /// <summary>Called when the player taps the photographer again before the camera is ready.</summary>
    protected virtual void HandleHurriedTap() { }
}
