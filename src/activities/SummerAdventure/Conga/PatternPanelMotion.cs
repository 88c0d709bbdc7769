namespace Mobbi.SummerAdventure;

/// <summary>Animations of the conga pattern panel: it slides in and out at the top of the screen, and the heads on it shake.</summary>
sealed class PatternPanelMotion(CongaVineUIPanelController panel)
{
    /// <summary>Y coordinate of the hidden panel, in canvas units. The visible panel is at 0.</summary>
    const float HiddenY = 200;

    Coroutine? sliding;

    /// <summary>Hides the panel instantly, without an animation.</summary>
    public void Hide() => panel.panelGroup.AnchoredPosition = new(0, HiddenY);

    public void SlideIn(float seconds) => SlideTo(0, seconds, Easing.Back.Out);

    public void SlideOut(float seconds) => SlideTo(HiddenY, seconds, Easing.Back.In);

    /// <summary>Shakes a dancer's head on the panel for one second.</summary>
    /// <param name="amplitude">Maximum rotation to either side, in degrees. If negative, the head turns clockwise first.</param>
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
