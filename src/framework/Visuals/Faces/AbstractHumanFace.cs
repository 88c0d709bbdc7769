namespace Mobbi;

/// <summary>
/// Base class for faces that blink and show temporary expressions. The expressions are on a stack: when the top one times out, the one
/// below returns, and finally the <see cref="DefaultExpression"/>.
/// </summary>
public abstract class AbstractHumanFace : Component
{
    /// <summary>Texture atlas of the facial expressions with open eyes.</summary>
    public Texture? eyesOpenTexture;

    /// <summary>Texture atlas of the facial expressions with closed eyes.</summary>
    public Texture? eyesClosedTexture;

    public Renderer faceRenderer = null!;

    /// <summary>Marker whose local position selects the facial expression. See <see cref="HumanExpression"/>.</summary>
    public Transform faceExpressionTracker = null!;

    readonly Stack<ExpressionData> expressionStack = new();
    readonly BlinkingEyes eyes;
    Vector3 defaultExpression = HumanExpression.Smiling;
    ExpressionSelector? expressionSelector;

    // Coroutine that removes the top expression from the stack when its duration is over.
    Coroutine? expressionTimeout;

    protected AbstractHumanFace() => eyes = new(this);

    readonly record struct ExpressionData(Vector3 Expression, float Duration);

    public Vector3 DefaultExpression
    {
        get => defaultExpression;
        set
        {
            defaultExpression = value;
            expressionSelector?.SelectImmediately(value);
        }
    }

    protected override void OnCreated() => expressionSelector = new(faceExpressionTracker);

    protected override void OnEnabled()
    {
        expressionSelector?.SelectImmediately(defaultExpression);
        // The durations of expressions that were added while the object was inactive start now.
        if (expressionStack.Count > 0) RestartTimeout();
        eyes.StartBlinking();
    }

    protected override void OnLateUpdate()
    {
        if (expressionStack.TryPeek(out var top)) expressionSelector?.Select(top.Expression);
        if (expressionSelector?.ReadExpressionOffset() is { } offset) ShowExpression(offset);
    }

    /// <summary>Shows a facial expression.</summary>
    /// <param name="offset">Texture offset of the expression in the face atlas.</param>
    protected abstract void ShowExpression(Vector2 offset);

    /// <summary>Shows a facial expression for a limited time, by pushing it onto the stack.</summary>
    /// <param name="humanExpression">One of the values of <see cref="HumanExpression"/>.</param>
    /// <param name="duration">Duration in seconds.</param>
    /// <param name="overwriteAllPrevious">Whether to discard all previous expressions, instead of returning to them afterwards.</param>
    public void PushExpression(Vector3 humanExpression, float duration, bool overwriteAllPrevious)
    {
        if (overwriteAllPrevious) expressionStack.Clear();
        expressionStack.Push(new(humanExpression, duration));
        RestartTimeout();
    }

    // Starts the duration of the top facial expression.
    void RestartTimeout() => Restart(ref expressionTimeout, OverrideExpressionRoutine(expressionStack.Peek().Duration));

    // Coroutine that removes the top facial expression from the stack after a delay in seconds.
    IEnumerator<Wait> OverrideExpressionRoutine(float duration)
    {
        yield return Wait.Seconds(duration);
        PopExpression();
    }

    /// <summary>Removes the current facial expression from the stack. The previous one returns for its full duration.</summary>
    public void PopExpression()
    {
        expressionTimeout?.Stop();
        expressionStack.TryPop(out _);
        if (expressionStack.Count > 0) RestartTimeout();
        else expressionSelector?.Select(defaultExpression);
    }

    /// <summary>
    /// Replaces all facial expressions on the stack with a new one. It has no time limit, but is also removed when an expression pushed on
    /// top of it ends.
    /// </summary>
    /// <param name="expression">One of the values of <see cref="HumanExpression"/>.</param>
    public void SetExpression(Vector3 expression)
    {
        ClearExpressionStack();
        expressionStack.Push(new(expression, Duration: 0));
    }

    public void ClearExpressions()
    {
        ClearExpressionStack();
        expressionSelector?.Select(defaultExpression);
    }

    void ClearExpressionStack()
    {
        expressionTimeout?.Stop();
        expressionStack.Clear();
    }

    public void BlinkEyes() => eyes.Blink();

    protected override void OnDisabled() => eyes.StopBlinking();
}
