namespace Mobbi.AnimalNurturing;

/// <summary>Single heart on the heart panel (<see cref="AN_HeartPanelGroup"/>), which can appear, disappear, beat and flash.</summary>
sealed class PanelHeart(AN_HeartPanelGroup panel, UiImage icon)
{
    /// <summary>Time from a call to <see cref="Appear"/> until the heart is at full size, in seconds.</summary>
    public const float AppearSeconds = hideDelay + GrowSeconds;

    /// <summary>Delay before the heart grows or shrinks, in seconds.</summary>
    const float hideDelay = .1f;

    const float GrowSeconds = .3f;
    const float pulseDuration = .5f;
    const float flashDuration = .4f;
    const int BeatCount = 4;

    /// <summary>Scale of a visible heart at rest.</summary>
    const float Full = 2;

    /// <summary>Scale of a heart at the peak of its beat.</summary>
    const float BeatScale = 2.2f;

    /// <summary>Colour of a flashing heart. Almost transparent, so that the empty slot behind the heart is visible.</summary>
    static readonly RgbaColour flashColor = RgbaColour.White.WithAlpha(.15f);

    Coroutine? sizeChange;

    Transform Transform => icon.Rect.Transform;

    public void Hide() => Transform.LocalScale = default;

    public void Appear() => panel.Restart(ref sizeChange, ScaleTo(Full));

    public void Disappear() => panel.Restart(ref sizeChange, ScaleTo(0));

    public void Pulse()
    {
        Tweening.Kill(Transform);
        Transform.LocalScale = new(Full);
        Transform.ScaleTo(BeatScale, pulseDuration / 2).Repeat(2 * BeatCount, LoopMode.PingPong);
    }

    public void Flash()
    {
        Tweening.Kill(icon);
        icon.Colour = RgbaColour.White;
        icon.ColourTo(flashColor, flashDuration / 2).Repeat(2 * BeatCount, LoopMode.PingPong);
    }

    IEnumerator<Wait> ScaleTo(float scale)
    {
        yield return Wait.Seconds(hideDelay);
        Tweening.Kill(Transform);
        float startScale = Transform.LocalScale.X;
        bool isGrowing = scale > startScale;
        yield return panel.Over(GrowSeconds, progress =>
        {
            float eased = isGrowing ? Ease.OutBack.Evaluate(progress) : progress;
            Transform.LocalScale = new(float.Lerp(startScale, scale, eased));
        });
    }
}
