namespace Mobbi.AtTheVet;

/// <summary>
/// Shows the hearts that the player has earned in the quiet room, as a row of hearts and as a brick with a beating heart.
/// </summary>
sealed class HeartDisplay(SceneController_CALM game)
{
    /// <summary>Updates the display to a number of hearts.</summary>
    public void Show(int hearts)
    {
        game.heartsUI.UpdateHeartUI(hearts);
        game.heartbeatBrick.UpdateHeart(hearts);
    }

    /// <summary>Coroutine that makes a newly earned heart fly from the pet to the heart brick.</summary>
    /// <param name="start">Position of the pet's head, in world space.</param>
    /// <param name="onArrival">Called when the heart reaches the brick.</param>
    public IEnumerator<Wait> AnimateHeartDecal(Vector3 start, Action onArrival)
    {
        const float FlightSeconds = 1;
        var end = game.heartbeatBrick.heartContainer.Position;
        var heart = game.heartPrefab.Copy(position: start, isActive: true);
        try
        {
            yield return game.Over(FlightSeconds, progress =>
            {
                heart.Transform.Position = Blend.Lerp(start, end, Easing.Quadratic.InOut(progress));
                // The heart shrinks in the last quarter of the flight.
                heart.Transform.LocalScale = new(MathF.Min(1, 4 * (1 - progress)));
            });
        }
        finally { heart.Destroy(); }
        onArrival();
    }
}
