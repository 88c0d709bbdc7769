namespace Mobbi.AirplaneAdventures;

/// <summary>A cloud pops up, a rainbow grows from it to a second one and draws in after it. Taps make the clouds wobble.</summary>
public sealed class FH_CloudOnRainbow : Component
{
    public AbstractIncidental incidental = null!;

    /// <summary>The cloud at the rainbow's end, on the left, and that at its start. Each hangs on what moves and scales it.</summary>
    public ModelRenderer cloud1Renderer = null!, cloud2Renderer = null!;

    public RainbowArc rainbowRenderer = null!;

    /// <summary>Where the first cloud pops up from, in its own units.</summary>
    public Vector3 cloudPeg2;

    public KeyCurve scaleCurve = new((0, 1), (.4f, .8f), (.75f, 1.15f), (1, 1)),
        cloudWobbleCurve = new((0, 0), (.15f, 1), (.4f, -.7f), (.7f, .35f), (1, 0));
    public float cloudWobbleMagnitude = .15f, cloudWobbleDuration = .75f, innerJointWobbleMagnitude = .1f, outerJointWobbleMagnitude = .05f;
    public string[] rainbowClips = [];

    Routine? show, wobble;

    Transform Cloud1Parent => cloud1Renderer.Transform.Parent!;

    Transform Cloud2Parent => cloud2Renderer.Transform.Parent!;

    public void DoRainbow() => show ??= Run(AnimateRainbowCoroutine());

    public void LeftCloudTap()
    {
        if (cloud1Renderer.Opacity >= .5f) Wobble(-1, 1);
    }

    public void RightCloudTap()
    {
        if (cloud2Renderer.Opacity >= .5f) Wobble(1, -1);
    }

    public void RainbowTapped()
    {
        if (rainbowRenderer.IsShown) Wobble(.5f, .5f);
    }

    static void Fade(ModelRenderer cloud, float opacity)
    {
        cloud.Opacity = Math.Clamp(opacity, 0, 1);
        cloud.Role = opacity < 1 ? Role.Clear : Role.Backdrop;
        cloud.Object.IsActive = opacity > 0;
    }

    IEnumerator<Wait> AnimateRainbowCoroutine()
    {
        Transform.GlideLocalTo(6, y: Transform.LocalPosition.Y + .5f).Eased(Ease.InOutQuad);
        Fade(cloud2Renderer, 1);
        var cloud2Pos = Cloud2Parent.LocalPosition;
        yield return Over(1, p =>
        {
            float size = .25f + .75f * p, wide = size * scaleCurve.At(p);
            Cloud2Parent.LocalScale = new(wide, size * (2 - wide), size);
            Cloud2Parent.LocalPosition = Vector3.Lerp(cloudPeg2, cloud2Pos, Easing.Cubic.InOut(p)) with
            {
                Y = Blend.Between(cloudPeg2.Y, cloud2Pos.Y, Easing.Back.Out(p)),
            };
        });
        Sound.Play(Chance.Pick(rainbowClips), Transform);
        yield return Over(1.5f, p =>
        {
            float grown = Math.Clamp(4 * p - 2, 0, 1);
            rainbowRenderer.Show(0, MathF.Min(1.4f * p, 1));
            Cloud1Parent.LocalScale = new(.5f + .5f * Easing.Back.Out(grown));
            Fade(cloud1Renderer, grown);
        });
        yield return Wait.Seconds(1);
        yield return Over(1.5f, p =>
        {
            rainbowRenderer.Show(MathF.Min(1.3f * p, 1), 1);
            Cloud2Parent.LocalScale = new(1 - .5f * Easing.Back.In(MathF.Min(3 * p, 1)));
            Fade(cloud2Renderer, 2 - 6 * p);
        });
        yield return Over(.35f, p =>
        {
            Cloud1Parent.LocalScale = new(1 - .5f * Easing.Back.In(p));
            Fade(cloud1Renderer, 1 - p);
        });
        incidental.DidLeaveScreen();
    }

    void Wobble(float left, float right)
    {
        Sound.Play("sfx_boing_small", Transform);
        Over(ref wobble, cloudWobbleDuration, t =>
        {
            float swing = cloudWobbleCurve.At(t);
            cloud1Renderer.Transform.LocalScale = new(1 + swing * left * cloudWobbleMagnitude);
            cloud2Renderer.Transform.LocalScale = new(1 + swing * right * cloudWobbleMagnitude);
            rainbowRenderer.Stretch(1 + swing * innerJointWobbleMagnitude, 1 - swing * outerJointWobbleMagnitude);
        });
    }
}
