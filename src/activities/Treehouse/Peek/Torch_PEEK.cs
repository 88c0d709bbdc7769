namespace Mobbi.Treehouse;

/// <summary>The light of a torch: a spot that wanders to whatever is looked for, and the beam that leads there.</summary>
public sealed class Torch_PEEK : Component
{
    public Flashlight_PEEK flashlight = null!;
    public Transform spot = null!;

    /// <summary>Seconds until the spot is there.</summary>
    public float aimDuration = .5f;

    public Ease aimEasing = Ease.InOutSine;

    public void SetActive(bool active) => flashlight.Object.IsActive = spot.Object.IsActive = active;

    /// <summary>The beam begins there. Its depth stays.</summary>
    public void AttachFlashlight(Vector3 position) => flashlight.Transform.Position = position with { Z = flashlight.Transform.Position.Z };

    /// <summary>Moves the spot there. Its depth stays.</summary>
    public Tweener AimAt(Vector3 position)
    {
        Tweening.Kill(spot);
        return spot.MoveTo(position with { Z = spot.Position.Z }, aimDuration).Eased(aimEasing);
    }

    protected override void OnStarted() => SetActive(false);
}
