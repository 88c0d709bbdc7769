namespace Mobbi.SeasonalHunt;

/// <summary>
/// Makes a star of what was found: it leaps into the middle of the dimmed picture, grows, shows itself, and whirls to its place in the row.
/// </summary>
public sealed class StarContainer : Component
{
    const float Small = .25f;
    const float LeapTime = .5f;
    const float RevealDelay = 1.2f;
    const float RevealTime = 1.6f;
    const float FlightTime = 1;

    /// <summary>Of the picture's height: how high it leaps, and from below twice as high.</summary>
    const float LeapHeight = .2f;

    public UiRect rectTransform = null!;

    /// <summary>What was found, on the star.</summary>
    public UiImage itemImage = null!;

    /// <summary>Dims the picture, and keeps fingers off it.</summary>
    public UiImage fadeImage = null!;

    public SeasonalHuntController seasonalHuntController = null!;

    public float dimmedAlpha = .5f;

    Coroutine? reward;
    int collectedStarCount;

    /// <summary>A star is on its way.</summary>
    public bool InStarSequence { get; private set; }

    HuntSounds Sounds => seasonalHuntController.sounds;

    /// <param name="counterImage">Its place in the row.</param>
    public void DoRewardAnimation(Vector3 item, UiImage counterImage)
    {
        Sounds.Play(Sounds.CollectableTap);
        Sounds.Play(Sounds.CollectableReveal);
        Restart(ref reward, Fly(item, counterImage));
    }

    public void ResetStarContainer()
    {
        collectedStarCount = 0;
        InStarSequence = false;
    }

    IEnumerator<Wait> Fly(Vector3 item, UiImage slot)
    {
        InStarSequence = true;
        fadeImage.Object.IsActive = true;
        var canvas = rectTransform.RequireAbove<UiRoot>().Rect;
        var start = canvas.ToLocal(Camera.For(this).ToScreen(item).AsVector2()) ?? default;
        float leap = LeapHeight * canvas.Height * (1 + Math.Clamp(.5f - start.Y / canvas.Height, 0, 1));
        yield return Over(LeapTime, progress =>
        {
            fadeImage.Alpha = dimmedAlpha * progress;
            SetPose(Vector2.Lerp(start, default, progress) + new Vector2(0, leap * Curves.Arc(progress)),
                float.Lerp(Small, 1, progress), 0);
        });
        After(RevealDelay, () =>
        {
            Sounds.Play(Sounds.CollectablePop);
            Sounds.Play(Sounds.StarReveal);
        });
        yield return Over(RevealTime, progress =>
            SetPose(default, 1 + .18f * Curves.Settle(progress * 1.4f, 2, 3), 10 * Curves.Settle(progress * 1.4f, 3, 3)));
        Sounds.Play(Sounds.StarCollect, collectedStarCount++);
        var end = canvas.Transform.PointFromWorld(slot.Transform.Position).AsVector2();
        yield return Over(FlightTime, progress =>
        {
            float way = progress * progress;
            fadeImage.Alpha = dimmedAlpha * Math.Clamp(1 - 2 * progress, 0, 1);
            SetPose(Vector2.Lerp(default, end, way), float.Lerp(1, Small, way), -720 * way);
        });
        fadeImage.Object.IsActive = false;
        rectTransform.Transform.LocalScale = default;
        InStarSequence = false;
        seasonalHuntController.ActivateCounterImage(slot);
    }

    void SetPose(Vector2 position, float size, float angle)
    {
        rectTransform.AnchoredPosition = position;
        rectTransform.Transform.LocalScale = new(size);
        rectTransform.Transform.LocalAngles = new(0, 0, angle);
    }
}
