using Quillmark.VideoPlayer;

namespace Toybox.Toys.Films;

/// <summary>Registers all videos as assets, which activities load by name.</summary>
public static class FilmCatalogue
{
    public static void Register()
    {
        Assets.Register<Film>("Onboarding/Welcome", static () => new Welcome());
        Assets.Register<Film>("Onboarding/Welcome with voice", static () => new Welcome(saysNumbers: true));
    }
}
