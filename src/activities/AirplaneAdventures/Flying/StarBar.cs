namespace Mobbi.AirplaneAdventures;

/// <summary>Progress bar at the top of the screen, with a slot for each collectable star.</summary>
sealed class StarBar(StarController stars)
{
    Coroutine? flight;

    UiImage FlyingStar => stars.collectableSmallStar;

    /// <summary>Empties all slots of the star bar.</summary>
    public void Reset()
    {
        FlyingStar.Transform.LocalRotation = Quaternion.Identity;
        FlyingStar.Texture = stars.colelctableStarSprite;
        foreach (var (slot, star) in stars.collectableStarsUI.Zip(stars.collectableStarsFullUI))
        {
            slot.IsEnabled = true;
            star.Transform.LocalPosition = slot.Transform.LocalPosition;
        }
    }

    /// <summary>Makes the star that was just collected fly to its slot.</summary>
    /// <param name="slot">Zero-based index of the slot.</param>
    public void Fill(int slot) => flight = stars.RunCoroutine(MoveStarToTop(slot));

    /// <summary>Skips the rest of the flight of a collected star, and puts it into its slot immediately.</summary>
    public void EndFlight() => flight?.Stop();

    IEnumerator<Wait> MoveStarToTop(int slot)
    {
        const float Seconds = 2;
        FlyingStar.IsEnabled = true;
        stars.game.PlayAudio(FH_SceneController.AudioId.Item_Transition);
        try
        {
            yield return stars.Over(Seconds, t =>
            {
                float progress = Math.Clamp(stars.collectionArc.Evaluate(t), 0, 1);
                var start = stars.starCollectionAnimator.Transform.LocalPosition;
                var end = stars.collectableStarsUI[slot].Transform.LocalPosition;
                FlyingStar.Transform.LocalPosition = Vector3.Lerp(start, end, progress);
                FlyingStar.Transform.LocalScale = new(StarController.targetCollectedScale * progress);
            });
        }
        finally
        {
            FlyingStar.IsEnabled = false;
            stars.collectableStarsUI[slot].IsEnabled = false;
            stars.collectableStarsFullUI[slot].IsEnabled = true;
        }
    }
}
