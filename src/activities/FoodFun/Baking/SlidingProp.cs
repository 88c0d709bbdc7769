namespace Mobbi.FoodFun;

/// <summary>Prop of the baking game that slides in from off-screen when needed.</summary>
/// <param name="transform">Transform of the prop. Must be at its visible position when this instance is created.</param>
/// <param name="hiddenPosition">Off-screen world position of the prop.</param>
sealed class SlidingProp(TimeToBakeController game, Transform transform, Vector3 hiddenPosition)
{
    const float SlideInSeconds = .6f;
    const float SlideOutSeconds = .3f;

    readonly Vector3 shownPosition = transform.Position;
    Coroutine? slide;

    public void Hide() => transform.Position = hiddenPosition;

    /// <summary>Slides the prop into view.</summary>
    /// <param name="arc">Peak offset from the straight path, in canvas units.</param>
    public void SlideIn(Vector3 arc) => slide = game.Over(SlideInSeconds, progress =>
    {
        var position = Vector3.Lerp(hiddenPosition, shownPosition, progress);
        transform.Position = position + arc * (TimeToBakeController.Unit * Curves.Arc(progress));
    });

    public void SlideOut()
    {
        var start = transform.Position;
        slide = game.Over(SlideOutSeconds, progress => transform.Position = Vector3.Lerp(start, hiddenPosition, progress));
    }

    public void Stop() => slide?.Stop();
}
