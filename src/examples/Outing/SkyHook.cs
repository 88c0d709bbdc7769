using Mobbi;

namespace Toybox.Examples;

/// <summary>Lets suns, moons and clouds come and go with the sky of their place.</summary>
static class SkyHook
{
    public static void TakeAll(this Sky sky)
    {
        foreach (var piece in sky.Object.Scene.Roots.Where(root => root.Name is "Sun" or "Moon" or "Cloud").ToArray())
            piece.Transform.Hang(sky.Transform, keepWorld: false);
    }
}
