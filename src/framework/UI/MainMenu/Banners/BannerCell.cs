namespace Mobbi.UI;

/// <summary>Banner in a <see cref="BannerView"/> carousel. Only the centre banner can be tapped.</summary>
public class BannerCell : Component, IPointerDown, IPointerClick
{
    /// <summary>Normalised x coordinate of the carousel's centre, from 0 (left edge) to 1 (right edge).</summary>
    internal const float CentrePosition = .5f;

    // Maximum distance from the centre at which the banner reacts to taps. See <see cref="absolutePosition"/>.
    const float CentreTolerance = .01f;

    // Reduction of the banner's scale at the edge of the carousel, as a fraction of the original scale.
    const float EdgeShrinkage = .15f;

    public UiImage image = null!;

    public SceneObject playButton = null!;
    public SceneObject lockIcon = null!;
    public SceneObject lockFadeImage = null!;

    /// <summary>Maximum duration of a tap on the banner, in seconds.</summary>
    public float maxTapSeconds = .35f;

    /// <summary>Distance of the banner from the centre of the carousel, from 0 (centre) to 1 (edge).</summary>
    public float absolutePosition;

    BannerController.BannerData? _data;
    double pointerDownTime;

    internal bool IsInCentre => absolutePosition <= CentreTolerance;

    protected override void OnCreated()
    {
        foreach (var part in new[] { playButton, lockIcon, lockFadeImage }) part.IsActive = false;
    }

    public void Refresh(BannerController.BannerData data)
    {
        _data = data;
        image.Texture = data.BannerImage;
        playButton.IsActive = true;
    }

    /// <summary>Scales the banner by its position in the carousel. It shrinks towards the edges.</summary>
    /// <param name="position">Normalised x coordinate in the carousel, from 0 (left edge) to 1 (right edge).</param>
    public void OnPositionUpdated(float position)
    {
        absolutePosition = MathF.Abs(position - CentrePosition) / CentrePosition;
        Transform.LocalScale = new(1 - EdgeShrinkage * MathF.Min(absolutePosition, 1));
    }

    public void OnPointerDown(PointerEvent pointer) => pointerDownTime = Time.UnscaledNow;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsInCentre) Tap();
    }

    /// <summary>Reports a tap to the carousel. Has no effect if the banner has been pressed for too long.</summary>
    internal void Tap()
    {
        bool isTap = Time.UnscaledNow - pointerDownTime < maxTapSeconds;
        if (isTap && _data is not null) Object.GetInParents<BannerView>()?.RaiseTapped(_data);
    }
}
