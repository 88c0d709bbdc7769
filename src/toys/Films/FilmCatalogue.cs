using Quillmark.VideoPlayer;

namespace Toybox.Toys.Films;

/// <summary>All films, under the names by which they are asked for.</summary>
public static class FilmCatalogue
{
    public static void Register()
    {
        Assets.Add<Film>("Onboarding/Welcome", static () => new Welcome());
        Assets.Add<Film>("Onboarding/Welcome with voice", static () => new Welcome(counts: true));
    }
}
