using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Toybox.Toys.People;

/// <summary>A guest with a camera: a tap takes a photo, which flies out of it.</summary>
/// <example when="Meets people and animals" seen="AmusementPark/Teacups">
/// `Figure&lt;Photographer&gt;(…).WithCamera(photos)`, and `canvas.AddPhotos(lenses)` for what he takes
/// </example>
public class Photographer : GreetingCameoTottle
{
    public RenderTexturePhotoEffect photoEffect = null!;

    /// <summary>In his hands: photos fly from there.</summary>
    public Transform cameraTransform = null!;

    /// <summary>How high he holds it: 0 is a hanging arm, 1 one that is stretched up.⧉2</summary>
    public float leftArm = .6f;
    public float rightArm = .6f;

    /// <summary>Seconds from one photo to the next.</summary>
    public float delay;

    bool isWinding;

    /// <summary>He has taken a photo.</summary>
    public event Action? OnPhoto;

    public override bool TurnTo(Transform target, Action? doOnComplete = null) =>
        IsIdle && TrySetState(new TurnToObjectWhileHoldingState(target, doOnComplete));

    protected override void OnEnabled()
    {
        animator.SetLeftArmLiftAmount(leftArm);
        animator.SetRightArmLiftAmount(rightArm);
    }

    // Switched off, he would wind for ever.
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
        if (delay <= 0) return;
        isWinding = true;
        After(delay, () => isWinding = false);
    }

    /// <summary>There can be no photo yet.</summary>
    protected virtual void HandleHurriedTap() { }
}
