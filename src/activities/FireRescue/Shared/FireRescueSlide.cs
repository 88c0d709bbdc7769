using Mobbi.Interactions;

namespace Mobbi.FireRescue;

/// <summary>A slide of the fire brigade. Whoever rides it jumps onto its start first.</summary>
sealed class FireRescueSlide : SlidePath
{
    const float Seconds = .75f;

    public Transform startSlidePoint = null!;

    /// <summary>The height of the jump onto it, from 0 to 1.</summary>
    public KeyCurve jumpCurve = Utils.JumpCurve;

    /// <param name="doOnComplete">Belongs to this ride, and is not called if a finger takes the figure on its way.</param>
    public void SlideDown(MobbiTottle figure, Action<MobbiTottle>? doOnComplete = null) =>
        SlideAlongPath(figure, Seconds, () => doOnComplete?.Invoke(figure));
}
