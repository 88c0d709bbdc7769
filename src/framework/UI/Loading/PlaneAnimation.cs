namespace Mobbi.UI;

/// <summary>Flies loops for as long as there is something to wait for, and hurries on with each cloud that it puffs.</summary>
public class PlaneAnimation : Component
{
    const float Loop = 4, FirstPuff = .8f, BetweenPuffs = 1.3f, Boost = 1.65f;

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
            // Its own clock, which runs faster after each puff.
            for (float time = 0; time < Loop;)
            {
                boost = MathF.Max(boost - Time.Delta, 1);
                time += Time.Delta * boost;
                Transform.LocalAngles = Blend.Arc(startRotation, targetRotation, time / Loop);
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
