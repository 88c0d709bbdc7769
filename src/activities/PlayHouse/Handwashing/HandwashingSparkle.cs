namespace Mobbi.PlayHouse;

/// <summary>A sparkle beside the star, which pulses until the game closes.</summary>
sealed class HandwashingSparkle : Component
{
    public void StartShine() => Run(Shine());

    IEnumerator<Wait> Shine()
    {
        this.Resize(0);
        for (bool grows = true; ; grows = !grows)
        {
            float from = this.ScaleOf();
            float to = grows ? Chance.Range(.75f, 1.2f) : .25f;
            yield return Over(Chance.Range(.4f, .75f), progress => this.Resize(float.Lerp(from, to, progress)));
        }
    }
}
