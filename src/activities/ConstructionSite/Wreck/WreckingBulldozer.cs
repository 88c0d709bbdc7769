namespace Mobbi.ConstructionSite;

/// <summary>Races across the quay after each wreck, from one of its way points to the next, and shoves the bricks before it.</summary>
public sealed class WreckingBulldozer : Component
{
    public Transform[] wayPoints = [];
    public float topSpeed = 15;
    public float acceleration = 15;
    public float beepInterval = 1;
    public string beepClip = "site_reversing";
    public SoundSource loopSource = null!;
    public FlashingLights flashingLights = null!;

    Coroutine? drive;
    int driveCount;

    public void ClearScreenOfTowerBricks()
    {
        Restart(ref drive, ClearScreenOfTowerBricksCoroutine(wayPoints[driveCount % wayPoints.Length].Position,
            wayPoints[++driveCount % wayPoints.Length].Position));
    }

    IEnumerator<Wait> ClearScreenOfTowerBricksCoroutine(Vector3 start, Vector3 target)
    {
        Transform.SetPose(start, Angle.LookRotation(target - start));
        flashingLights.SetFlashingModeActive(true);
        loopSource.Play();
        for (float speed = 0,
            sinceBeep = beepInterval; Vector3.Dot(target - Transform.Position, Transform.Forward) > 0; sinceBeep += Time.Delta)
        {
            speed = MathF.Min(speed + acceleration * Time.Delta, topSpeed);
            Transform.Position += Transform.Forward * speed * Time.Delta;
            loopSource.Volume = loopSource.Pitch = speed / topSpeed;
            if (sinceBeep >= beepInterval)
            {
                sinceBeep = 0;
                Sound.Play(beepClip, Transform);
            }
            yield return Wait.Frame;
        }
        flashingLights.SetFlashingModeActive(false);
        while (loopSource.Volume > 0)
        {
            loopSource.Volume = loopSource.Pitch = MathF.Max(loopSource.Volume - Time.Delta, 0);
            yield return Wait.Frame;
        }
        loopSource.Stop();
    }
}
