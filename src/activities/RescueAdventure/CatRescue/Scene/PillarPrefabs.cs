namespace Mobbi.RescueAdventure;

/// <summary>Adds the inactive prefabs for the parts of the staircase.</summary>
static class PillarPrefabs
{
    /// <summary>Adds the pillar prefab, which is also used for staircase bases.</summary>
    public static SceneObject AddPillarPrefab(this SubScene scene)
    {
        var pillar = scene.Add("Pillar");
        pillar.Add<StackedBricksPillar>(stack => stack.modelRenderer = pillar.AddRenderer(model: null));
        return SubScene.MakeTemplate(pillar);
    }

    /// <summary>Adds the prefab of the marker, with a highlight ring, that sits on top of a staircase base.</summary>
    public static SceneObject AddBaseMarkerPrefab(this SubScene scene)
    {
        var marker = scene.Add("Base");
        marker.WithModel(baseModel);
        var ring = marker.AddChild("Ring").WithModel(ringModel);
        ring.Add<Glow>(static glow =>
        {
            glow.Colour = Palette.Honey;
            glow.Radius = .8f;
        });
        ring.Add<Blinking>().frequency = .8f;
        marker.Add<BlockBaseController>(controller => controller.blockBaseHighlighter = SubScene.MakeTemplate(ring));
        return SubScene.MakeTemplate(marker);
    }

    /// <summary>3D model of the ground plate under a pillar of the staircase.</summary>
    static readonly Model baseModel = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Straw, .4f))
            .AddRevolved(segments: 24, edgeRadius: .02f, new(0, -.05f), new(.5f, -.05f), new(.46f, .035f), new(0, .035f));
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .45f)).AddBox(0, .03f, 0, new(.62f, .03f, .62f), edgeRadius: .01f, steps: 1);
    });

    /// <summary>3D model of the highlight ring around the next staircase base to build on.</summary>
    static readonly Model ringModel = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey.Unlit());
        using (mesh.PushTransform(0, .06f, 0)) mesh.AddFlatRing(radius: .52f, thickness: .055f, segments: 32);
    });
}
