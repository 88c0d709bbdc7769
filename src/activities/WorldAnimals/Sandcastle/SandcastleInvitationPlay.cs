namespace Mobbi.WorldAnimals;

/// <summary>
/// A boy shows how one builds: a block falls into his hands, he carries it to the castle, puts it down, and is pleased. From then on he
/// points at a cloud whenever he is asked.
/// </summary>
public sealed class SandcastleInvitationPlay : Component, IPointerDown, IPointerUp
{
    /// <summary>The layer of his animator that lifts the arm.</summary>
    const int PointingArm = 1;

    /// <summary>Units a second at which the block falls.</summary>
    const float FallSpeed = 10;

    bool invitationPlay = true;
    bool invitationInterupt;
    bool pointerUp;
    bool pointing;

    public HumanBrick boysBrickScript = null!;
    public Animator boysAnimator = null!;
    public InvitationPlayBlock invitationBlockScript = null!;

    /// <summary>The block that falls, and where that begins and ends. All three hang on the boy.⧉3</summary>
    public Transform invitationBlock = null!;
    public Transform dropStart = null!;
    public Transform dropEnd = null!;

    /// <summary>Where he puts it down, and where he stands otherwise.⧉2</summary>
    public Transform placeBlockPos = null!;
    public Transform standingPosition = null!;

    public Transform lookAtCloud = null!;
    public float walkMaxSpeed = 2;
    public SoundSource aSource = null!;
    public SoundClip blockClick = null!;
    public SoundClip impressedClip = null!;
    public SoundClip wowClip = null!;
    public SoundClip jumpClip = null!;

    /// <summary>Seconds from his gesture until the block clicks.</summary>
    public float blockPlacingAnimationDelay = .5f;

    /// <summary>How much faster he turns than he walks.</summary>
    public float turnSpeedMultiplier = 2;

    public bool IsEndInvitationSequence { get; private set; }

    public bool InvitationInterupt => invitationInterupt;

    Transform Boy => boysBrickScript.Transform;

    public void InvataionToPlay()
    {
        if (invitationPlay)
        {
            invitationPlay = false;
            invitationBlockScript.heldBlock.IsActive = true;
            Run(ShowHowToBuild());
        }
        else if (IsEndInvitationSequence && !pointing) Run(PointAtCloud());
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        invitationInterupt = true;
        pointerUp = false;
        LiftArm(0);
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        pointerUp = true;
        LiftArm(0);
    }

    protected override void OnStarted()
    {
        LiftArm(0);
        invitationBlock.LocalPosition = dropStart.LocalPosition;
    }

    void LiftArm(float weight) => boysAnimator.SetLayerWeight(PointingArm, weight);

    void LookAtFor(Transform target, float seconds) => boysBrickScript.SetTemporaryObjectOfInterest(target, seconds, true);

    IEnumerator<Wait> ShowHowToBuild()
    {
        yield return Wait.Seconds(1);
        boysBrickScript.ObjectOfInterest = invitationBlock;
        Vector3 high = dropStart.LocalPosition;
        Vector3 low = dropEnd.LocalPosition;
        yield return Over(Vector3.Distance(high, low) / FallSpeed, progress =>
        {
            invitationBlock.LocalPosition = Vector3.Lerp(high, low, progress);
            if (progress > .5f) boysAnimator.SetBool("HoldingBlock", true);
        });
        aSource.PlayOneShot(wowClip);

        yield return Wait.Seconds(1.5f);
        yield return Wait.For(WalkTo(placeBlockPos.Position, placeBlockPos.Rotation));
        boysAnimator.SetTrigger("PlaceBlock");
        yield return Wait.Seconds(blockPlacingAnimationDelay);
        invitationBlockScript.Appear();
        aSource.PlayOneShot(blockClick);
        boysAnimator.SetBool("HoldingBlock", false);

        yield return Wait.Seconds(1.5f);
        Jump();
        yield return Wait.For(WalkTo(standingPosition.Position, standingPosition.Rotation));
        Jump();
        boysBrickScript.ObjectOfInterest = Camera.Main?.Transform;
        IsEndInvitationSequence = true;
        BrickBuilding.Instance.InvitationToPlayComplete = true;
        if (invitationInterupt) yield break;
        LookAtFor(lookAtCloud, 5);
        Run(PointAtCloud());
    }

    void Jump()
    {
        boysAnimator.SetTrigger("Jump");
        aSource.PlayOneShot(jumpClip);
    }

    /// <summary>He turns on his way, and again as he arrives.</summary>
    IEnumerator<Wait> WalkTo(Vector3 end, Quaternion arrived)
    {
        var start = Boy.Position;
        var from = Boy.Rotation;
        var ahead = Angle.LookRotation((end - Boy.Position) with { Y = 0 });
        float seconds = Vector3.Distance(start, end) / walkMaxSpeed;
        float turnShare = 1 / (turnSpeedMultiplier * turnSpeedMultiplier);
        boysBrickScript.CurrentWalkSpeed = walkMaxSpeed;
        yield return Over(seconds, progress => Boy.SetPose(Vector3.Lerp(start, end, progress), progress < 1 - turnShare
            ? Blend.Lerp(from, ahead, progress / turnShare) : Blend.Lerp(ahead, arrived, (progress - 1 + turnShare) / turnShare)));
        boysBrickScript.CurrentWalkSpeed = 0;
    }

    IEnumerator<Wait> PointAtCloud()
    {
        pointing = true;
        yield return Wait.Seconds(1.2f);
        aSource.PlayOneShot(impressedClip);
        LookAtFor(lookAtCloud, 5);
        yield return Over(.5f, LiftArm, asLongAs: () => !invitationInterupt);
        if (!invitationInterupt)
        {
            LookAtFor(lookAtCloud, 5);
            yield return Wait.Seconds(3);
            yield return Over(.5f, progress => LiftArm(1 - progress), asLongAs: () => !invitationInterupt);
        }
        LiftArm(0);
        if (Camera.Main is { } child) LookAtFor(child.Transform, 3);
        // A short tap ends all of it, not only the moment in which it is there.
        if (pointerUp) invitationInterupt = false;
        pointing = false;
    }
}
