namespace Toybox;

/// <summary>Adds visible models to the render queue, with their colours and materials.</summary>
sealed class ModelCollector(RenderQueue queue)
{
    // Additional depth of backdrops. They are drawn after all other objects, which cover most of them.
    const float BackdropDepth = 1000;

    /// <summary>Adds the model of a renderer, and its decal, if any.</summary>
    public void Add(ModelRenderer renderer, Model model, in ObjectDetail detail)
    {
        ref readonly var surface = ref renderer.Surface;
        float opacity = renderer.Opacity * surface.Opacity * (surface.Tint?.Alpha ?? 1);
        bool canBeInvisible = renderer is { MaskMode: MaskMode.None, Role: not RenderRole.Water };
        if (canBeInvisible && opacity <= 0) return;
        var placed = PlacedModel.Create(model, renderer.Transform.LocalToWorld);
        AddModel(renderer, placed, opacity, detail);
        if (surface.Texture is not { } texture) return;
        queue.AddDecal(placed.Model.FrontSurface[detail.Levels.Level], placed.ToWorld, texture.Source, surface.GetPrintedArea(texture),
            surface.InstanceMaterial, opacity);
    }

    void AddModel(ModelRenderer renderer, in PlacedModel placed, float opacity, in ObjectDetail detail)
    {
        ref readonly var surface = ref renderer.Surface;
        var mesh = placed.Model[detail.Levels.Level];
        var colour = surface.Tint?.LinearRgb ?? renderer.Colour.LinearRgb;
        if (renderer.MaskMode != MaskMode.None)
            queue[renderer.MaskMode].Add(mesh, new(placed.ToWorld, colour), surface.InstanceMaterial, detail.Depth);
        else if (renderer.Role == RenderRole.Water)
            queue.AddWater(renderer, mesh, new(placed.ToWorld, colour, opacity), detail.Depth);
        else if (renderer.Role == RenderRole.Transparent || opacity < 1)
            queue.AddTransparent(renderer, mesh, new(placed.ToWorld, colour, opacity), surface.InstanceMaterial, detail.Depth);
        else if (surface.HasInstanceMaterial)
            queue.AddWithMaterial(placed, colour, surface.InstanceMaterial, detail);
        else
            queue.AddOpaque(placed, colour, renderer.Role == RenderRole.Backdrop ? MoveBack(detail) : detail);
    }

    static ObjectDetail MoveBack(in ObjectDetail detail) => detail with { Depth = detail.Depth + BackdropDepth };
}
