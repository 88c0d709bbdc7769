namespace Mobbi;

/// <summary>
/// Base class of <see cref="Human"/> for facial expressions, which are selected by the offset into a texture atlas. Animation clips set the
/// offset by moving <see cref="faceExpressionTracker"/>.
/// </summary>
public abstract class AbstractHuman : Animal
{
    /// <summary>
    /// Default duration of the smile that follows a facial expression set by code, in seconds. Afterwards, animations control the face
    /// again.
    /// </summary>
    const float SmileTime = .2f;

    static readonly Wait blinkDelay = Wait.Seconds(.15f);

    /// <summary>Texture atlas of the facial expressions with open eyes.</summary>
    public Texture? eyesOpenTexture;

    /// <summary>Texture atlas of the facial expressions with closed eyes.</summary>
    public Texture? eyesClosedTexture;

    public Renderer? faceRenderer;

    /// <summary>Transform whose local position selects the facial expression. See <see cref="HumanExpression"/> for the values.</summary>
    public Transform? faceExpressionTracker;

    ExpressionSelector? expressionSelector;
    TimedExpression timedExpression;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (faceExpressionTracker.IsAlive()) expressionSelector = new(faceExpressionTracker);
    }

    /// <summary>
    /// Shows a facial expression for a limited time, followed by a short smile. Overrides animations and replaces the current expression.
    /// </summary>
    /// <param name="expression">One of the values of <see cref="HumanExpression"/>.</param>
    /// <param name="smileSeconds">Duration of the smile, in seconds.</param>
    /// <param name="seconds">Duration of the expression, in seconds.</param>
    public void ExpressionChange(Vector3 expression, float seconds, float smileSeconds = SmileTime) =>
        timedExpression = new(expression, seconds, smileSeconds);

    /// <summary>Ends a facial expression set by code immediately, so that animations control the face again.</summary>
    public void ReleaseExpression() => timedExpression = default;

    protected override void OnLateUpdate()
    {
        if (timedExpression.Current is { } expression) faceExpressionTracker.AliveOrNull()?.LocalPosition = expression;
        base.OnLateUpdate();
        if (expressionSelector?.ReadExpressionOffset() is { } offset && faceRenderer.IsAlive())
            faceRenderer.Material.Properties.Set(Surface.DecalOffset, offset);
    }

    public override void BlinkEyes()
    {
        lastBlinkTime = Time.Now;
        if (faceRenderer.IsAlive()) RunCoroutine(Blink());
    }

    IEnumerator<Wait> Blink()
    {
        ShowEyes(open: false);
        yield return blinkDelay;
        ShowEyes(open: true);
    }

    /// <summary>Opens or closes the eyes by switching the face texture.</summary>
    protected void ShowEyes(bool open) =>
        faceRenderer.AliveOrNull()?.Material.Properties.Set(Surface.Decal, open ? eyesOpenTexture : eyesClosedTexture);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ReleaseExpression();
        // The object may have been deactivated during a blink.
        if (eyesOpenTexture is not null) ShowEyes(open: true);
    }
}
