using System.Runtime.CompilerServices;
using Quillmark.VideoPlayer;

namespace Toybox.Toys.Films;

/// <summary>All films, under the names by which they are asked for.</summary>
static class Reels
{
    // Whoever uses toys has their films too, without being told.
#pragma warning disable CA2255
    [ModuleInitializer]
    internal static void Install()
    {
        Assets.Add<Film>("Onboarding/Welcome", static () => new Welcome());
        Assets.Add<Film>("Onboarding/Welcome with voice", static () => new Welcome(counts: true));
    }
#pragma warning restore CA2255
}
