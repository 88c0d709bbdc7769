namespace Mobbi.Treehouse;

/// <summary>Light of the torch: a light spot that moves to a window, and the beam between the torch and the spot.</summary>
public sealed class Torch_PEEK : Component
{
    public Flashlight_PEEK flashlight = null!;
    public Transform spot = null!;

    /// <summary>Time that the torch takes to aim at a window, in seconds.</summary>
    public float aimDuration = .5f;

    public Ease aimEasing = Ease.InOutSine;

    protected override void OnStarted() => SetActive(false);

    public void SetActive(bool active)
    {
        spot.Object.IsActive = active;
        flashlight.Object.IsActive = active;
    }

    /// <summary>Moves the start of the light beam to a position, keeping its z coordinate.</summary>
    public void AttachFlashlight(Vector3 position) => flashlight.Transform.Position = position with { Z = flashlight.Transform.Position.Z };

    /// <summary>Aims the torch at a position by moving the light spot there. The spot keeps its z coordinate.</summary>
    public Tweener AimAt(Vector3 position)
    {
        Tweening.Kill(spot);
        return spot.MoveTo(position with { Z = spot.Position.Z }, aimDuration).WithEase(aimEasing);
    }
}
