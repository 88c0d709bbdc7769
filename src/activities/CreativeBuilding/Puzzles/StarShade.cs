namespace Mobbi.CreativeBuilding;

/// <summary>Overlay that darkens the scene behind the large star of a <see cref="StarController"/>, if it has one.</summary>
sealed class StarShade(StarController stars)
{
    /// <summary>Opacity of the dark overlay behind the large star, from 0 to 1.</summary>
    const float ShadeAlpha = .2f;

    /// <summary>Time that the dark overlay behind the large star takes to fade in or out, in seconds.</summary>
    const float FadeTime = .5f;

    Coroutine? backgroundFade;

    public void FadeIn() => stars.Restart(ref backgroundFade, Darken());

    IEnumerator<Wait> Darken()
    {
        if (stars.bigStarBackground.AliveOrNull() is not { } background || background.Get<UiImage>() is not { } shade) yield break;
        shade.ReceivesTouches = true;
        background.IsActive = true;
        yield return stars.Over(FadeTime, progress => shade.Alpha = ShadeAlpha * progress);
    }

    public void FadeOut() => stars.Restart(ref backgroundFade, Lighten());

    IEnumerator<Wait> Lighten()
    {
        if (stars.bigStarBackground.AliveOrNull()?.Get<UiImage>() is not { } shade) yield break;
        shade.ReceivesTouches = false;
        float startAlpha = shade.Alpha;
        // The additional factor FadeTime makes the shade much lighter immediately.
        yield return stars.Over(FadeTime, progress => shade.Alpha = startAlpha * FadeTime * (1 - progress));
    }
}
