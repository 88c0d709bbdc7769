namespace Mobbi.UnderTheSea;

/// <summary>Shipwreck that shakes and tilts while the player presses it. If it capsizes, it uncovers a treasure chest.</summary>
public sealed class PirateShip : Component, IPointerDown, IPointerUp
{
    /// <summary>Name of the animation event after which the shipwreck capsizes even if the player releases it.</summary>
    public const string PointOfNoReturnEvent = "PassedPointOfNoReturn";

    /// <summary>Name of the animation event that marks the end of the capsizing, when the shipwreck is removed.</summary>
    public const string CapsizeCompleteEvent = "CapsizeAnimComplete";

    public ParticleSystem bubbleEmiter = null!;
    public SoundSource aSource = null!;
    public SoundClip capsizeClip = SeaSounds.Book.GetClip("rising");
    public Animator animator = null!;

    readonly SmoothedSpeed shakingSpeed = new(smoothTime: .5f);
    readonly SmoothedSpeed capsizingSpeed = new(smoothTime: .5f);

    PointerEvent? heldPointer;

    public TreasureChest TreasureChest { get; set; } = null!;

    public bool IsSinking { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsSinking || heldPointer is { IsDown: true }) return;
        heldPointer = pointer;
        shakingSpeed.JumpTo(1);
        capsizingSpeed.JumpTo(1);
        if (!aSource.IsPlaying) aSource.Play();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (IsSinking || pointer != heldPointer) return;
        shakingSpeed.JumpTo(0);
        capsizingSpeed.Target = 0;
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
        shakingSpeed.Update();
        capsizingSpeed.Update();
        animator.SetFloat("shakingSpeed", shakingSpeed.Current);
        animator.SetFloat("capsizingSpeed", capsizingSpeed.Current);
    }

    void StartSinking()
    {
        IsSinking = true;
        shakingSpeed.Target = 0;
        capsizingSpeed.Target = 1;
        TreasureChest.Surface();
        bubbleEmiter.Rate = 40;
        aSource.PlayOneShot(capsizeClip);
    }
}
