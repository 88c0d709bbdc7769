namespace Mobbi;

/// <summary>Framed photo of an <see cref="AbstractPhotoEffect"/>, which flies to the centre of the screen and later leaves it.</summary>
/// <param name="rect">Image of the photo on the canvas.</param>
sealed class FramedPicture(UiRect rect, AbstractPhotoEffect effect)
{
    /// <summary>Duration of the photo's flight to the centre of the screen, in seconds.</summary>
    const float FlyTime = .5f;

    /// <summary>Duration of the photo's flight off the screen, in seconds.</summary>
    const float LeaveTime = 1;

    /// <summary>Scale of the photo at the start of its flight to the centre of the screen.</summary>
    const float StartScale = .15f;

    /// <summary>Multiplier for the distance by which the photo moves when it is swiped away.</summary>
    const float SwipeSpeed = 1.5f;

    Coroutine? animation;

    public bool IsVisible => rect.Object.IsActive;

    /// <summary>Starts an animation of the photo, which replaces the current one.</summary>
    public void Play(IEnumerator<Wait> steps) => effect.Restart(ref animation, steps);

    public void Hide()
    {
        animation?.Stop();
        rect.Object.IsActive = false;
    }

    /// <summary>Coroutine in which the photo appears in front of the others, and spins to its place on the canvas.</summary>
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

    /// <summary>Coroutine in which the photo moves along a path on the canvas and rotates.</summary>
    /// <param name="rotation">Total rotation in degrees.</param>
    /// <param name="wasSwiped">Whether the photo moves at a constant speed. If false, it accelerates.</param>
    public IEnumerator<Wait> FlyOut(Vector2 path, float rotation, bool wasSwiped)
    {
        Vector2 start = rect.AnchoredPosition;
        float startAngle = rect.Transform.LocalEulerAngles.Z;
        yield return effect.Over(LeaveTime, progress =>
        {
            float distance = wasSwiped ? SwipeSpeed * progress : Easing.Cubic.In(progress);
            rect.AnchoredPosition = start + path * distance;
            rect.Transform.LocalEulerAngles = new(0, 0, startAngle + rotation * distance);
        });
    }
}
