namespace Mobbi.Tottle.States;

/// <summary>State in which a figure bounces on its bottom to a position, for example at the end of a slide.</summary>
/// <param name="doOnComplete">Called when the figure has arrived. It becomes idle right afterwards. For further actions, use <see
/// cref="MobbiTottle.WhenIdle"/>.</param>
/// <param name="curveMultiplier">Height multiplier for the curve.</param>
/// <param name="curve">Height above the straight line to the end position, over normalised time (0 to 1). Defaults to <see
/// cref="BounceCurve"/>.</param>
/// <param name="duration">Duration in seconds.</param>
public class BounceOnButtState(Vector3 end, Action? doOnComplete = null, float curveMultiplier = 2, KeyframeCurve? curve = null,
    float duration = .75f) : FigOnButtState
{
    /// <summary>Height of a figure that bounces twice on its bottom, first high and then low, over normalised time (0 to 1).</summary>
    public static readonly KeyframeCurve BounceCurve =
        KeyframeCurve.Linear((0, 0), (.15f, .3f), (.3f, .4f), (.45f, .3f), (.6f, 0), (.72f, .11f), (.8f, .13f), (.88f, .11f), (1, 0));

    readonly KeyframeCurve heights = curve ?? BounceCurve;
    Vector3 start;
    float time;

    protected internal override bool IsAirborne => true;

    protected override void HandleEnter()
    {
        tottle.Detach();
        start = tottle.Transform.Position;
        base.HandleEnter();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        time += deltaTime;
        float progress = time / duration;
        if (progress < 1)
        {
            tottle.Transform.Position = Blend.Lerp(start, end, progress).Add(y: heights.Evaluate(progress) * curveMultiplier);
            return;
        }
        tottle.Transform.Position = end;
        returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        base.HandleExit();
        if (time >= duration) doOnComplete?.Invoke();
    }
}
