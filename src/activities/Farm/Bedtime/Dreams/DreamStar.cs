namespace Mobbi.Farm;

/// <summary>Large star at the end of an animal's dream. Spins in, then rocks and glitters until it flies up to the sky.</summary>
public sealed class DreamStar : Component
{
    const float GlitterRadius = 390;

    public Transform picture = null!;
    public UiRect[] glitterImages = [];

    public void RevealStar()
    {
        Object.IsActive = true;
        this.Require<UiRect>().AnchoredPosition = default;
        Transform.LocalScale = Vector3.One;
        ShowIdle();
        Over(3, t =>
        {
            float growth = MathF.Min(3 * t, 1);
            picture.LocalScale = new(Easing.Back.Out(growth));
            picture.LocalEulerAngles = new(0, 0, 360 * Easing.Cubic.Out(growth) + 6 * Curves.SineWave(t, 2));
        });
        After(.6f, CallGlitterEffect);
    }

    public void TapStar() => Over(.5f, t => picture.LocalScale = new(1 + .25f * Curves.DampedOscillation(t / 2)));

    public void ShowIdle()
    {
        StopCoroutines();
        picture.SetLocalTransform(picture.LocalPosition, Quaternion.Identity, Vector3.One);
        foreach (var glitter in glitterImages) glitter.Transform.LocalScale = default;
    }

    void CallGlitterEffect()
    {
        foreach (var glitter in glitterImages) RunCoroutine(AnimateGlitter(glitter));
    }

    IEnumerator<Wait> AnimateGlitter(UiRect glitter)
    {
        float seconds = GameRandom.Range(1, 2f);
        float size = GameRandom.Range(.5f, 1.3f);
        yield return Wait.Seconds(GameRandom.Range(0, .5f));
        while (true)
        {
            glitter.AnchoredPosition = GameRandom.PointInCircle() * GlitterRadius;
            yield return Over(seconds, t => glitter.Transform.LocalScale = new(MathF.Sin(MathF.PI * t) * size));
        }
    }
}
