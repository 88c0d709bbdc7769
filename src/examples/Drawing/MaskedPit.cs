namespace Toybox.Examples;

/// <summary>Prefab of a pit with a brick at the bottom. A stencil mask cuts the hole into the ground.</summary>
sealed class MaskedPit : IPrefab
{
    const float Radius = 1.7f;
    const float Depth = .9f;

    public string Name => "Pit";

    public void Build(SceneObject sceneObject)
    {
        AddPart(sceneObject, "Hole", MaskMode.Hole, DrawHole);
        AddPart(sceneObject, "Shaft", MaskMode.Inside, DrawShaft);
    }

    static void AddPart(SceneObject pit, string name, MaskMode maskMode, Action<MeshBuilder> draw)
    {
        var renderer = pit.AddChild(name).Add<ModelRenderer>();
        renderer.Model = Model.Create(draw);
        renderer.MaskMode = maskMode;
        renderer.Role = RenderRole.Backdrop;
    }

    static void DrawHole(MeshBuilder mesh) => mesh.AddRevolved(segments: 36, edgeRadius: .01f, new(Radius, 0), new(0, 0));

    static void DrawShaft(MeshBuilder mesh)
    {
        // Slightly larger than the hole, so that there is no gap between the hole and the wall.
        const float WallRadius = Radius + .02f;
        mesh.Paint = Palette.Cocoa.WithGloss(.2f);
        mesh.AddRevolved(segments: 36, edgeRadius: .01f, new(0, -Depth), new(Radius, -Depth));
        mesh.AddRevolved(segments: 36, edgeRadius: .01f, new(WallRadius, 0), new(WallRadius, -Depth));
        mesh.Paint = Palette.Honey;
        using (mesh.PushTransform(.1f, -Depth, .3f)) mesh.AddBrick(width: 2, depth: 1, Grid.PlateHeight);
    }
}
