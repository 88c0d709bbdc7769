namespace Mobbi.SeasonalHunt;

/// <summary>Component for a bat that flies up and to one side, and then disappears.</summary>
public sealed class Bat : Component
{
    /// <summary>
    /// Curve of the horizontal offset during the flight, as a fraction of the total distance. Time is normalised from 0 to 1, as in all
    /// curves of this class.
    /// </summary>
    public KeyframeCurve xPosChangeCurve = new((0, 0), (.3f, -.06f), (.6f, .3f), (1, 1));

    /// <summary>Curve of the vertical offset during the flight, in units.</summary>
    public KeyframeCurve yPosAnimationCurve = new((0, 0), (.2f, .5f), (.4f, .3f), (.7f, 1), (1, 2.4f));

    /// <summary>Curve of the scale during the flight, as a multiple of the initial scale.</summary>
    public KeyframeCurve scaleAnimationCurve = new((0, .1f), (.2f, 1), (1, 1.3f));

    /// <summary>Duration of the flight in seconds.</summary>
    public float animationDuration = 2;

    protected override void OnStarted()
    {
        var start = Transform.Position;
        var initialScale = Transform.LocalScale;
        float distance = GameRandom.Range(2, 10f) * (GameRandom.Happens(.5f) ? 1 : -1);
        Over(animationDuration, progress =>
        {
            float x = distance * xPosChangeCurve.Evaluate(progress);
            float y = yPosAnimationCurve.Evaluate(progress);
            Transform.Position = start.Add(x: x, y: y);
            Transform.LocalScale = initialScale * scaleAnimationCurve.Evaluate(progress);
        }, Object.Destroy);
    }
}
