namespace Mobbi.SeasonalHunt;

/// <summary>Bat that flies out of a box, up and to one side, and disappears.</summary>
public sealed class Bat : Component
{
    /// <summary>Horizontal offset during the flight, as a fraction of the total distance, over normalised time (0 to 1).</summary>
    public KeyframeCurve xPosChangeCurve = new((0, 0), (.3f, -.06f), (.6f, .3f), (1, 1));

    /// <summary>Vertical offset during the flight, in units, over normalised time (0 to 1).</summary>
    public KeyframeCurve yPosAnimationCurve = new((0, 0), (.2f, .5f), (.4f, .3f), (.7f, 1), (1, 2.4f));

    /// <summary>Scale during the flight, as a multiple of the initial scale, over normalised time (0 to 1).</summary>
    public KeyframeCurve scaleAnimationCurve = new((0, .1f), (.2f, 1), (1, 1.3f));

    /// <summary>Duration of the flight, in seconds.</summary>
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
