namespace Mobbi.FoodFun;

/// <summary>Prop of the baking game that slides in from off the screen when it is needed.</summary>
/// <param name="transform">Transform of the prop, which is at its visible position when the instance is created.</param>
/// <param name="hiddenPosition">Position of the prop while it is off the screen, in world space.</param>
sealed class SlidingProp(TimeToBakeController game, Transform transform, Vector3 hiddenPosition)
{
    const float SlideInSeconds = .6f;
    const float SlideOutSeconds = .3f;

    readonly Vector3 shownPosition = transform.Position;
    Coroutine? slide;

    public void Hide() => transform.Position = hiddenPosition;

    /// <param name="arc">Offset from the straight line at the middle of the path, in canvas units.</param>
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
