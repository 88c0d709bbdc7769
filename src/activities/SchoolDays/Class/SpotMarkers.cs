namespace Mobbi.SchoolDays;

/// <summary>Markers for the plinth spots in play during the current round of the counting game.</summary>
sealed class SpotMarkers(CountingGame game)
{
    readonly List<SceneObject> markers = [];
    Coroutine? revealing;

    /// <summary>Replaces the previous round's markers with new ones.</summary>
    /// <param name="delay">Delay before the new markers appear, in seconds.</param>
    public void Show(float delay) => game.Restart(ref revealing, Reveal(delay));

    IEnumerator<Wait> Reveal(float delay)
    {
        foreach (var previousMarker in markers) previousMarker.Destroy();
        markers.Clear();
        yield return Wait.Seconds(delay);
        foreach (var spot in game.Spots) markers.Add(game.marker.Copy(position: spot.Transform.Position, isActive: true));
        Sound.PlayIfIdle(SFX.sd_counting_spaces_pop, markers[0].Transform);
    }
}
