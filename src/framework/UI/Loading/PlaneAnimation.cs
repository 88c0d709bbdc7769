namespace Mobbi.UI;

/// <summary>Flies loops for as long as there is something to wait for, and hurries on with each cloud that it puffs.</summary>
public class PlaneAnimation : Component
{
    // Seconds of a loop, on the plane's own clock.
    const float Loop = 4;

    // Seconds on that clock before the first cloud, and from one to the next.
    const float FirstPuff = .8f, BetweenPuffs = 1.3f;

    // How much faster the clock runs right after a cloud.
    const float Boost = 1.65f;

    /// <summary>In the order in which they puff.</summary>
    public CloudSpawn[] cloudSprites = [];

    public Vector3 startRotation, targetRotation = new(0, 0, 360);

    protected override void OnStarted()
    {
        Transform.LocalAngles = default;
        Run(Fly());
    }

    IEnumerator<Wait> Fly()
    {
        while (true)
        {
            int puffed = 0;
            float boost = 1, nextPuff = FirstPuff;
            for (float time = 0; time < Loop;)
            {
                boost = MathF.Max(boost - Time.Delta, 1);
                time += Time.Delta * boost;
                Transform.LocalAngles = Blend.Slerp(startRotation, targetRotation, time / Loop);
                if (time > nextPuff && puffed < cloudSprites.Length)
                {
                    cloudSprites[puffed++].Spawn();
                    nextPuff += BetweenPuffs;
                    boost = Boost;
                }
                yield return Wait.Frame;
            }
        }
    }
}
