namespace Mobbi.SpaceShuttle;

/// <summary>
/// Rim of an alien's crater. When the player misses the alien, the rim is squashed for a moment, during which the crater ignores touches.
/// </summary>
sealed class CraterRim(Mole mole)
{
    const float SquashSeconds = .1f;
    const float ReleaseSeconds = .4f;
    const float SquashedHeight = .8f;

    Coroutine? squashing;

    /// <summary>Squashes the crater's rim, which then springs back.</summary>
    public void Squash() => mole.Restart(ref squashing, SquashAndRelease());

    IEnumerator<Wait> SquashAndRelease()
    {
        mole.IsTouchable = false;
        try
        {
            yield return mole.Over(SquashSeconds, progress => SetHeight(Blend.Lerp(1, SquashedHeight, Easing.Quadratic.InOut(progress))));
            yield return mole.Over(ReleaseSeconds, progress => SetHeight(Blend.Lerp(SquashedHeight, 1, Easing.Quadratic.InOut(progress))));
        }
        finally { mole.IsTouchable = true; }
    }

    void SetHeight(float height)
    {
        float width = 1 + (1 - height) / 2;
        mole.crater.LocalScale = new(width, height, width);
    }
}
