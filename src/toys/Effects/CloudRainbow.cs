using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>
/// Rainbow between two clouds: a cloud pops up, and a rainbow grows from it to a second cloud and disappears. The clouds and the rainbow
/// wobble when tapped.
/// </summary>
/// <example section="Scenery and effects" seen="AirplaneAdventures/Flying">
/// `sceneObject.WithRainbow&lt;CloudRainbow&gt;(cloud)`, then `DoRainbow()`
/// </example>
public class CloudRainbow : Component
{
    /// <summary>Horizontal distance from the centre of the rainbow to each cloud.</summary>
    public const float FootDistance = (RainbowArc.InnerRadius + RainbowArc.OuterRadius) / 2;

    /// <summary>Renderer of the left cloud, at the end of the rainbow. The animation moves and scales its parent.</summary>
    public ModelRenderer cloud1Renderer = null!;

    /// <summary>Renderer of the right cloud, at the start of the rainbow. The animation moves and scales its parent.</summary>
    public ModelRenderer cloud2Renderer = null!;

    public RainbowArc rainbowRenderer = null!;

    public KeyCurve scaleCurve = new((0, 1), (.4f, .8f), (.75f, 1.15f), (1, 1));
    public KeyCurve cloudWobbleCurve = new((0, 0), (.15f, 1), (.4f, -.7f), (.7f, .35f), (1, 0));

    public float cloudWobbleMagnitude = .15f;
    public float cloudWobbleDuration = .75f;
    public float innerJointWobbleMagnitude = .1f;
    public float outerJointWobbleMagnitude = .05f;

    /// <summary>Names of the rainbow's sounds, of which a random one plays each time.</summary>
    public string[] rainbowClips = ["rainbow", "harp_gliss"];

    public string cloudPuffCLip = "sfx_boing_small";

    Coroutine? show;
    Coroutine? wobble;
    Vector3 cloud2Pos;

    /// <summary>Local position from which the first cloud pops up.</summary>
    protected virtual Vector3 PopStartPosition => new(FootDistance - 1, -1.5f, -.4f);

    /// <summary>Whether the first cloud is popping up. Meanwhile, <see cref="DoRainbow"/> has no effect.</summary>
    protected bool IsPopping { get; private set; }

    Transform Cloud1Parent => cloud1Renderer.Transform.Parent!;

    Transform Cloud2Parent => cloud2Renderer.Transform.Parent!;

    /// <summary>Starts the rainbow, or restarts it if it is already visible. Has no effect while the first cloud is popping up.</summary>
    public virtual void DoRainbow()
    {
        if (!IsPopping) Restart(ref show, AnimateRainbowCoroutine());
    }

    public void LeftCloudTap()
    {
        if (cloud1Renderer.Opacity >= .5f) Wobble(-1, 1, puffs: true);
    }

    public void RightCloudTap()
    {
        if (cloud2Renderer.Opacity >= .5f) Wobble(1, -1, puffs: true);
    }

    public void RainbowTapped()
    {
        if (rainbowRenderer.IsShown) Wobble(.5f, .5f, puffs: false);
    }

    protected override void OnStarted() => cloud2Pos = Cloud2Parent.LocalPosition;

    /// <summary>Called when the last cloud has disappeared.</summary>
    protected virtual void HandleEnd() { }

    static void Fade(ModelRenderer cloud, float opacity)
    {
        cloud.Opacity = Math.Clamp(opacity, 0, 1);
        cloud.Role = opacity < 1 ? RenderRole.Transparent : RenderRole.Backdrop;
        cloud.Object.IsActive = opacity > 0;
    }

    IEnumerator<Wait> AnimateRainbowCoroutine()
    {
        var rising = Transform.MoveLocalTo(6, y: Transform.LocalPosition.Y + .5f).Eased(Ease.InOutQuad);
        var home = Transform.LocalPosition;
        try
        {
            Fade(cloud1Renderer, 0);
            Fade(cloud2Renderer, 1);
            rainbowRenderer.Show(0, 0);
            IsPopping = true;
            var from = PopStartPosition;
            yield return Over(1, p =>
            {
                float size = .25f + .75f * p;
                float width = size * scaleCurve.Evaluate(p);
                Cloud2Parent.LocalScale = new(width, size * (2 - width), size);
                Cloud2Parent.LocalPosition = Vector3.Lerp(from, cloud2Pos, Easing.Cubic.InOut(p)) with
                {
                    Y = Blend.Lerp(from.Y, cloud2Pos.Y, Easing.Back.Out(p)),
                };
            });
            IsPopping = false;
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
            HandleEnd();
        }
        finally
        {
            IsPopping = false;
            rising.Kill();
            Transform.LocalPosition = home;
        }
    }

    void Wobble(float left, float right, bool puffs)
    {
        if (puffs) Sound.Play(cloudPuffCLip, Transform);
        Sound.Play(Chance.Pick(rainbowClips), Transform);
        Over(ref wobble, cloudWobbleDuration, t =>
        {
            float swing = cloudWobbleCurve.Evaluate(t);
            cloud1Renderer.Transform.LocalScale = new(1 + swing * left * cloudWobbleMagnitude);
            cloud2Renderer.Transform.LocalScale = new(1 + swing * right * cloudWobbleMagnitude);
            rainbowRenderer.Stretch(1 + swing * innerJointWobbleMagnitude, 1 - swing * outerJointWobbleMagnitude);
        });
    }
}
