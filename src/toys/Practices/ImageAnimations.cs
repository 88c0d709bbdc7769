namespace Toybox.Toys.Practices;

/// <summary>Runs the animations of a patient's images. Starting an animation replaces the previous one of the same image.</summary>
/// <param name="owner">Component whose deactivation stops all animations.</param>
sealed class ImageAnimations(Component owner)
{
    readonly Dictionary<UiImage, Coroutine> running = [];

    public bool IsRunning(UiImage image) => running.GetValueOrDefault(image) is { IsRunning: true };

    public void Stop(UiImage image) => running.GetValueOrDefault(image)?.Stop();

    /// <summary>Animates an image and then hides it. Replaces the current animation of the image.</summary>
    /// <param name="animate">Called in each frame with the progress of the animation, from 0 to 1.</param>
    /// <param name="onHidden">Called once the image is hidden.</param>
    public void StartAndHide(UiImage image, float seconds, Action<float> animate, Action onHidden)
    {
        Stop(image);
        running[image] = owner.Over(seconds, animate, onComplete: () =>
        {
            image.SetShown(false);
            onHidden();
        });
    }

    /// <summary>Fades out an image and then hides it.</summary>
    public void FadeOut(UiImage image, float seconds) =>
        StartAndHide(image, seconds, t => image.Alpha = 1 - t, onHidden: () => image.Alpha = 1);
}
