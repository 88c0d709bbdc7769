namespace Mobbi.UI;

/// <summary>Plane on the loading screen that flies loops and leaves clouds behind. Each cloud gives it a short burst of speed.</summary>
public class PlaneAnimation : Component
{
    // Duration of a loop that the plane flies at normal speed, in seconds.
    const float LoopSeconds = 4;

    // Delay before the plane emits the first cloud, in seconds at normal speed.
    const float FirstCloudTime = .8f;

    // Interval at which the plane emits clouds, in seconds at normal speed.
    const float CloudInterval = 1.3f;

    // Speed multiplier of the plane immediately after it has emitted a cloud. Decreases to 1.
    const float SpeedAfterCloud = 1.65f;

    /// <summary>Clouds that the plane leaves behind during a loop, in this order.</summary>
    public CloudSpawn[] cloudSprites = [];

    public Vector3 startRotation;
    public Vector3 targetRotation = new(0, 0, 360);

    float speed;
    int cloudCount;

    protected override void OnStarted()
    {
        Transform.LocalEulerAngles = default;
        RunCoroutine(Fly());
    }

    IEnumerator<Wait> Fly()
    {
        while (true)
        {
            speed = 1;
            cloudCount = 0;
            float time = 0;
            while (time < LoopSeconds)
            {
                speed = MathF.Max(speed - Time.Delta, 1);
                time += Time.Delta * speed;
                Transform.LocalEulerAngles = Blend.Slerp(startRotation, targetRotation, time / LoopSeconds);
                bool isCloudDue = time > FirstCloudTime + cloudCount * CloudInterval;
                if (isCloudDue && cloudCount < cloudSprites.Length) SpawnNextCloud();
                yield return Wait.NextFrame;
            }
        }
    }

    void SpawnNextCloud()
    {
        cloudSprites[cloudCount].Spawn();
        cloudCount++;
        speed = SpeedAfterCloud;
    }
}
