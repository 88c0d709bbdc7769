namespace Mobbi.UnderTheSea;

/// <summary>
/// Component for a shipwreck that shakes and tilts while the player presses it. When it capsizes, it uncovers a treasure chest.
/// </summary>
public sealed class PirateShip : Component, IPointerDown, IPointerUp
{
    /// <summary>Name of the animation event at which the shipwreck can no longer right itself.</summary>
    public const string PointOfNoReturnEvent = "PassedPointOfNoReturn";

    /// <summary>Name of the animation event at which the shipwreck has sunk.</summary>
    public const string CapsizeCompleteEvent = "CapsizeAnimComplete";

    public ParticleSystem bubbleEmiter = null!;
    public SoundSource aSource = null!;
    public SoundClip capsizeClip = SeaSounds.Book.GetClip("rising");
    public Animator animator = null!;

    float targetShakeSpeed;
    float smoothedShakeSpeed;
    float shakingSpeedChangeVelocity;
    float targetCapsizeSpeed;
    float smoothedCapsizeSpeed;
    float capsizingSpeedChangeVelocity;

    public TreasureChest TreasureChest { get; set; } = null!;

    public bool IsSinking { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsSinking) return;
        targetShakeSpeed = 1;
        smoothedShakeSpeed = 1;
        targetCapsizeSpeed = 1;
        smoothedCapsizeSpeed = 1;
        if (!aSource.IsPlaying) aSource.Play();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (IsSinking) return;
        targetCapsizeSpeed = 0;
        targetShakeSpeed = 0;
        smoothedShakeSpeed = 0;
    }

    public void CannonPointerDown(PointerEvent pointer)
    {
        if (IsSinking) return;
        OnPointerDown(pointer);
        SubmarineController.Instance.subCamController.ShakeCamera(-Vector3.UnitZ, 1);
        SubmarineController.Instance.voices.ReactToCannonShot();
    }

    protected override void OnStarted() => animator.EventReached += name =>
    {
        if (name == PointOfNoReturnEvent) StartSinking();
        else if (name == CapsizeCompleteEvent) Object.Destroy();
    };

    protected override void OnUpdate()
    {
        smoothedShakeSpeed = Smooth.Damp(smoothedShakeSpeed, targetShakeSpeed, ref shakingSpeedChangeVelocity, smoothTime: .5f);
        smoothedCapsizeSpeed = Smooth.Damp(smoothedCapsizeSpeed, targetCapsizeSpeed, ref capsizingSpeedChangeVelocity, smoothTime: .5f);
        animator.SetFloat("shakingSpeed", smoothedShakeSpeed);
        animator.SetFloat("capsizingSpeed", smoothedCapsizeSpeed);
    }

    void StartSinking()
    {
        IsSinking = true;
        targetShakeSpeed = 0;
        targetCapsizeSpeed = 1;
        TreasureChest.Surface();
        bubbleEmiter.Rate = 40;
        aSource.PlayOneShot(capsizeClip);
    }
}
