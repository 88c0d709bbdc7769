namespace Mobbi.FeelingGood;

/// <summary>Painted backdrop of the stage, which cross-fades from one picture to the next.</summary>
public sealed class BackgroundController : Component
{
    const float FadeSeconds = .5f;

    /// <summary>Renderer of the current backdrop.</summary>
    public SpriteRenderer backdropRenderer = null!;

    /// <summary>Renderer of the next backdrop, which fades in over the current one.</summary>
    public SpriteRenderer next = null!;

    /// <summary>Textures of the backdrops, in the order of <see cref="Feeling.All"/>.</summary>
    public List<Texture> backgrounds = [];

    Coroutine? crossFade;

    public void SetBackground(int index) => Restart(ref crossFade, CrossFadeTo(backgrounds[index]));

    public void SetBackgroundImmediate(int index)
    {
        crossFade?.Stop();
        SetBackdrop(backgrounds[index]);
    }

    public IEnumerator<Wait> CrossFadeTo(Texture texture)
    {
        next.Texture = texture;
        next.IsEnabled = true;
        yield return Over(FadeSeconds, progress => next.Colour = RgbaColour.White with { Alpha = progress });
        SetBackdrop(texture);
    }

    void SetBackdrop(Texture texture)
    {
        backdropRenderer.Texture = texture;
        next.IsEnabled = false;
    }
}
