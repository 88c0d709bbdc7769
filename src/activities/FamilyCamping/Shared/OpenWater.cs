namespace Mobbi.FamilyCamping;

/// <summary>Extension methods for building rivers and lakes, with water surfaces, shores and ripples.</summary>
static class OpenWater
{
    /// <summary>Adds a translucent water surface to a scene.</summary>
    /// <param name="surface">3D model of the surface.</param>
    /// <param name="opacity">Opacity of the water, from 0 (transparent) to 1 (opaque).</param>
    public static SceneObject AddWater(this Scene scene, Model surface, Colour colour, float opacity, Vector3 position = default)
    {
        var water = scene.Add("Water", position);
        var renderer = water.Add<ModelRenderer>();
        renderer.Model = surface;
        renderer.Colour = colour;
        renderer.Opacity = opacity;
        renderer.Role = RenderRole.Water;
        return water;
    }

    /// <summary>Adds shallow water with a shore around it, just above the ground.</summary>
    /// <param name="corners">Corners of the water's outline in the xz plane, anticlockwise. They are rounded off.</param>
    /// <param name="shore">Colour of the shore.</param>
    /// <param name="water">Colour of the water.</param>
    public static SceneObject AddShallows(this Scene scene, Colour shore, Colour water, params Vector2[] corners)
    {
        var edge = Outline.RoundedClosed(radius: 1.4f, steps: 8, corners);
        scene.Add("Shore").AddModel("Bed", BackdropParts.CreateModel(mesh =>
        {
            mesh.AddFlatLayer(edge, margin: .28f, top: .035f, shore);
            mesh.AddFlatLayer(edge, margin: .02f, top: .045f, water.Mix(Palette.Milk, .65f));
            mesh.AddFlatLayer(edge, margin: -.22f, top: .055f, water);
        }));
        var surface = BackdropParts.CreateModel(mesh => mesh.AddFlatLayer(edge, margin: -.06f, top: .07f, Paint.Tinted));
        return scene.AddWater(surface, water, opacity: .45f);
    }

    /// <summary>Adds a flat, horizontal layer of land or water to a mesh.</summary>
    /// <param name="outline">Outline of the layer in the xz plane.</param>
    /// <param name="margin">Distance by which the outline is expanded, in units.</param>
    /// <param name="top">Height of the top surface, in units.</param>
    public static void AddFlatLayer(this MeshBuilder mesh, Outline outline, float margin, float top, Paint paint, float thickness = .02f)
    {
        const float MaxBevel = .14f;
        mesh.Paint = paint.WithGloss(.15f);
        var expandedOutline = Outline.SmoothClosed([.. outline.Points.Select(point => point.Position + point.Normal * margin)]);
        using var _ = mesh.PushTransform(new Vector3(0, top - thickness / 2, 0), pitch: 90);
        mesh.AddExtruded(expandedOutline, thickness, MathF.Min(thickness * .4f, MaxBevel));
    }

    /// <summary>Adds a ripple sprite that lies flat on the water.</summary>
    public static SpriteRenderer AddRipple(this SceneObject parent, Vector3 position, Vector2 size) =>
        parent.AddChild("Ring", position, new(90, 0, 0)).Add<SpriteRenderer>(ring =>
        {
            ring.Texture = ParticleArt.Ring;
            ring.Size = size;
            ring.SortingOrder = 1;
        });
}
