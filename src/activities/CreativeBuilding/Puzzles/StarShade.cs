namespace Mobbi.CreativeBuilding;

/// <summary>Overlay that darkens the scene behind the large star of a <see cref="StarController"/>, if it has one.</summary>
sealed class StarShade(StarController stars)
{
    /// <summary>Opacity of the dark overlay behind the large star, from 0 to 1.</summary>
    const float ShadeAlpha = .2f;

    /// <summary>Time that the dark overlay behind the large star takes to fade in or out, in seconds.</summary>
    const float FadeTime = .5f;

    /// <summary>Opacity at which the overlay starts to fade out, as a fraction of its previous opacity.</summary>
    const float FadeOutStart = .5f;

    Coroutine? fade;

    public void FadeIn() => stars.Restart(ref fade, Darken());

    IEnumerator<Wait> Darken()
    {
        if (stars.bigStarBackground.AliveOrNull() is not { } background || background.Get<UiImage>() is not { } shade) yield break;
        shade.ReceivesTouches = true;
        background.IsActive = true;
        yield return stars.Over(FadeTime, progress => shade.Alpha = ShadeAlpha * progress);
    }

    public void FadeOut() => stars.Restart(ref fade, Lighten());

    IEnumerator<Wait> Lighten()
    {
        if (stars.bigStarBackground.AliveOrNull()?.Get<UiImage>() is not { } shade) yield break;
        shade.ReceivesTouches = false;
        float startAlpha = shade.Alpha * FadeOutStart;
        yield return stars.Over(FadeTime, progress => shade.Alpha = startAlpha * (1 - progress));
    }
}
