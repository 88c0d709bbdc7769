using Quillmark.VideoPlayer;

namespace Toybox.Toys.Films;

/// <summary>Registers all videos as assets, under the names by which activities load them.</summary>
public static class FilmCatalogue
{
    public static void Register()
    {
        Assets.Register<Film>("Onboarding/Welcome", static () => new Welcome());
        Assets.Register<Film>("Onboarding/Welcome with voice", static () => new Welcome(saysNumbers: true));
    }
}
