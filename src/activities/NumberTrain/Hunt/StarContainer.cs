namespace Mobbi.SeasonalHunt;

/// <summary>
/// Star that the player earns for finding an item. It leaps from the item to the centre of the dimmed screen, wobbles, and flies to its
/// slot in the row of stars.
/// </summary>
public sealed class StarContainer : Component
{
    /// <summary>Scale of the star at the found item and in the row.</summary>
    const float SmallScale = .25f;

    /// <summary>Duration of the leap from the found item to the centre of the screen, in seconds.</summary>
    const float LeapTime = .5f;

    /// <summary>Delay between the star's arrival at the centre of the screen and its sound, in seconds.</summary>
    const float RevealDelay = 1.2f;

    /// <summary>Time that the star stays at the centre of the screen, in seconds.</summary>
    const float RevealTime = 1.6f;

    /// <summary>Duration of the flight from the centre of the screen to the row, in seconds.</summary>
    const float FlightTime = 1;

    /// <summary>
    /// Height of the leap, as a fraction of the screen height. Up to twice as high for items near the bottom of the screen.
    /// </summary>
    const float LeapHeight = .2f;

    public UiRect rectTransform = null!;

    /// <summary>Picture of the found item on the star.</summary>
    public UiImage itemImage = null!;

    /// <summary>Full-screen overlay that dims the scene and blocks touches.</summary>
    public UiImage fadeImage = null!;

    public SeasonalHuntController seasonalHuntController = null!;

    /// <summary>Opacity of <see cref="fadeImage"/> while the star is at the centre of the screen, from 0 to 1.</summary>
    public float dimmedAlpha = .5f;

    Coroutine? reward;
    int collectedStarCount;

    /// <summary>Whether a star is currently being awarded. The player cannot find another item in the meantime.</summary>
    public bool InStarSequence { get; private set; }

    HuntSounds Sounds => seasonalHuntController.sounds;

    UiRect Canvas => rectTransform.RequireInParents<UiRoot>().Rect;

    /// <summary>Plays the animation that awards a star for a found item.</summary>
    /// <param name="counterImage">Slot for the star in the row.</param>
    /// <param name="itemPosition">Position of the item, in world space.</param>
    public void DoRewardAnimation(Vector3 itemPosition, UiImage counterImage)
    {
        Sounds.Play(Sounds.ItemTap);
        Sounds.Play(Sounds.ItemReveal);
        Restart(ref reward, PlayReward(itemPosition, counterImage));
    }

    /// <summary>Resets the number of collected stars for a new hunt.</summary>
    public void ResetStarContainer()
    {
        collectedStarCount = 0;
        InStarSequence = false;
    }

    IEnumerator<Wait> PlayReward(Vector3 itemPosition, UiImage counterImage)
    {
        InStarSequence = true;
        fadeImage.Object.IsActive = true;
        yield return LeapToCentre(itemPosition);
        After(RevealDelay, () =>
        {
            Sounds.Play(Sounds.ItemPop);
            Sounds.Play(Sounds.StarReveal);
        });
        yield return WobbleAtCentre();
        Sounds.Play(Sounds.StarCollect, collectedStarCount);
        collectedStarCount++;
        yield return FlyTo(counterImage);
        fadeImage.Object.IsActive = false;
        rectTransform.Transform.LocalScale = default;
        InStarSequence = false;
        seasonalHuntController.ActivateCounterImage(counterImage);
    }

    Wait LeapToCentre(Vector3 itemPosition)
    {
        var canvas = Canvas;
        var start = canvas.PixelToLocal(Camera.GetCameraOf(this).ToScreen(itemPosition).AsVector2()) ?? default;
        float leapHeight = LeapHeight * canvas.Height * (1 + Math.Clamp(.5f - start.Y / canvas.Height, 0, 1));
        return Over(LeapTime, progress =>
        {
            fadeImage.Alpha = dimmedAlpha * progress;
            var position = Vector2.Lerp(start, default, progress) + new Vector2(0, leapHeight * Curves.Arc(progress));
            SetPose(position, float.Lerp(SmallScale, 1, progress), angle: 0);
        });
    }

    Wait WobbleAtCentre()
    {
        const float MaxScaleChange = .18f;
        const float MaxAngle = 10;
        const float Damping = 3;
        // Time parameter of the damped oscillation at the end of the wobble.
        const float OscillationTime = 1.4f;
        return Over(RevealTime, progress =>
        {
            float time = progress * OscillationTime;
            float scale = 1 + MaxScaleChange * Curves.DampedOscillation(time, frequency: 2, Damping);
            float angle = MaxAngle * Curves.DampedOscillation(time, frequency: 3, Damping);
            SetPose(default, scale, angle);
        });
    }

    // Moves the star to its place in the row, while it shrinks and spins twice.
    Wait FlyTo(UiImage counterImage)
    {
        const float SpinDegrees = -720;
        var end = Canvas.Transform.PointFromWorld(counterImage.Transform.Position).AsVector2();
        return Over(FlightTime, progress =>
        {
            float flight = progress * progress;
            fadeImage.Alpha = dimmedAlpha * Math.Clamp(1 - 2 * progress, 0, 1);
            SetPose(Vector2.Lerp(default, end, flight), float.Lerp(1, SmallScale, flight), SpinDegrees * flight);
        });
    }

    void SetPose(Vector2 position, float scale, float angle)
    {
        rectTransform.AnchoredPosition = position;
        rectTransform.Transform.LocalScale = new(scale);
        rectTransform.Transform.LocalEulerAngles = new(0, 0, angle);
    }
}
