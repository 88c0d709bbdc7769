namespace Mobbi.SchoolDays;

/// <summary>Markers on the spots of the plinth that are used in the current round of the counting game.</summary>
sealed class SpotMarkers(CountingGame game)
{
    readonly List<SceneObject> markers = [];
    Coroutine? revealing;

    /// <summary>Removes the markers of the previous round, and shows new ones after a delay in seconds.</summary>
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
