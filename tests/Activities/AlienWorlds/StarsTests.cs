using Mobbi.AlienWorlds;

namespace Mobbi.SpaceShuttle.Tests;

public sealed class StarsTests
{
    /// <summary>Units of the sheet: half of what a finger means around a star, and as much again for one that misses.</summary>
    const float TouchRadius = 45;

    [Fact]
    public void No_line_of_a_picture_passes_near_a_star_that_it_does_not_join()
    {
        foreach (var picture in StarPicture.All)
        {
            foreach (var (from, to) in picture.Stars.Zip(picture.Stars.Skip(1)))
                foreach (var other in picture.Stars.Distinct().Where(star => star != from && star != to))
                    Assert.True(Distance(other, from, to) > TouchRadius,
                        $"{picture.Name}: the line from {from} to {to} comes too near to {other}.");
        }
    }

    [Fact]
    public void A_line_counts_once_and_a_wrong_one_only_moves_on()
    {
        AlienWorldsSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor("AlienWorlds/Stars")).Run(1);
        var game = SceneController_CNST.Instance.starGazingController;
        var sky = SceneController_CNST.Instance.sky;
        Tap(new(0, 3, 0));
        Assert.Null(game.CurrentLevel);

        play.Tap("Star brick").Run(4);
        var stars = game.CurrentLevel!.stars;
        int lines = sky.MissingLines.Count;
        Assert.Equal(stars[0], game.currentStar);
        Tap(stars[1].Transform.Position);
        Tap(stars[0].Transform.Position);
        Tap(stars[1].Transform.Position);
        Assert.Equal((1, lines - 1), (sky.PointsAdded, sky.MissingLines.Count));

        // Not from the first star: all lines of a butterfly meet there.
        var stranger = stars.First(star => star != stars[1] && game.CurrentLevel.GetConnectionIndex(stars[1], star) < 0);
        Tap(stranger.Transform.Position);
        Assert.Equal((1, stranger), (sky.PointsAdded, game.currentStar));

        void Tap(Vector3 position) => play.Tap(Camera.Main!.ToScreen(position).AsVector2()).Run(.3f);
    }

    static float Distance((int X, int Y) point, (int X, int Y) from, (int X, int Y) to)
    {
        Vector2 p = new(point.X, point.Y);
        Vector2 a = new(from.X, from.Y);
        Vector2 offset = new Vector2(to.X, to.Y) - a;
        return Vector2.Distance(p, a + Math.Clamp(Vector2.Dot(p - a, offset) / offset.LengthSquared(), 0, 1) * offset);
    }
}
