namespace Mobbi;

/// <summary>
/// A printed face that blinks and shows expressions for a while: the newest on top of those that were asked for before, and when none is
/// left, its usual one.
/// </summary>
public abstract class AbstractHumanFace : Component
{
    readonly record struct ExpressionData(Vector3 Expression, float Duration);

    // Seconds for which the eyes are shut.
    const float blinkDelay = .15f;

    readonly Stack<ExpressionData> expressionStack = new();
    Vector3 defaultExpression = HumanExpression.Smiling;
    FaceSelector? faceSelector;

    // Until the newest expression has had its time; and for the next blink.
    Coroutine? showing;
    Coroutine? blinking;
    bool isShut;

    /// <summary>The same faces with open and with shut eyes.⧉2</summary>
    public Texture? eyesOpenTexture;
    public Texture? eyesClosedTexture;

    public Renderer faceRenderer = null!;

    /// <summary>Its place says which face shows; see <see cref="HumanExpression"/>.</summary>
    public Transform faceExpressionTracker = null!;

    public Vector3 DefaultExpression
    {
        get => defaultExpression;
        set
        {
            defaultExpression = value;
            faceSelector?.Settle(value);
        }
    }

    /// <param name="humanExpression">One of <see cref="HumanExpression"/>.</param>
    /// <param name="overwriteAllPrevious">Forgets what was asked for before, in place of coming back to it.</param>
    public void PushExpression(Vector3 humanExpression, float duration, bool overwriteAllPrevious)
    {
        if (overwriteAllPrevious) expressionStack.Clear();
        expressionStack.Push(new(humanExpression, duration));
        Restart(ref showing, OverrideExpressionRoutine(duration));
    }

    /// <summary>
    /// Shows one in place of all that was asked for, until somebody asks for another. When that has had its time, the usual one follows.
    /// </summary>
    public void SetExpression(Vector3 expression)
    {
        showing?.Stop();
        expressionStack.Clear();
        expressionStack.Push(new(expression, 0));
    }

    /// <summary>Ends the newest expression now. The one below it has its whole time again.</summary>
    public void PopExpression()
    {
        showing?.Stop();
        expressionStack.TryPop(out _);
        if (expressionStack.TryPeek(out var next)) Restart(ref showing, OverrideExpressionRoutine(next.Duration));
        else faceSelector?.SetPosition(defaultExpression);
    }

    public void ClearExpressions()
    {
        showing?.Stop();
        expressionStack.Clear();
        faceSelector?.SetPosition(defaultExpression);
    }

    public void BlinkEyes()
    {
        Shut(true);
        After(blinkDelay, () => Shut(false));
    }

    /// <param name="offset">Of the face in its picture.</param>
    protected abstract void Show(Vector2 offset);

    protected override void OnCreated() => faceSelector = new(faceExpressionTracker);

    protected override void OnEnabled()
    {
        DefaultExpression = defaultExpression;
        // Whatever was asked for while it slept has its time now.
        if (expressionStack.TryPeek(out var top)) Restart(ref showing, OverrideExpressionRoutine(top.Duration));
        Restart(ref blinking, RandomIntervals.Repeat(2, 4, BlinkEyes));
    }

    protected override void OnDisabled()
    {
        blinking?.Stop();
        if (isShut) Shut(false);
    }

    protected override void OnLateUpdate()
    {
        if (expressionStack.TryPeek(out var top)) faceSelector?.SetPosition(top.Expression);
        if (faceSelector?.Read() is { } offset) Show(offset);
    }

    // Waits, and then ends the newest expression.
    IEnumerator<Wait> OverrideExpressionRoutine(float duration)
    {
        yield return Wait.Seconds(duration);
        PopExpression();
    }

    void Shut(bool shut)
    {
        isShut = shut;
        faceRenderer.Material.Properties.Set(Surface.Decal, shut ? eyesClosedTexture : eyesOpenTexture);
    }
}
