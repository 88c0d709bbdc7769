using Mobbi.Interactions;

namespace Mobbi.FireRescue;

/// <summary>Slide of the fire brigade. Figures jump onto its top before they slide down.</summary>
sealed class FireRescueSlide : SlidePath
{
    const float Seconds = .75f;

    public Transform startSlidePoint = null!;

    /// <summary>Curve of the figure's height during its jump onto the slide, normalised on both axes.</summary>
    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    /// <summary>Makes a figure slide down.</summary>
    /// <param name="doOnComplete">Called when the figure has reached the bottom. Not called if the player drags it off the slide.</param>
    public void SlideDown(MobbiTottle figure, Action<MobbiTottle>? doOnComplete = null) =>
        SlideAlongPath(figure, Seconds, () => doOnComplete?.Invoke(figure));
}
