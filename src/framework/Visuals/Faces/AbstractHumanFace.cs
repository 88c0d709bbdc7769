namespace Mobbi;

/// <summary>
/// A printed face that blinks and shows expressions for a while: the newest on top of those that were asked for before, and when none is
/// left, its usual one.
/// </summary>
public abstract class AbstractHumanFace : Component
{
    readonly record struct ExpressionData(Vector3 Expression, float Duration);

    static readonly Wait blinkDelay = Wait.Seconds(.15f);

    readonly Stack<ExpressionData> expressionStack = new();
    readonly RunToken expressions = new(), blinks = new();
    Vector3 defaultExpression = HumanExpression.Smiling;
    FaceMark? mark;
    Routine? waiting;
    bool isShut;

    /// <summary>The same faces with open and with shut eyes.</summary>
    public Picture? eyesOpenTexture, eyesClosedTexture;

    public Renderer? faceRenderer;

    /// <summary>Its place says which face shows; see <see cref="HumanExpression"/>.</summary>
    public Transform? faceExpressionTracker;

    public Vector3 DefaultExpression
    {
        get => defaultExpression;
        set
        {
            defaultExpression = value;
            mark?.Settle(value);
        }
    }

    /// <param name="humanExpression">One of <see cref="HumanExpression"/>.</param>
    /// <param name="overwriteAllPrevious">Forgets what was asked for before, in place of coming back to it.</param>
    public void PushExpression(Vector3 humanExpression, float duration, bool overwriteAllPrevious)
    {
        if (overwriteAllPrevious) expressionStack.Clear();
        expressionStack.Push(new(humanExpression, duration));
        Restart(ref waiting, OverrideExpressionRoutine(duration));
    }

    /// <summary>
    /// Shows one in place of all that was asked for, until somebody asks for another. When that has had its time, the usual one follows.
    /// </summary>
    public void SetExpression(Vector3 expression)
    {
        expressions.Cancel();
        waiting?.Stop();
        expressionStack.Clear();
        expressionStack.Push(new(expression, 0));
    }

    /// <summary>Ends the newest expression now. The one below it has its whole time again.</summary>
    public void PopExpression()
    {
        expressions.Cancel();
        expressionStack.TryPop(out _);
        // The one that has waited may be who calls.
        if (expressionStack.TryPeek(out var next)) waiting = Run(OverrideExpressionRoutine(next.Duration));
        else mark?.Put(defaultExpression);
    }

    public void ClearExpressions()
    {
        expressions.Cancel();
        waiting?.Stop();
        expressionStack.Clear();
        mark?.Put(defaultExpression);
    }

    public void BlinkEyes() => Run(Blink());

    /// <summary>Waits, and then ends the newest expression.</summary>
    public IEnumerator<Wait> OverrideExpressionRoutine(float duration)
    {
        var run = expressions.Next();
        yield return Wait.Seconds(duration);
        if (run.IsNewest) PopExpression();
    }

    /// <param name="offset">Of the face in its picture.</param>
    protected abstract void Show(Vector2 offset);

    protected override void OnCreated() => mark = new(faceExpressionTracker!);

    protected override void OnEnabled()
    {
        DefaultExpression = defaultExpression;
        // Whatever was asked for while it slept has its time now.
        if (expressionStack.TryPeek(out var top)) waiting = Run(OverrideExpressionRoutine(top.Duration));
        Run(NowAndThen.Do(blinks, 2, 4, BlinkEyes));
    }

    protected override void OnDisabled()
    {
        blinks.Cancel();
        if (isShut) Shut(false);
    }

    protected override void OnLateUpdate()
    {
        if (expressionStack.TryPeek(out var top)) mark!.Put(top.Expression);
        if (mark!.Read() is { } offset) Show(offset);
    }

    IEnumerator<Wait> Blink()
    {
        Shut(true);
        yield return blinkDelay;
        Shut(false);
    }

    void Shut(bool shut)
    {
        isShut = shut;
        faceRenderer!.Material.Values.Set(Surface.Decal, shut ? eyesClosedTexture : eyesOpenTexture);
    }
}
