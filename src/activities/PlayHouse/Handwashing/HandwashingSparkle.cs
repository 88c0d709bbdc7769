namespace Mobbi.PlayHouse;

/// <summary>Sparkle beside the star at the end of the hand-washing game. Pulses until the game closes.</summary>
sealed class HandwashingSparkle : Component
{
    public void StartShine() => RunCoroutine(Shine());

    IEnumerator<Wait> Shine()
    {
        this.SetScale(0);
        bool isGrowing = true;
        while (true)
        {
            float startScale = this.GetScale();
            float endScale = isGrowing ? GameRandom.Range(.75f, 1.2f) : .25f;
            yield return Over(GameRandom.Range(.4f, .75f), progress => this.SetScale(float.Lerp(startScale, endScale, progress)));
            isGrowing = !isGrowing;
        }
    }
}
