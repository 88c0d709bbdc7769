namespace Mobbi.CreativeBuilding;

/// <summary>Dark overlay behind the large star of a <see cref="StarController"/>. Has no effect if the controller has no overlay.</summary>
sealed class StarShade(StarController stars)
{
    /// <summary>Opacity of the dark overlay behind the large star, from 0 to 1.</summary>
    const float ShadeAlpha = .2f;

    /// <summary>Fade duration of the dark overlay, in seconds.</summary>
    const float FadeTime = .5f;

    /// <summary>Initial opacity of the fade-out, as a fraction of the overlay's current opacity.</summary>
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
