using Quillmark.VideoPlayer;
using Toybox.Toys.Films;

namespace Toybox.Toys.Tests;

public sealed class WelcomeTests
{
    [Fact]
    public void Every_moment_looks_the_same_whichever_way_one_comes_there()
    {
        World.Start();
        FilmCatalogue.Register();
        var player = new SceneObject("Player").Add<FilmPlayer>(player => player.Clip = Assets.Get<Film>("Onboarding/Welcome with voice"));
        player.Prepare();
        float[] times = [.. Enumerable.Range(0, 35).Select(i => i * .5f)];
        var forwards = times.Select(Look).ToArray();
        var backwards = times.Reverse().Select(Look).Reverse().ToArray();
        Assert.Equal(forwards, backwards);
        Assert.Equal(times.Length, forwards.Distinct().Count());

        int Look(float time)
        {
            player.Time = time;
            var all = new HashCode();
            foreach (var target in Scenes.FindObject("Film")!.GetAllInChildren<Transform>(inactive: true))
                all.Add((target.LocalPosition, target.LocalRotation, target.LocalScale, target.Object.IsActive));
            return all.ToHashCode();
        }
    }
}
