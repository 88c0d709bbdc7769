namespace Mobbi.WorldAnimals;

/// <summary>
/// Runs the building tutorial, in which a boy catches a falling brick, carries it to his building and connects it. On later visits, he
/// points at a cloud instead.
/// </summary>
public sealed class SandcastleInvitationPlay : Component, IPointerDown, IPointerUp
{
    /// <summary>Index of the animator layer for the boy's pointing arm.</summary>
    const int PointingArmLayer = 1;

    public HumanBrick boysBrickScript = null!;
    public Animator boysAnimator = null!;
    public InvitationPlayBlock invitationBlockScript = null!;

    /// <summary>Brick that falls into the boy's hands at the start of the tutorial. Child object of the boy.</summary>
    public Transform invitationBlock = null!;

    /// <summary>Start position of the falling brick, above the boy. Child object of the boy.</summary>
    public Transform dropStart = null!;

    /// <summary>End position of the falling brick, in the boy's hands. Child object of the boy.</summary>
    public Transform dropEnd = null!;

    /// <summary>Position and rotation of the boy when he connects the brick to his building.</summary>
    public Transform placeBlockPos = null!;

    /// <summary>Position and rotation of the boy after the tutorial.</summary>
    public Transform standingPosition = null!;

    public Transform lookAtCloud = null!;
    public float walkMaxSpeed = 2;
    public SoundSource aSource = null!;
    public SoundClip blockClick = null!;
    public SoundClip impressedClip = null!;
    public SoundClip wowClip = null!;
    public SoundClip jumpClip = null!;

    /// <summary>Delay between the start of the boy's placing animation and the connection of the brick, in seconds.</summary>
    public float blockPlacingAnimationDelay = .5f;

    /// <summary>Speed at which the boy turns, relative to his walking speed.</summary>
    public float turnSpeedMultiplier = 2;

    readonly BuildingTutorial tutorial;
    TutorialState tutorialState;
    bool pointerUp;
    bool isPointing;

    public SandcastleInvitationPlay() => tutorial = new(this);

    /// <summary>States of the building tutorial.</summary>
    enum TutorialState { Pending, Running, Complete }

    /// <summary>Whether the building tutorial is complete.</summary>
    public bool IsEndInvitationSequence => tutorialState == TutorialState.Complete;

    /// <summary>Whether the player has touched the boy, which stops him from pointing at the cloud.</summary>
    public bool InvitationInterupt { get; private set; }

    protected override void OnStarted()
    {
        SetPointingWeight(0);
        invitationBlock.LocalPosition = dropStart.LocalPosition;
    }

    /// <summary>
    /// Starts the building tutorial or, on later visits, makes the boy point at the cloud. Called when the camera has arrived at the scene.
    /// </summary>
    public void InvataionToPlay()
    {
        if (tutorialState == TutorialState.Pending) StartTutorial();
        else if (tutorialState == TutorialState.Complete && !isPointing) RunCoroutine(PointAtCloud());
    }

    void StartTutorial()
    {
        tutorialState = TutorialState.Running;
        invitationBlockScript.heldBlock.IsActive = true;
        RunCoroutine(tutorial.ShowHowToBuild());
    }

    /// <summary>Ends the tutorial. The boy then points at the cloud, unless the player has touched him in the meantime.</summary>
    internal void HandOverToPlayer()
    {
        boysBrickScript.ObjectOfInterest = Camera.Main?.Transform;
        tutorialState = TutorialState.Complete;
        BrickBuilding.Instance.InvitationToPlayComplete = true;
        if (InvitationInterupt) return;
        LookAtBriefly(lookAtCloud, seconds: 5);
        RunCoroutine(PointAtCloud());
    }

    IEnumerator<Wait> PointAtCloud()
    {
        isPointing = true;
        yield return Wait.Seconds(1.2f);
        aSource.PlayOneShot(impressedClip);
        LookAtBriefly(lookAtCloud, seconds: 5);
        yield return Over(.5f, SetPointingWeight, asLongAs: () => !InvitationInterupt);
        if (!InvitationInterupt)
        {
            LookAtBriefly(lookAtCloud, seconds: 5);
            yield return Wait.Seconds(3);
            yield return Over(.5f, progress => SetPointingWeight(1 - progress), asLongAs: () => !InvitationInterupt);
        }
        SetPointingWeight(0);
        if (Camera.Main is { } camera) LookAtBriefly(camera.Transform, seconds: 3);
        // If the player has released the boy by now, he points again the next time.
        if (pointerUp) InvitationInterupt = false;
        isPointing = false;
    }

    void LookAtBriefly(Transform target, float seconds) =>
        boysBrickScript.SetTemporaryObjectOfInterest(target, seconds, overrideCurrent: true);

    void SetPointingWeight(float weight) => boysAnimator.SetLayerWeight(PointingArmLayer, weight);

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        InvitationInterupt = true;
        pointerUp = false;
        SetPointingWeight(0);
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        pointerUp = true;
        SetPointingWeight(0);
    }
}
