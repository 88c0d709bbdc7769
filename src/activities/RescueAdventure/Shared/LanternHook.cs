namespace Mobbi.RescueAdventure;

/// <summary>Hook in a wall, on which a lantern hangs by its handle.</summary>
static class LanternHook
{
    static readonly Model model = Model.Create(static mesh => mesh.SetPaint(new Colour(0xC4CEE6))
        .AddTube(radius: .04f, segments: 6, new(0, 1.13f, .8f), new(0, 1.13f, .1f), new(0, 1.13f, -.08f), new(0, 1.25f, -.15f)));

    /// <summary>Adds a hook behind a lantern, which must hang less than 0.8 toy units in front of the wall.</summary>
    public static SceneObject WithWallHook(this SceneObject lantern)
    {
        lantern.AddChild("Hook").AddRenderer(model);
        return lantern;
    }
}
