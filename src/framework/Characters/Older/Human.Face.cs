namespace Mobbi;

/// <summary>
/// Face of a <see cref="Human"/>: a texture whose offset selects the expression. Animation clips choose it by moving <see
/// cref="faceExpressionTracker"/>.
/// </summary>
public partial class Human
{
    /// <summary>
    /// Default duration of the smile that follows a held expression, before animations control the face again, in seconds.
    /// </summary>
    const float SmileTime = .2f;

    static readonly Wait blinkDelay = Wait.Seconds(.15f);

    /// <summary>Texture with all expressions, with open eyes.</summary>
    public Texture? eyesOpenTexture;

    /// <summary>Texture with all expressions, with closed eyes.</summary>
    public Texture? eyesClosedTexture;

    public Renderer? faceRenderer;

    /// <summary>Transform whose local position selects the expression. See <see cref="HumanExpression"/>.</summary>
    public Transform? faceExpressionTracker;

    FaceSelector? faceSelector;
    Vector3 heldExpression;
    double heldUntil;
    double smilesUntil;

    /// <summary>
    /// Holds an expression for a duration in seconds, regardless of animations, followed by a short smile. Replaces the current one.
    /// </summary>
    /// <param name="expression">One of the values of <see cref="HumanExpression"/>.</param>
    /// <param name="smile">Duration of the smile, in seconds.</param>
    public void ExpressionChange(Vector3 expression, float delay, float smile = SmileTime)
    {
        heldExpression = expression;
        // Subtract half a frame, so that rounding errors do not add one.
        heldUntil = Time.Now + delay - Time.FrameSeconds / 2;
        smilesUntil = heldUntil + smile;
    }

    /// <summary>Lets animations control the expression again, immediately.</summary>
    public void ReleaseExpression() => smilesUntil = 0;

    public override void BlinkEyes()
    {
        lastBlinkTime = Time.Now;
        if (faceRenderer.IsAlive()) RunCoroutine(Blink());
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (faceExpressionTracker.IsAlive()) faceSelector = new(faceExpressionTracker);
    }

    protected override void OnLateUpdate()
    {
        if (Time.Now < smilesUntil)
            faceExpressionTracker.AliveOrNull()?.LocalPosition = Time.Now < heldUntil ? heldExpression : HumanExpression.Smiling;
        base.OnLateUpdate();
        if (faceSelector?.Read() is { } offset && faceRenderer.IsAlive()) faceRenderer.Material.Properties.Set(Surface.DecalOffset, offset);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ReleaseExpression();
        // The object may have been deactivated during a blink.
        if (eyesOpenTexture is not null) ShowEyes(open: true);
    }

    /// <summary>Switches between the textures with open and closed eyes.</summary>
    protected void ShowEyes(bool open) =>
        faceRenderer.AliveOrNull()?.Material.Properties.Set(Surface.Decal, open ? eyesOpenTexture : eyesClosedTexture);

    IEnumerator<Wait> Blink()
    {
        ShowEyes(open: false);
        yield return blinkDelay;
        ShowEyes(open: true);
    }
}
