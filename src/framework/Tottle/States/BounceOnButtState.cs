namespace Mobbi.Tottle.States;

/// <summary>The bump at the end of a slide: it bounces on its bottom to a place, unless a finger takes it first.</summary>
/// <param name="curve">The height above the straight way, from 0 to 1, such as <see cref="BounceCurve"/>.</param>
/// <param name="duration">Seconds.</param>
/// <param name="doAlways">However it ends.</param>
/// <param name="doOnComplete">Only if it arrives. It is idle right after this call, so ask for more by
/// <see cref="MobbiTottle.WhenIdle"/>.</param>
public class BounceOnButtState(Vector3 end, KeyCurve curve, float curveMultiplier = 2, Action? doOnComplete = null,
    float duration = BounceOnButtState.Duration, Action? doAlways = null) : FigOnButtState
{
    public const float Duration = .75f;

    /// <summary>One large bounce and a small one.</summary>
    public static readonly KeyCurve BounceCurve =
        KeyCurve.Linear((0, 0), (.15f, .3f), (.3f, .4f), (.45f, .3f), (.6f, 0), (.72f, .11f), (.8f, .13f), (.88f, .11f), (1, 0));

    Vector3 start;
    float time;

    protected internal override bool IsUnderWay => true;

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
        tottle.Transform.Position = progress < 1
            ? Blend.Lerp(start, end, progress).Add(y: curve.Evaluate(progress) * curveMultiplier) : end;
        if (progress >= 1) returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        base.HandleExit();
        if (time >= duration) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }
}
