namespace Mobbi.Cars;

/// <summary>Sample car that drives past the workshop once, to show the player and the customer what can be built.</summary>
public sealed class BuildACarInvitationPlayCar : Component
{
    /// <summary>Distance beyond the left edge of the screen at which the sample car starts, in units.</summary>
    const float StartMargin = 2.5f;

    /// <summary>Distance beyond the right edge of the screen at which the sample car stops, in units.</summary>
    const float EndMargin = 2;

    /// <summary>Visible child object of the sample car, which faces right.</summary>
    public SceneObject carGroup = null!;

    /// <summary>Position at which the sample car impresses the customer.</summary>
    public Transform impressedTriggerPosition = null!;

    /// <summary>Target that the impressed customer looks at.</summary>
    public Transform objectOfInterstTarget = null!;

    public ParticleSystem dustParticles = null!;

    /// <summary>Speed of the sample car, in units per second.</summary>
    public float speed = 12;

    bool isDriveByActive;
    bool isCustomerImpressed;

    static BuildACarController Controller => BuildACarController.Instance!;

    public void DriveBy()
    {
        if (isDriveByActive) return;
        Controller.IsInvitationToPlayComplete = true;
        isDriveByActive = true;
        Transform.Position = Camera.GetCameraOf(this).GetLeftEdge(Transform.Position, distance: StartMargin);
        carGroup.IsActive = true;
        RunCoroutine(DriveThroughScene());
    }

    protected override void OnCreated() => carGroup.IsActive = false;

    IEnumerator<Wait> DriveThroughScene()
    {
        Controller.PlayAudio(BuildACarController.AudioId.Car_engine_rev_01, Transform);
        Controller.PlayAudio(BuildACarController.AudioId.Car_engine_loop_01, Transform);
        yield return Wait.Seconds(.5f);
        dustParticles.Play();
        float endX = Camera.GetCameraOf(this).GetRightEdge(Transform.Position).X + EndMargin;
        while (Transform.Position.X < endX)
        {
            bool hasPassedCustomer = Transform.Position.X > impressedTriggerPosition.Position.X;
            if (!isCustomerImpressed && hasPassedCustomer)
            {
                isCustomerImpressed = true;
                Controller.CustomerImpressed();
            }
            Transform.Position += Transform.Forward * speed * Time.Delta;
            yield return Wait.NextFrame;
        }
        dustParticles.Stop();
        if (Controller.IsActiveScene) Controller.IntroductionRevealBubbleAndUI();
        yield return Wait.Seconds(1.5f);
        Controller.PlayAudio(BuildACarController.AudioId.StopThisLoop, Transform);
        carGroup.IsActive = false;
        isDriveByActive = false;
    }
}
