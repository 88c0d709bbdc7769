namespace Mobbi.WinterHoliday;

/// <summary>Santa comes driving along the ground, and takes off half way, or as soon as he is tapped.</summary>
public sealed class SantaGroundSleigh : SantaSleigh
{
    /// <summary>In the air it gets up to so many times as fast.</summary>
    const float MaxAirSpeedFactor = 3;

    public Transform takeOffPoint = null!;

    public float takeOffHeightMultiplier = 8;
    public float takeOffSpeed = 4;
    public float reindeerWalkSpeed = 2;

    /// <summary>How high it is at a share of the take-off.</summary>
    public KeyCurve takeOffPath = new((0, 0), (.35f, .2f), (1, 1));

    /// <summary>Seconds in which it noses up.</summary>
    public float turnSmoothTime = 1;

    public ParticleSystem[] pSystem = [];

    public bool Flying { get; private set; }

    public void TakeOff()
    {
        if (Flying) return;
        Flying = true;
        WaveAndRing();
        animatorReindeer.SetFloat("walkSpeed", 0);
        animatorReindeer.SetBool("isLevitating", true);
        foreach (var system in pSystem) system.Object.IsActive = true;
    }

    protected override void HandlePress()
    {
        if (Flying) base.HandlePress();
        else TakeOff();
    }

    protected override IEnumerator<Wait> Cross(Vector3 start, Vector3 end)
    {
        float way = MathF.Sign(end.X - start.X);
        float aloft = 0;
        float turning = 0;
        Flying = false;
        FaceViewer(way > 0);
        foreach (var system in pSystem) system.Object.IsActive = false;
        animatorReindeer.SetBool("isLevitating", false);
        animatorReindeer.SetFloat("walkSpeed", reindeerWalkSpeed);
        for (float time = 0; time < timeToCrossScreen;)
        {
            var ground = Vector3.Lerp(start, end, time / timeToCrossScreen);
            if (!Flying && (ground.X - takeOffPoint.Position.X) * way > 0) TakeOff();
            if (Flying)
            {
                var nose = Angle.LookRotation(end.Add(y: takeOffHeightMultiplier) - Transform.Position);
                Transform.SetPose(ground.Add(y: takeOffPath.Evaluate(MathF.Min(aloft / takeOffSpeed, 1)) * takeOffHeightMultiplier),
                    GeometryClasses.SmoothDampRotation(Transform.Rotation, nose, ref turning, turnSmoothTime));
                aloft += Time.Delta;
                time += Time.Delta * MathF.Min(aloft + 1, MaxAirSpeedFactor);
            }
            else
            {
                Transform.Position = ground;
                time += Time.Delta;
            }
            yield return Wait.Frame;
        }
        // Next time it starts from the ground again.
        Transform.Position = end;
        Leave();
    }
}
