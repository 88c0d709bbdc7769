namespace Mobbi;

/// <summary>Its printed face: it blinks by another print, and movements slide a little mark that says which face shows.</summary>
public partial class Human
{
    /// <summary>Seconds of smile between a face that was held and those of its movements.</summary>
    const float SmileTime = .2f;

    static readonly Wait blinkDelay = Wait.Seconds(.15f);

    /// <summary>The same faces with open and with shut eyes.⧉2</summary>
    public Texture? eyesOpenTexture;
    public Texture? eyesClosedTexture;

    public Renderer? faceRenderer;

    /// <summary>Its place says which face shows; see <see cref="HumanExpression"/>.</summary>
    public Transform? faceExpressionTracker;

    FaceSelector? faceSelector;
    Vector3 heldExpression;
    double heldUntil;
    double smilesUntil;

    /// <summary>Holds a face for so many seconds, whatever it does, and smiles for a moment afterwards. A newer one takes over.</summary>
    /// <param name="expression">One of <see cref="HumanExpression"/>.</param>
    public void ExpressionChange(Vector3 expression, float delay, float smile = SmileTime)
    {
        heldExpression = expression;
        // Half a frame less, so that rounding never holds it for one more.
        heldUntil = Time.Now + delay - Time.Step / 2;
        smilesUntil = heldUntil + smile;
    }

    /// <summary>Gives the face back to its movements now.</summary>
    public void ReleaseExpression() => smilesUntil = 0;

    public override void BlinkEyes()
    {
        lastBlinkTime = Time.Now;
        if (faceRenderer.IsAlive()) Run(Blink());
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (faceExpressionTracker.IsAlive()) faceSelector = new(faceExpressionTracker);
    }

    protected override void OnLateUpdate()
    {
        if (Time.Now < smilesUntil)
            faceExpressionTracker.OrNull()?.LocalPosition = Time.Now < heldUntil ? heldExpression : HumanExpression.Smiling;
        base.OnLateUpdate();
        if (faceSelector?.Read() is { } offset && faceRenderer.IsAlive()) faceRenderer.Material.Properties.Set(Surface.DecalOffset, offset);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ReleaseExpression();
        // It may have gone to sleep in the middle of a blink.
        if (eyesOpenTexture is not null) ShowEyes(open: true);
    }

    /// <summary>By another print of its face.</summary>
    protected void ShowEyes(bool open) =>
        faceRenderer.OrNull()?.Material.Properties.Set(Surface.Decal, open ? eyesOpenTexture : eyesClosedTexture);

    IEnumerator<Wait> Blink()
    {
        ShowEyes(open: false);
        yield return blinkDelay;
        ShowEyes(open: true);
    }
}
