namespace Mobbi;

/// <summary>
/// Framed photo that an <see cref="AbstractPhotoEffect"/> shows. It flies to the centre of the screen and later off the screen.
/// </summary>
/// <param name="rect">UI element of the photo.</param>
/// <param name="picture">Image inside the frame.</param>
public sealed class FramedPhoto(UiRect rect, UiImage picture, AbstractPhotoEffect effect)
{
    /// <summary>Duration of the photo's flight to the centre of the screen, in seconds.</summary>
    const float FlyTime = .5f;

    /// <summary>Duration of the photo's flight off the screen, in seconds.</summary>
    const float LeaveTime = 1;

    /// <summary>Scale of the photo at the start of its flight to the centre of the screen.</summary>
    const float StartScale = .15f;

    /// <summary>Speed of a photo that is swiped away, as a multiple of the normal speed.</summary>
    const float SwipeSpeed = 1.5f;

    Coroutine? animation;

    /// <summary>Picture inside the frame.</summary>
    public Texture? Picture
    {
        get => picture.Texture;
        set => picture.Texture = value;
    }

    public bool IsVisible => rect.Object.IsActive;

    /// <summary>Starts an animation of the photo, which replaces the current one.</summary>
    public void Play(IEnumerator<Wait> steps) => effect.Restart(ref animation, steps);

    /// <summary>Coroutine that shows the photo in front of all others, and moves it to its place on the canvas while it spins.</summary>
    public IEnumerator<Wait> FlyIn(Vector2 start, Vector2 end)
    {
        rect.Object.IsActive = true;
        rect.Transform.MoveToFront();
        float startAngle = (GameRandom.NextValue < .5f ? -360 : 360) * GameRandom.Range(2, 3f);
        float endAngle = GameRandom.Range(-10, 10f);
        yield return effect.Over(FlyTime, progress =>
        {
            float easedProgress = Easing.Quadratic.Out(progress);
            rect.AnchoredPosition = Vector2.Lerp(start, end, easedProgress);
            rect.Transform.LocalEulerAngles = new(0, 0, float.Lerp(startAngle, endAngle, easedProgress));
            rect.Transform.LocalScale = new(float.Lerp(StartScale, 1, Easing.Quadratic.In(progress)));
        });
    }

    /// <summary>Coroutine that moves the photo off the screen and rotates it.</summary>
    /// <param name="rotation">Total rotation in degrees.</param>
    /// <param name="easeIn">Whether the photo accelerates. If false, it moves at a constant speed, as if swiped away.</param>
    public IEnumerator<Wait> FlyOut(Vector2 path, float rotation, bool easeIn)
    {
        Vector2 start = rect.AnchoredPosition;
        float startAngle = rect.Transform.LocalEulerAngles.Z;
        yield return effect.Over(LeaveTime, progress =>
        {
            float distance = easeIn ? Easing.Cubic.In(progress) : SwipeSpeed * progress;
            rect.AnchoredPosition = start + path * distance;
            rect.Transform.LocalEulerAngles = new(0, 0, startAngle + rotation * distance);
        });
    }

    public void Hide()
    {
        animation?.Stop();
        rect.Object.IsActive = false;
    }
}
