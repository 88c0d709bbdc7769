namespace Mobbi.Cars;

/// <summary>Drives by once, so that everybody wants a car.</summary>
public sealed class BuildACarInvitationPlayCar : Component
{
    /// <summary>How far outside the picture it begins and ends.⧉2</summary>
    const float Start = 2.5f;
    const float End = 2;

    /// <summary>The car that is seen; its front looks to the right.</summary>
    public SceneObject carGroup = null!;

    /// <summary>Once the car is past it, the customer is impressed.</summary>
    public Transform impressedTriggerPosition = null!;

    /// <summary>What the customer looks at.</summary>
    public Transform objectOfInterstTarget = null!;

    public ParticleSystem dustParticles = null!;

    /// <summary>Units a second.</summary>
    public float speed = 12;

    bool isDriveByActive;
    bool isCustomerImpressed;

    static BuildACarController Controller => BuildACarController.Instance!;

    public void DriveBy()
    {
        if (isDriveByActive) return;
        Controller.IsInvitationToPlayComplete = true;
        isDriveByActive = true;
        Transform.Position = Camera.For(this).LeftEdge(Transform.Position, beyond: Start);
        carGroup.IsActive = true;
        Run(DriveThroughScene());
    }

    protected override void OnCreated() => carGroup.IsActive = false;

    IEnumerator<Wait> DriveThroughScene()
    {
        Controller.PlayAudio(BuildACarController.AudioId.Car_engine_rev_01, Transform);
        Controller.PlayAudio(BuildACarController.AudioId.Car_engine_loop_01, Transform);
        yield return Wait.Seconds(.5f);
        dustParticles.Play();
        float end = Camera.For(this).RightEdge(Transform.Position).X + End;
        while (Transform.Position.X < end)
        {
            if (!isCustomerImpressed && Transform.Position.X > impressedTriggerPosition.Position.X)
            {
                isCustomerImpressed = true;
                Controller.CustomerImpressed();
            }
            Transform.Position += Transform.Forward * speed * Time.Delta;
            yield return Wait.Frame;
        }
        dustParticles.Stop();
        if (Controller.IsActiveScene) Controller.IntroductionRevealBubbleAndUI();
        yield return Wait.Seconds(1.5f);
        Controller.PlayAudio(BuildACarController.AudioId.StopThisLoop, Transform);
        carGroup.IsActive = false;
        isDriveByActive = false;
    }
}
