namespace Mobbi.FeelingGood;

/// <summary>The painted cloth behind the stage: one picture melts into the next.</summary>
public sealed class BackgroundController : Component
{
    /// <summary>What hangs there, and what comes up before it.⧉2</summary>
    public SpriteRenderer cloth = null!;
    public SpriteRenderer next = null!;

    /// <summary>One for each feeling.</summary>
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
        yield return Over(.5f, progress => next.Colour = Tint.White with { Alpha = progress });
        SetBackdrop(texture);
    }

    void SetBackdrop(Texture texture)
    {
        cloth.Texture = texture;
        next.IsEnabled = false;
    }
}
