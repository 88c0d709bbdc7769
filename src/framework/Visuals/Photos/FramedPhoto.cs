namespace Mobbi;

/// <summary>Framed photo of an <see cref="AbstractPhotoEffect"/>. It flies to the centre of the screen and later off the screen.</summary>
/// <param name="rect">UI element of the photo.</param>
/// <param name="image">Image inside the frame.</param>
public sealed class FramedPhoto(UiRect rect, UiImage image, AbstractPhotoEffect effect)
{
    /// <summary>Duration of the photo's flight to the centre of the screen, in seconds.</summary>
    const float FlyTime = .5f;

    /// <summary>Duration of the photo's flight off the screen, in seconds.</summary>
    const float LeaveTime = 1;

    /// <summary>Scale of the photo at the start of its flight to the centre of the screen.</summary>
    const float StartScale = .15f;

    /// <summary>Maximum angle at which the photo hangs on the screen, to each side, in degrees.</summary>
    const float MaxTilt = 10;

    /// <summary>Range of the number of full turns that the photo makes on its flight to the centre of the screen.</summary>
    static readonly FloatRange flyInTurns = (2, 3);

    Coroutine? animation;

    /// <summary>Texture of the image inside the frame.</summary>
    public Texture? Texture
    {
        get => image.Texture;
        set => image.Texture = value;
    }

    public bool IsVisible => rect.Object.IsActive;

    /// <summary>Starts an animation of the photo, which replaces the current one.</summary>
    public void Play(IEnumerator<Wait> steps) => effect.Restart(ref animation, steps);

    /// <summary>
    /// Coroutine that shows the photo in front of all others, and moves it to its final position on the canvas while it spins.
    /// </summary>
    public IEnumerator<Wait> FlyIn(Vector2 start, Vector2 end)
    {
        rect.Object.IsActive = true;
        rect.Transform.MoveToFront();
        float fullTurn = GameRandom.NextValue < .5f ? -360 : 360;
        float startAngle = fullTurn * flyInTurns.PickRandom();
        float endAngle = GameRandom.Range(-MaxTilt, MaxTilt);
        yield return effect.Over(FlyTime, progress =>
        {
            float easedProgress = Easing.Quadratic.Out(progress);
            rect.AnchoredPosition = Vector2.Lerp(start, end, easedProgress);
            rect.Transform.LocalEulerAngles = new(0, 0, float.Lerp(startAngle, endAngle, easedProgress));
            rect.Transform.LocalScale = new(float.Lerp(StartScale, 1, Easing.Quadratic.In(progress)));
        });
    }

    /// <summary>Coroutine that moves the photo off the screen and rotates it.</summary>
    /// <param name="distance">Distance in canvas units.</param>
    /// <param name="rotation">Rotation over this distance, in degrees.</param>
    internal IEnumerator<Wait> FlyOut(PhotoExit exit, float distance, float rotation)
    {
        Vector2 movement = exit.Direction * distance;
        Vector2 start = rect.AnchoredPosition;
        float startAngle = rect.Transform.LocalEulerAngles.Z;
        yield return effect.Over(LeaveTime, progress =>
        {
            float easedProgress = exit.Ease(progress);
            rect.AnchoredPosition = start + movement * easedProgress;
            rect.Transform.LocalEulerAngles = new(0, 0, startAngle + rotation * easedProgress);
        });
    }

    public void Hide()
    {
        animation?.Stop();
        rect.Object.IsActive = false;
    }
}
