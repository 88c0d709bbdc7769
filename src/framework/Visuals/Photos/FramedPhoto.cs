namespace Mobbi;

/// <summary>Framed photo of an <see cref="AbstractPhotoEffect"/> that flies to the centre of the screen, and later off-screen.</summary>
/// <param name="rect">UI element of the photo.</param>
/// <param name="image">Image inside the frame.</param>
public sealed class FramedPhoto(UiRect rect, UiImage image, AbstractPhotoEffect effect)
{
    /// <summary>Duration of the flight to the centre of the screen, in seconds.</summary>
    const float FlyTime = .5f;

    /// <summary>Duration of the flight off-screen, in seconds.</summary>
    const float LeaveTime = 1;

    /// <summary>Initial scale of the photo as it flies in.</summary>
    const float StartScale = .15f;

    /// <summary>Maximum tilt of the photo once it has arrived, to either side, in degrees.</summary>
    const float MaxTilt = 10;

    /// <summary>Range of the number of full turns that the photo makes as it flies in.</summary>
    static readonly FloatRange flyInTurns = (2, 3);

    Coroutine? animation;

    /// <summary>Texture of the image inside the frame.</summary>
    public Texture? Texture
    {
        get => image.Texture;
        set => image.Texture = value;
    }

    public bool IsVisible => rect.Object.IsActive;

    /// <summary>Whether the photo is flying off-screen.</summary>
    internal bool IsLeaving { get; private set; }

    /// <summary>Plays an animation of the photo, replacing the current one.</summary>
    /// <param name="steps">Coroutine that animates the photo.</param>
    public void Play(IEnumerator<Wait> steps)
    {
        IsLeaving = false;
        effect.Restart(ref animation, steps);
    }

    /// <summary>Coroutine that shows the photo in front of all others, and makes it fly to its final position, spinning.</summary>
    /// <param name="start">Start position on the canvas, in canvas units.</param>
    /// <param name="end">Final position on the canvas, in canvas units.</param>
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

    /// <summary>Coroutine that makes the photo fly off-screen, spinning.</summary>
    /// <param name="distance">Distance in canvas units.</param>
    /// <param name="rotation">Rotation over this distance, in degrees.</param>
    internal IEnumerator<Wait> FlyOut(PhotoExit exit, float distance, float rotation)
    {
        IsLeaving = true;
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
