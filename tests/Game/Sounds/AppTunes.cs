using Toybox.Toys.Sounds;

namespace Toybox.Game.Tests;

static class AppTunes
{
    /// <summary>Loads the scores of all tunes in the app.</summary>
    public static List<(string Name, Score Score)> Load()
    {
        AppSetup.Initialise();
        Scenes.ResolveAllLazy();
        return [.. TuneCatalogue.Tunes.Concat(TuneCatalogue.ActivityTunes).Select(static tune => (tune, TuneCatalogue.LoadScore(tune)))];
    }
}
