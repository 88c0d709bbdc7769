using Mobbi.Interactions;

namespace Mobbi.FireRescue;

/// <summary>The fire brigade's slide. Figures jump onto the top before sliding down.</summary>
sealed class FireRescueSlide : SlidePath
{
    const float Seconds = .75f;

    public Transform startSlidePoint = null!;

    /// <summary>Height of a figure's jump onto the slide over normalised time (0 to 1).</summary>
    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    /// <summary>Makes a figure slide down.</summary>
    /// <param name="doOnComplete">Called when the figure reaches the bottom. Not called if the player drags it off the slide.</param>
    public void SlideDown(MobbiTottle figure, Action<MobbiTottle>? doOnComplete = null) =>
        SlideAlongPath(figure, Seconds, () => doOnComplete?.Invoke(figure));
}
