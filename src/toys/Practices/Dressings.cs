using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Manages the dressings (bandages and plasters) on a patient, which the vacuum cleaner can pull off.</summary>
sealed class Dressings(ImageAnimations animations)
{
    /// <summary>Y coordinate above the screen where a removed dressing disappears, in canvas units.</summary>
    const float OffscreenY = 1750;

    readonly Dictionary<UiImage, (Vector2 Position, Quaternion Rotation)> initialPoses = [];

    public IEnumerable<UiImage> Images => initialPoses.Keys;

    /// <summary>Registers a dressing and stores its current position and rotation. Has no effect if it is already registered.</summary>
    public void Add(UiImage dressing) =>
        initialPoses.TryAdd(dressing, (dressing.Rect.AnchoredPosition, dressing.Transform.LocalRotation));

    /// <summary>Stops the animation of a dressing, and restores its position and rotation on the patient.</summary>
    public void ResetPose(UiImage dressing)
    {
        animations.Stop(dressing);
        var (position, rotation) = initialPoses[dressing];
        dressing.Rect.AnchoredPosition = position;
        dressing.Transform.LocalRotation = rotation;
    }

    /// <summary>Makes all visible dressings flutter upwards and off-screen.</summary>
    public void PullOffAll()
    {
        foreach (var dressing in Images.Where(CanvasPictures.IsShown)) PullOff(dressing);
    }

    void PullOff(UiImage dressing)
    {
        ResetPose(dressing);
        var start = dressing.Rect.AnchoredPosition;
        var end = new Vector2(start.X, OffscreenY);
        float duration = GameRandom.Range(1, 2f);
        float angle = GameRandom.Range(-90, 90f);
        float flutter = 8 * CanvasPictures.RandomSign();
        animations.StartAndHide(dressing, duration, Fly, onHidden: () => ResetPose(dressing));

        void Fly(float t)
        {
            dressing.Rect.AnchoredPosition = Blend.Lerp(start, end, Easing.Exponential.In(t));
            dressing.SetTilt(angle * MathF.Min(2 * t, 1) + flutter * ArcTween.HalfSine(13 * t));
        }
    }
}
