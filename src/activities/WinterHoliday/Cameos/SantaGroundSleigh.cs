namespace Mobbi.WinterHoliday;

/// <summary>Santa's sleigh, driving along the ground. It takes off halfway across the screen, or as soon as it is tapped.</summary>
public sealed class SantaGroundSleigh : SantaSleigh
{
    /// <summary>Maximum airborne speed of the sleigh, as a multiple of its speed on the ground.</summary>
    const float MaxAirSpeedFactor = 3;

    public Transform takeOffPoint = null!;

    /// <summary>Height gained by the sleigh during take-off, in units.</summary>
    public float takeOffHeightMultiplier = 8;

    /// <summary>Duration of the sleigh's take-off, in seconds.</summary>
    public float takeOffSpeed = 4;

    /// <summary>Playback speed of the reindeer's walking animation.</summary>
    public float reindeerWalkSpeed = 2;

    /// <summary>Take-off path of the sleigh: normalised height over normalised time (0 to 1).</summary>
    public KeyframeCurve takeOffPath = new((0, 0), (.35f, .2f), (1, 1));

    /// <summary>Smoothing time of the sleigh's upward tilt, in seconds.</summary>
    public float turnSmoothTime = 1;

    public ParticleSystem[] pSystem = [];

    float airSeconds;
    float rotationVelocity;

    public bool Flying { get; private set; }

    public void TakeOff()
    {
        if (Flying) return;
        Flying = true;
        WaveAndRing();
        animatorReindeer.SetFloat("walkSpeed", 0);
        animatorReindeer.SetBool("isLevitating", true);
        ShowParticles(true);
    }

    protected override void HandlePress()
    {
        if (Flying) base.HandlePress();
        else TakeOff();
    }

    protected override IEnumerator<Wait> Cross(Vector3 start, Vector3 end)
    {
        float direction = MathF.Sign(end.X - start.X);
        float elapsedSeconds = 0;
        StartOnGround(direction);
        while (elapsedSeconds < timeToCrossScreen)
        {
            var ground = Vector3.Lerp(start, end, elapsedSeconds / timeToCrossScreen);
            bool hasPassedTakeOffPoint = (ground.X - takeOffPoint.Position.X) * direction > 0;
            if (!Flying && hasPassedTakeOffPoint) TakeOff();
            if (Flying) FlyAbove(ground, end);
            else Transform.Position = ground;
            float speedFactor = Flying ? MathF.Min(airSeconds + 1, MaxAirSpeedFactor) : 1;
            elapsedSeconds += Time.Delta * speedFactor;
            yield return Wait.NextFrame;
        }
        // Moves the sleigh back to the ground for the next crossing.
        Transform.Position = end;
        Leave();
    }

    void StartOnGround(float direction)
    {
        airSeconds = 0;
        rotationVelocity = 0;
        Flying = false;
        FaceViewer(direction > 0);
        ShowParticles(false);
        animatorReindeer.SetBool("isLevitating", false);
        animatorReindeer.SetFloat("walkSpeed", reindeerWalkSpeed);
    }

    void ShowParticles(bool isShown)
    {
        foreach (var system in pSystem) system.Object.IsActive = isShown;
    }

    /// <summary>
    /// Moves the flying sleigh for one frame, above a position on the ground. It climbs and tilts towards the end of its path.
    /// </summary>
    void FlyAbove(Vector3 ground, Vector3 end)
    {
        float height = takeOffPath.Evaluate(MathF.Min(airSeconds / takeOffSpeed, 1)) * takeOffHeightMultiplier;
        var climbing = Angle.LookRotation(end.Add(y: takeOffHeightMultiplier) - Transform.Position);
        var rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, climbing, ref rotationVelocity, turnSmoothTime);
        Transform.SetPose(ground.Add(y: height), rotation);
        airSeconds += Time.Delta;
    }
}
