using Mobbi.AlienWorlds;

namespace Mobbi.SpaceShuttle.Tests;

public sealed class StarsTests
{
    /// <summary>
    /// Minimum clearance between a line of the constellation and any star that it does not connect, in units of the star chart.
    /// </summary>
    const float MinDistance = 45;

    static StarGazingController Game => SceneController_CNST.Instance.starGazingController;

    static StarGazingInput Sky => SceneController_CNST.Instance.sky;

    [Fact]
    public void No_line_of_a_constellation_passes_close_to_a_star_that_it_does_not_connect()
    {
        foreach (var picture in StarPicture.All)
            foreach (var (start, end) in picture.Stars.Zip(picture.Stars.Skip(1)))
                foreach (var other in picture.Stars.Distinct().Where(star => star != start && star != end))
                    Assert.True(GetDistanceToLine(other, start, end) > MinDistance,
                        $"{picture.Name}: the line from {start} to {end} comes too near to {other}.");
    }

    [Fact]
    public void Taps_before_the_star_brick_do_nothing()
    {
        var play = OpenStars();
        TapSky(play, new(0, 3, 0));
        Assert.Null(Game.CurrentLevel);
    }

    [Fact]
    public void Each_line_of_a_constellation_counts_once()
    {
        var play = OpenStars().Tap("Star brick").Wait(4);
        var stars = Game.CurrentLevel!.stars;
        int lineCount = Sky.MissingConnections.Count;
        Assert.Equal(stars[0], Game.currentStar);

        foreach (int next in (int[])[1, 0, 1]) TapSky(play, stars[next].Transform.Position);

        Assert.Equal(1, Sky.PointsAdded);
        Assert.Equal(lineCount - 1, Sky.MissingConnections.Count);
    }

    [Fact]
    public void A_wrong_connection_only_changes_the_current_star()
    {
        var play = OpenStars().Tap("Star brick").Wait(4);
        var level = Game.CurrentLevel!;
        // Starts from the second star, because all lines of the butterfly meet at the first.
        var start = level.stars[1];
        TapSky(play, start.Transform.Position);
        var unconnected = level.stars.First(star => star != start && level.GetConnectionIndex(start, star) < 0);

        TapSky(play, unconnected.Transform.Position);

        Assert.Equal(1, Sky.PointsAdded);
        Assert.Equal(unconnected, Game.currentStar);
    }

    [Fact]
    public void No_drawing_hint_starts_while_the_player_is_drawing()
    {
        var play = OpenStars().Tap("Star brick").Wait(.3f);
        play.Touch(Game.currentStar.Transform.Position).MoveTo(new Vector3(0, 1.9f, 0)).Wait(2);
        Assert.False(Sky.IsShowingHint);
    }

    static PlaySession OpenStars()
    {
        AlienWorldsSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene("AlienWorlds/Stars")).Wait(1);
    }

    static void TapSky(PlaySession play, Vector3 position) => play.Tap(position).Wait(.3f);

    static float GetDistanceToLine((int X, int Y) star, (int X, int Y) lineStart, (int X, int Y) lineEnd)
    {
        Vector2 point = new(star.X, star.Y);
        Vector2 start = new(lineStart.X, lineStart.Y);
        Vector2 line = new Vector2(lineEnd.X, lineEnd.Y) - start;
        float progress = Math.Clamp(Vector2.Dot(point - start, line) / line.LengthSquared(), 0, 1);
        return Vector2.Distance(point, start + progress * line);
    }
}
