namespace Mobbi.Treehouse;

/// <summary>Light of the torch: a spot that moves to a window, and the beam that leads there.</summary>
public sealed class Torch_PEEK : Component
{
    public Flashlight_PEEK flashlight = null!;
    public Transform spot = null!;

    /// <summary>Duration of the spot's movement, in seconds.</summary>
    public float aimDuration = .5f;

    public Ease aimEasing = Ease.InOutSine;

    public void SetActive(bool active)
    {
        spot.Object.IsActive = active;
        flashlight.Object.IsActive = active;
    }

    /// <summary>Moves the start of the beam to a position. The z coordinate stays the same.</summary>
    public void AttachFlashlight(Vector3 position) => flashlight.Transform.Position = position with { Z = flashlight.Transform.Position.Z };

    /// <summary>Moves the spot to a position. The z coordinate stays the same.</summary>
    public Tweener AimAt(Vector3 position)
    {
        Tweening.Kill(spot);
        return spot.MoveTo(position with { Z = spot.Position.Z }, aimDuration).Eased(aimEasing);
    }

    protected override void OnStarted() => SetActive(false);
}
