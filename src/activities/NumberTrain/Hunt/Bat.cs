namespace Mobbi.SeasonalHunt;

/// <summary>Component for a bat that flies out of a box, up and to one side, and then disappears.</summary>
public sealed class Bat : Component
{
    /// <summary>
    /// Curve of the bat's horizontal offset during its flight, as a fraction of the total distance. Time is normalised from 0 to 1.
    /// </summary>
    public KeyframeCurve xPosChangeCurve = new((0, 0), (.3f, -.06f), (.6f, .3f), (1, 1));

    /// <summary>Curve of the bat's vertical offset during its flight, in units. Time is normalised from 0 to 1.</summary>
    public KeyframeCurve yPosAnimationCurve = new((0, 0), (.2f, .5f), (.4f, .3f), (.7f, 1), (1, 2.4f));

    /// <summary>Curve of the bat's scale during its flight, as a multiple of the initial scale. Time is normalised from 0 to 1.</summary>
    public KeyframeCurve scaleAnimationCurve = new((0, .1f), (.2f, 1), (1, 1.3f));

    /// <summary>Duration of the bat's flight, in seconds.</summary>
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
