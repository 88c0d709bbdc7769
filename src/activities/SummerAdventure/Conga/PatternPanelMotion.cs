namespace Mobbi.SummerAdventure;

/// <summary>Movements of the pattern panel, which slides in from the upper edge of the screen, and of the heads on it.</summary>
sealed class PatternPanelMotion(CongaVineUIPanelController panel)
{
    /// <summary>Y coordinate of the hidden pattern panel, in canvas units. The Y coordinate of the visible panel is 0.</summary>
    const float HiddenY = 200;

    Coroutine? sliding;

    /// <summary>Hides the panel without an animation.</summary>
    public void Hide() => panel.panelGroup.AnchoredPosition = new(0, HiddenY);

    public void SlideIn(float seconds) => SlideTo(0, seconds, Easing.Back.Out);

    public void SlideOut(float seconds) => SlideTo(HiddenY, seconds, Easing.Back.In);

    /// <summary>Shakes a head for one second.</summary>
    /// <param name="amplitude">Maximum rotation to either side, in degrees. If negative, the head first turns clockwise.</param>
    public void Shake(UiImage slot, float amplitude) => panel.Over(1, progress =>
    {
        float angle = progress < 1 ? amplitude * MathF.Sin(3 * MathF.PI * progress) : 0;
        slot.Transform.LocalEulerAngles = new(0, 0, angle);
    });

    void SlideTo(float endY, float seconds, Func<float, float> ease)
    {
        float startY = panel.panelGroup.AnchoredPosition.Y;
        panel.Over(ref sliding, seconds,
            progress => panel.panelGroup.AnchoredPosition = new(0, startY + (endY - startY) * ease(progress)));
    }
}
