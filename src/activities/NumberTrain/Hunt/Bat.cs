namespace Mobbi.SeasonalHunt;

/// <summary>Flutters off to one side, and up.</summary>
public sealed class Bat : Component
{
    /// <summary>Over its flight, from 0 to 1: how far aside, how high in units, and how large.⧉3</summary>
    public KeyCurve xPosChangeCurve = new((0, 0), (.3f, -.06f), (.6f, .3f), (1, 1));
    public KeyCurve yPosAnimationCurve = new((0, 0), (.2f, .5f), (.4f, .3f), (.7f, 1), (1, 2.4f));
    public KeyCurve scaleAnimationCurve = new((0, .1f), (.2f, 1), (1, 1.3f));

    public float animationDuration = 2;

    protected override void OnStarted()
    {
        var start = Transform.Position;
        var size = Transform.LocalScale;
        float reach = Chance.Range(2, 10f) * (Chance.Happens(.5f) ? 1 : -1);
        Over(animationDuration, progress =>
        {
            Transform.Position = start.Add(x: reach * xPosChangeCurve.Evaluate(progress), y: yPosAnimationCurve.Evaluate(progress));
            Transform.LocalScale = size * scaleAnimationCurve.Evaluate(progress);
        }, Object.Destroy);
    }
}
