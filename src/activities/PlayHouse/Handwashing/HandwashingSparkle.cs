namespace Mobbi.PlayHouse;

/// <summary>Sparkle beside the star. It pulses until the game closes.</summary>
sealed class HandwashingSparkle : Component
{
    public void StartShine() => Run(Shine());

    IEnumerator<Wait> Shine()
    {
        this.Resize(0);
        bool isGrowing = true;
        while (true)
        {
            float startScale = this.ScaleOf();
            float endScale = isGrowing ? Chance.Range(.75f, 1.2f) : .25f;
            yield return Over(Chance.Range(.4f, .75f), progress => this.Resize(float.Lerp(startScale, endScale, progress)));
            isGrowing = !isGrowing;
        }
    }
}
