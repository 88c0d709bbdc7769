namespace Mobbi.ConstructionSite;

/// <summary>Bulldozer that drives across the quay after a tower has fallen, and pushes the bricks off-screen.</summary>
public sealed class WreckingBulldozer : Component
{
    /// <summary>Waypoints between which the bulldozer drives. Each drive starts where the previous one ended.</summary>
    public Transform[] wayPoints = [];

    public float topSpeed = 15;
    public float acceleration = 15;

    /// <summary>Interval between the bulldozer's warning beeps, in seconds.</summary>
    public float beepInterval = 1;

    public string beepClip = "site_reversing";
    public SoundSource loopSource = null!;
    public FlashingLights flashingLights = null!;

    Coroutine? drive;
    int driveCount;

    public void ClearScreenOfTowerBricks()
    {
        var start = wayPoints[driveCount % wayPoints.Length].Position;
        driveCount++;
        var end = wayPoints[driveCount % wayPoints.Length].Position;
        Restart(ref drive, ClearScreenOfTowerBricksCoroutine(start, end));
    }

    IEnumerator<Wait> ClearScreenOfTowerBricksCoroutine(Vector3 start, Vector3 target)
    {
        Transform.SetPose(start, Angle.LookRotation(target - start));
        flashingLights.SetFlashingModeActive(true);
        loopSource.Play();
        yield return Wait.For(DriveTo(target));
        flashingLights.SetFlashingModeActive(false);
        yield return Wait.For(FadeOutEngine());
        loopSource.Stop();
    }

    IEnumerator<Wait> DriveTo(Vector3 target)
    {
        float speed = 0;
        float sinceBeep = beepInterval;
        while (Vector3.Dot(target - Transform.Position, Transform.Forward) > 0)
        {
            speed = MathF.Min(speed + acceleration * Time.Delta, topSpeed);
            Transform.Position += Transform.Forward * speed * Time.Delta;
            SetEngineSound(speed / topSpeed);
            if (sinceBeep >= beepInterval)
            {
                sinceBeep = 0;
                Sound.Play(beepClip, Transform);
            }
            yield return Wait.NextFrame;
            sinceBeep += Time.Delta;
        }
    }

    /// <summary>Coroutine that fades out the engine sound over one second.</summary>
    IEnumerator<Wait> FadeOutEngine()
    {
        while (loopSource.Volume > 0)
        {
            SetEngineSound(MathF.Max(loopSource.Volume - Time.Delta, 0));
            yield return Wait.NextFrame;
        }
    }

    void SetEngineSound(float level)
    {
        loopSource.Pitch = level;
        loopSource.Volume = level;
    }
}
