namespace Mobbi.UI;

/// <summary>
/// Visible fraction of the panels next to a carousel's centre panel, from 0 to 1. Increases with the aspect ratio of the screen.
/// </summary>
/// <param name="Min">Fraction on narrow screens.</param>
/// <param name="Max">Fraction on wide screens.</param>
readonly record struct PeekAmount(float Min, float Max)
{
    // Aspect ratio of the screen at or below which the fraction has its minimum.
    const float NarrowAspect = 1.33f;

    // Increase of the aspect ratio, starting at NarrowAspect, over which the fraction grows to its maximum.
    const float AspectRange = .67f;

    public float ForScreen(Vector2 screenSize)
    {
        float aspect = screenSize.X / screenSize.Y;
        float fraction = Math.Clamp((aspect - NarrowAspect) / AspectRange, 0, 1);
        return Min + (Max - Min) * fraction;
    }
}
