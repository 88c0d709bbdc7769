namespace Mobbi;

/// <summary>Its printed face: it blinks by another print, and movements slide a little mark that says which face shows.</summary>
public partial class Human
{
    static readonly Wait blinkDelay = Wait.Seconds(.15f);

    /// <summary>The same faces with open and with shut eyes.</summary>
    public Picture? eyesOpenTexture, eyesClosedTexture;

    public Renderer? faceRenderer;

    /// <summary>Its place says which face shows; see <see cref="HumanExpression"/>.</summary>
    public Transform? faceExpressionTracker;

    FaceMark? mark;

    public override void BlinkEyes()
    {
        lastBlinkTime = Time.Now;
        if (faceRenderer.IsAlive()) Run(Blink(faceRenderer));
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (faceExpressionTracker.IsAlive()) mark = new(faceExpressionTracker);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (mark?.Read() is { } offset && faceRenderer.IsAlive()) faceRenderer.Material.Values.Set(Surface.DecalOffset, offset);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // It may have gone to sleep in the middle of a blink.
        if (faceRenderer.IsAlive() && eyesOpenTexture is not null) faceRenderer.Material.Values.Set(Surface.Decal, eyesOpenTexture);
    }

    IEnumerator<Wait> Blink(Renderer face)
    {
        face.Material.Values.Set(Surface.Decal, eyesClosedTexture);
        yield return blinkDelay;
        face.Material.Values.Set(Surface.Decal, eyesOpenTexture);
    }
}
