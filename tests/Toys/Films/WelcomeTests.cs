using Quillmark.VideoPlayer;
using Toybox.Toys.Films;

namespace Toybox.Toys.Tests;

public sealed class WelcomeTests
{
    [Fact]
    public void Frame_depends_only_on_its_time()
    {
        World.Start();
        FilmCatalogue.Register();
        var player = new SceneObject(name: "Player").Add<FilmPlayer>(player => player.SelectedFilm =
            Assets.Get<Film>("Onboarding/Welcome with voice"));
        player.Prepare();
        float[] times = [.. Enumerable.Range(0, 35).Select(i => i * .5f)];
        var forwards = times.Select(HashFrame).ToArray();
        var backwards = times.Reverse().Select(HashFrame).Reverse().ToArray();
        Assert.Equal(forwards, backwards);
        Assert.Equal(times.Length, forwards.Distinct().Count());

        int HashFrame(float time)
        {
            player.Position = time;
            var hash = new HashCode();
            foreach (var transform in Scenes.FindObject("Film")!.GetAllInChildren<Transform>(includeInactive: true))
                hash.Add((transform.LocalPosition, transform.LocalRotation, transform.LocalScale, transform.Object.IsActive));
            return hash.ToHashCode();
        }
    }
}
