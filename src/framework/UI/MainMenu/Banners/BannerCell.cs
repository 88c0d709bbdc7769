namespace Mobbi.UI;

/// <summary>One banner. It answers only where it stands in the middle.</summary>
public class BannerCell : Component, IPointerDown, IPointerClick
{
    // Up to this share of the way to the edge, it still is in the middle.
    const float Middle = .01f;

    // Seconds that a tap may last.
    const float Tap = .35f;

    // The share of its size that it has lost at the edge.
    const float Shrinks = .15f;

    public UiImage image = null!;

    public SceneObject playButton = null!, lockIcon = null!, lockFadeImage = null!;

    /// <summary>0 in the middle, 1 at the edges.</summary>
    public float absolutePosition;

    BannerController.BannerData? _data;
    double pointerDownTime;

    public void Refresh(BannerController.BannerData data)
    {
        _data = data;
        image.Texture = data.BannerImage;
        playButton.IsActive = true;
    }

    /// <param name="position">Across the view, from 0 to 1.</param>
    public void OnPositionUpdated(float position)
    {
        absolutePosition = MathF.Abs(2 * position - 1);
        Transform.LocalScale = new(1 - Shrinks * MathF.Min(absolutePosition, 1));
    }

    public void OnPointerDown(PointerEvent finger) => pointerDownTime = Time.UnscaledNow;

    public void OnPointerClick(PointerEvent finger)
    {
        if (_data is not null && absolutePosition <= Middle && Time.UnscaledNow - pointerDownTime < Tap)
            Object.GetAbove<BannerView>()?.Tap(_data);
    }

    protected override void OnCreated()
    {
        foreach (var part in new[] { playButton, lockIcon, lockFadeImage }) part.IsActive = false;
    }
}
